/*
 * Turns the books of three lines into one list of what a person has served. The first role selects
 * the line, its reader collects the orders, and entry keeps only those with a sign-in. servedBy
 * sorts the fresh array that flatMap returns, so the books keep their own order.
 */
import { careData } from '../care/data.ts'
import { clientOf } from '../care/project/visits.ts'
import type { World } from '../core.ts'
import { leasingBook } from '../leasing/book.ts'
import type { SampleUser } from '../users.ts'

/** As the staff map writes the three lines. */
export const DEVICES = '10'
export const LONG_CARE = '20'
export const HOME_VISIT = '30'
/**
 * READERS needs a reader for each member, so a new line does not compile until it has one.
 */
export type ServiceLine = typeof DEVICES | typeof LONG_CARE | typeof HOME_VISIT

/** An order that somebody has signed in to. */
export interface Served {
  custId: string
  custName: string
  custAddress: string
  signInTime: string
  isUnderWay: boolean
}

interface Signed {
  signInTime?: string
  signOutTime?: string
}
/**
 * Care customers bring careCustName and leasing customers custName; entry takes whichever is
 * there.
 */
interface Customer {
  careCustName?: string
  custName?: string
  address?: string
}

/**
 * Returns a list of one or none, so that flatMap drops orders without a sign-in. Signed in but not
 * out means under way.
 */
function entry(custId: string, customer: Customer, { signInTime, signOutTime }: Signed): Served[] {
  const { careCustName, custName = careCustName ?? '', address = '' } = customer
  return signInTime ? [{ custId, custName, custAddress: address, signInTime, isUnderWay: !signOutTime }] : []
}

const READERS: Record<ServiceLine, (world: World, user: SampleUser) => Served[]> = {
  [LONG_CARE](world, user) {
    const work = world.use(careData).of(user)
    return work.orders
      .filter(({ performerUserId }) => performerUserId === user.uid)
      .flatMap((order) => entry(order.careCustId, work.customerOf(order).info, order))
  },
  [HOME_VISIT](world, user) {
    const work = world.use(careData).of(user)
    return work.visits.flatMap((visit) => entry(visit.careCustId, clientOf(work, visit).info, visit))
  },
  [DEVICES](world, { roles }) {
    if (roles[0]!.roleKey !== 'sps') return [] // store managers are in the field too
    const book = world.use(leasingBook)
    return book.workOrders.flatMap((order) => entry(order.custId, book.customer(order.custId)!.info, order))
  },
}

/**
 * Whatever has neither prefix falls to devices: "care_hly" gives "20", "project_hly" gives "30",
 * and "sps" and "ast_dz" give "10".
 */
export const lineOf = (roleKey: string): ServiceLine =>
  roleKey.startsWith('care_') ? LONG_CARE : roleKey.startsWith('project_') ? HOME_VISIT : DEVICES

/** What a colleague has served, as the line's own book tells it, the newest first. */
export const servedBy = (world: World, user: SampleUser): Served[] =>
  READERS[lineOf(user.roles[0]!.roleKey)](world, user).sort((one, other) =>
    other.signInTime.localeCompare(one.signInTime),
  )
