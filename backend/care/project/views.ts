import type { ProjectCustomer, ProjectCustomerRow } from '../../../src/records/care/projectCustomer.ts'
import type { ProjectCareOrder, ProjectOrderRow } from '../../../src/records/care/projectOrder.ts'
import { photoGroups, type Caseload } from '../caseload.ts'
import type { Line } from '../person.ts'
import { isAbsent } from '../customerViews.ts'
import { service } from './catalogue.ts'
import { benefitOf, clientOf, minutesOf, openVisit, served } from './visits.ts'
import type { Client, Visit } from './records.ts'

/** How the list of all customers tells an order that has begun; the other lists know booked ones alone. */
const BEGUN: Record<string, number> = { 20: 20, 31: 20, 32: 20, 40: 40 }

const names = (ids: string[]) => ids.map((id) => service(id)!.itemName)
const lastTime = (work: Caseload, client: Client, line: Line) =>
  served(work, client, line)[0]?.signOutTime ?? ''

/** A customer as the lists show them. */
export function clientRow(
  work: Caseload,
  client: Client,
  line: Line,
  tellsBegun = false,
): ProjectCustomerRow {
  const visit = isAbsent(client) ? undefined : openVisit(work, client, line)
  const begun = tellsBegun && visit && BEGUN[visit.careOrderStatus]
  return {
    ...client.info,
    reportType: isAbsent(client) ? client.info.reportType : '',
    ...benefitOf(work, client),
    projectId: client.project.projectId,
    isNewCustomer: client.isNew ? 1 : 0,
    lastTime: lastTime(work, client, line),
    customerStatus: isAbsent(client) ? Number(client.info.reportType) : begun || (visit ? 2 : 1),
    ...(visit && {
      careOrderId: visit.careOrderId,
      careOrderStatus: visit.careOrderStatus,
      appointTime: visit.appointTime,
    }),
  }
}

/** A customer with insurance and chosen services, for their own page and for those of an order. */
export const clientDetail = (work: Caseload, client: Client): ProjectCustomer => ({
  ...clientRow(work, client, '1'),
  medicalProportion: client.medicalProportion,
  careService: client.services[1].length ? '1' : '',
  nursingServiceItemList: names(client.services[1]),
  nursingServiceItems: client.services[1].join(','),
  trainerService: client.services[2].length ? '1' : '',
  trainServiceItemList: names(client.services[2]),
  trainServiceItems: client.services[2].join(','),
})

/** An order in the day's list and in the list of all orders. */
export function visitRow(work: Caseload, visit: Visit, curDistance?: number): ProjectOrderRow {
  const client = clientOf(work, visit)
  const { info } = client
  return {
    careCustId: info.careCustId,
    careCustName: info.careCustName,
    phone: info.phone,
    familyMemberPhone: info.familyMemberPhone,
    address: info.address,
    disabilityGradeName: info.disabilityGradeName,
    reportType: info.reportType,
    projectId: client.project.projectId,
    careOrderId: visit.careOrderId,
    careOrderType: visit.careOrderType,
    careOrderStatus: visit.careOrderStatus,
    // the staff accepts an offered order by its own id
    receivingOrderId: visit.careOrderStatus === '1' ? visit.careOrderId : undefined,
    appointTime: visit.appointTime,
    signInTime: visit.signInTime,
    signOutTime: visit.signOutTime,
    cancelTime: visit.cancelTime,
    auditStatus: visit.auditStatus ?? '',
    auditRefuseReason: visit.auditRefuseReason,
    childrenOrderId: visit.childrenOrderId,
    remark: visit.performerMark ?? '',
    planContentDesc: visit.items.map(({ itemName }) => itemName).join(' '),
    planServiceDuration: minutesOf(visit) || undefined,
    representationsPicture: photoGroups(visit).representationsPicture,
    curDistance,
  }
}

/** An offered order of the day; its customer's fields have names of their own there. */
export function offeredRow(work: Caseload, visit: Visit, distance?: number): ProjectOrderRow {
  const { careCustId, careCustName, phone, address, disabilityGradeName, ...row } = visitRow(
    work,
    visit,
    distance,
  )
  return {
    ...row,
    custId: careCustId,
    custName: careCustName,
    custPhone: phone,
    custAddress: address,
    disabilityGrade: disabilityGradeName,
  }
}

/** A customer recommended for booking. */
export const recommendedRow = (work: Caseload, client: Client, curDistance?: number): ProjectOrderRow => ({
  careCustId: client.info.careCustId,
  careCustName: client.info.careCustName,
  phone: client.info.phone,
  address: client.info.address,
  disabilityGradeName: client.info.disabilityGradeName,
  reportType: client.info.reportType,
  projectId: client.project.projectId,
  nursingLastTime: lastTime(work, client, '1'),
  trainLastTime: lastTime(work, client, '2'),
  curDistance,
})

/** An order as its own pages read it. */
export function visitDetail(work: Caseload, visit: Visit): ProjectCareOrder {
  const client = clientOf(work, visit)
  const { items, ...order } = visit
  return {
    customer: clientDetail(work, client),
    order: { ...order, ...photoGroups(visit), serviceTime: minutesOf(visit) },
    projectCare: { servedType: client.project.servedType },
    items,
  }
}
