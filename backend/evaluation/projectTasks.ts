/*
 * Moves the people of evaluation projects through their stages and lists them by stage. The stage
 * is not stored but worked out on each request from the person's latest order and reason for
 * stopping, so lists, counts, claims and stops agree with each other. Claiming and handing over
 * change the assignment in the shared book, stopping sets the reason on the person, and adding
 * makes a new person after the checks on project, fields and ID number.
 */
import type { NewValuationCustomer } from '../../src/records/evaluation/customer.ts'
import { fail, ok, paged, type Area, type Handler } from '../core.ts'
import { areasAround, zones } from '../regions.ts'
import type { SampleUser } from '../users.ts'
import { evaluationBook, type Person } from './book.ts'
import { projectOf, projects } from './projects.ts'
import { customerRow, matches } from './views.ts'

interface Filter {
  projectId?: string
  nameOrDocumentNum?: string
  type?: string
}

/** What a new person cannot do without. */
const REQUIRED = ['name', 'phone', 'sex', 'documentNum', 'address', 'street', 'zoneId'] as const

/** The people of the evaluation projects: claimed, handed over, stopped and added. */
export const projectTasks: Area = (world) => {
  const book = world.use(evaluationBook)

  /** 0 to be claimed, 1 the user's own, 2 done. */
  function stageOf(person: Person, user: SampleUser): string | undefined {
    const order = book.orderFor(person.custId)
    // Completion is tested first, so a finished evaluation stays in the done list whatever else is
    // set.
    if (order?.completeTime) return '2'
    // A stopped person has no stage and so drops out of all three lists and counts.
    if (person.abandonReason) return undefined
    if (!order?.valuerId) return '0'
    // Somebody claimed by a colleague is likewise in none of this user's lists.
    return book.isOwn(order, user) ? '1' : undefined
  }

  const found = ({ projectId, nameOrDocumentNum }: Filter) =>
    [...book.people.values()]
      .filter((person) => person.projectId === String(projectId))
      .filter(matches(nameOrDocumentNum))

  const claim: Handler = ({ body, user }) => {
    const person = book.people.get(String((body as { custId?: string }).custId))
    if (!person?.projectId) return fail('评估人员不存在')
    // Only stage 0 can be claimed, which rules out people who are taken, done or stopped.
    if (stageOf(person, user) !== '0') return fail('该评估人员已被领取或已终止评估', 501)
    book.assign(person, user.uid)
    return ok()
  }

  return {
    'GET /valuation/valuationProject/list': () =>
      ok(projects.map(({ id, projectName }) => ({ id, projectName }))),

    'POST /valuation/valuationCustomer/app/listProjectCustomer': ({ body, user }) => {
      const filter = body as Filter
      // A request without a type finds nobody: the text "undefined" is not the undefined of a
      // person without a stage.
      const people = found(filter).filter((person) => stageOf(person, user) === String(filter.type))
      const rows = people.map((person) => customerRow(person, book.orderFor(person.custId)))
      return paged(rows, body)
    },
    'POST /valuation/valuationCustomer/app/listProjectCustomerCount': ({ body, user }) => {
      const stages = found(body as Filter).map((person) => stageOf(person, user))
      const count = (stage: string) => stages.filter((one) => one === stage).length
      return ok({ pendingCount: count('0'), inProgressCount: count('1'), completedCount: count('2') })
    },

    'POST /valuation/valuationWorkOrder/addProjectWorkOrderFromApp': claim,
    /** Without a colleague's name: whoever wants it can claim it. */
    'POST /valuation/valuationCustomer/app/transfer': ({ body, user }) => {
      const order = book.orderOf((body as { workOrderId?: string }).workOrderId)
      if (!order?.projectId || !book.isOwn(order, user)) return fail('工单不存在或已移交')
      if (order.completeTime) return fail('评估已完成，不能移交')
      // No uid is passed, so the person goes back without a valuer.
      book.assign(book.personOf(order))
      return ok()
    },
    'POST /valuation/valuationCustomer/giveUp': ({ body, user }) => {
      const { id, abandonReason } = body as { id?: string; abandonReason?: string }
      const person = book.people.get(String(id))
      if (!abandonReason) return fail('请选择终止评估原因')
      // Somebody already claimed must be handed over before they can be stopped.
      if (!person || stageOf(person, user) !== '0') return fail('该评估人员已被领取或已终止评估')
      person.abandonReason = abandonReason
      return ok()
    },

    'GET /valuation/valuationCustomer/checkValuationCustomerCityAndZone': ({ query }) => {
      const project = projectOf(query.projectId)
      // Holds the ids of the areas around the chosen one, so a street can match by its district.
      const path = areasAround(query.zoneId ?? '').map(({ zoneId }) => zoneId)
      if (!project) return fail('项目不存在')
      if (path.includes(project.zoneId)) return ok()
      // The neighbouring district has its own code, 601, and a question as its message. For
      // project 6001, an area in 310106 passes, one in 310105 gets 601, and others are refused.
      if (path.includes(project.warns)) return fail('所选区域不在项目范围内，是否继续新增？', 601)
      return fail('所选区域不能参加本项目')
    },
    'POST /valuation/valuationCustomer/addValuationCustomer': ({ body }) => {
      const { projectId, name, phone, sex, documentNum, address, ...more } = body as NewValuationCustomer
      if (!projectOf(projectId)) return fail('项目不存在')
      if (REQUIRED.some((field) => !(body as NewValuationCustomer)[field])) return fail('评估人员信息不完整')
      // Seventeen digits and a last digit or X, in either case.
      if (!/^\d{17}[\dX]$/i.test(documentNum)) return fail('身份证号有误')
      // Duplicates are looked for within this project only; the same ID number may be in another
      // one.
      const isKnown = [...book.people.values()].some(
        (person) => person.projectId === projectId && person.documentNum === documentNum,
      )
      if (isKnown) return fail('该身份证号已在项目中')
      // The community is optional and the street is required, so the finer of the two names the
      // place.
      const community = zones.find(({ zoneId }) => zoneId === (more.community || more.street))
      book.addPerson({
        ...{ projectId: String(projectId), name, phone, sex, documentNum, address },
        serviceCommunityName: community?.zoneName ?? '',
        templateType: 20,
      })
      return ok()
    },
  }
}
