/*
 * Gathers the orders of colleagues that a checker can follow, in one shape for three lines of
 * service. ordersToFollow picks the reader by subtype and drops what was due before today;
 * isWanted then builds the test for a checker's query. The readers rename the fields of their own
 * books, so later steps need not know where an order came from. Times are compared as text
 * throughout, which holds only while they share a format that sorts by time.
 */
import type { FollowOrderQuery, FollowOrderRow } from '../../src/records/followUp/followOrder.ts'
import { careData } from '../care/data.ts'
import { clientOf, isOpen } from '../care/project/visits.ts'
import { dayText, type World } from '../core.ts'
import { leasingBook } from '../leasing/book.ts'
import type { Spot } from '../map.ts'
import { areasAround } from '../regions.ts'
import { users, type SampleUser } from '../users.ts'

/** An order of a colleague's own work, as a checker chooses it. */
export interface ColleagueOrder extends FollowOrderRow {
  orderId: string
  appointTime: string
  custName: string
  address: string
  zoneId: string
}

const ZONE = '310106'

/**
 * Spread last into each row, so it also supplies the zone, which is the same for every order.
 */
const performedBy = ({ nickName, phone }: SampleUser) => ({
  executorName: nickName,
  executorPhone: phone,
  zoneId: ZONE,
})

const withRole = (...keys: string[]) =>
  users.filter(({ roles }) => roles.length === 1 && keys.includes(roles[0]!.roleKey))

/**
 * The position stays beside the row and not in it, so the row has only the fields of an order.
 */
interface Found {
  row: ColleagueOrder
  spot: Spot
}

function careOrders(world: World): Found[] {
  return withRole('care_hly', 'care_hlpxs').flatMap((user) => {
    const work = world.use(careData).of(user)
    // The orders are narrowed to those the user performs; without this test an order held by
    // several users' data would be listed once for each.
    return work.orders
      .filter(
        ({ performerUserId, careOrderStatus }) => performerUserId === user.uid && careOrderStatus === '1',
      )
      .map((order) => {
        const { info, spot } = work.customerOf(order)
        const { careOrderId: orderId, appointTime, signInTime } = order
        const customer = { custName: info.careCustName, address: info.address }
        return { row: { orderId, appointTime, signInTime, ...customer, ...performedBy(user) }, spot }
      })
  })
}

function projectOrders(world: World): Found[] {
  return withRole('project_hly', 'project_hlpxs').flatMap((user) => {
    const work = world.use(careData).of(user)
    return work.visits.filter(isOpen).map((visit) => {
      const { info, spot } = clientOf(work, visit)
      const { careOrderId: orderId, appointTime, signInTime } = visit
      const customer = { custName: info.careCustName, address: info.address }
      return { row: { orderId, appointTime, signInTime, ...customer, ...performedBy(user) }, spot }
    })
  })
}

function leasingOrders(world: World): Found[] {
  const book = world.use(leasingBook)
  // The leasing book is not divided by user, so all its orders go to the first user whose only
  // role is sps. At least one such user must exist, or performedBy fails on undefined.
  const adapter = withRole('sps')[0]!
  return book.workOrders
    .filter(({ implStatus }) => ['0', '1', '2'].includes(implStatus))
    .map(({ workOrderId: orderId, custId, appointTime, signInTime }) => {
      const { info, spot } = book.customer(custId)!
      const customer = { custName: info.custName ?? '', address: info.address ?? '' }
      return { row: { orderId, appointTime, signInTime, ...customer, ...performedBy(adapter) }, spot }
    })
}

/**
 * The numeric keys are stored as text, so 3020 and "3020" find the same reader. An unknown subtype
 * finds none and yields an empty list.
 */
const SOURCES: Record<string, (world: World) => Found[]> = {
  3010: leasingOrders,
  3020: careOrders,
  3030: projectOrders,
}

/** What the colleagues of a line have to do from today on. */
export const ordersToFollow = (world: World, achievementSubtype: unknown): Found[] =>
  (SOURCES[String(achievementSubtype)]?.(world) ?? []).filter(({ row }) => row.appointTime >= dayText())

/**
 * Both time bounds are required and inclusive. An omitted zone or name matches every row, since
 * each name includes the empty string.
 */
export const isWanted =
  ({ zoneId, startTime, endTime, executorName = '' }: Partial<FollowOrderQuery>) =>
  ({ row }: Found) =>
    (!zoneId || areasAround(row.zoneId).some((zone) => zone.zoneId === String(zoneId))) &&
    row.appointTime >= String(startTime) &&
    row.appointTime <= String(endTime) &&
    Boolean(row.executorName?.includes(executorName))
