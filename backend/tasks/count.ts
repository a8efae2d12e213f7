import { careData } from '../care/data.ts'
import type { World } from '../core.ts'
import { crmBooks } from '../crm/book.ts'
import { HOME_VISIT, PHONE } from '../crm/tables.ts'
import { followBook } from '../followUps/book.ts'
import { leasingBook } from '../leasing/book.ts'
import type { SampleUser } from '../users.ts'
import type { Task } from './tables.ts'

type Times = (string | undefined)[]

/** Potential customers stand in one book, public bodies and companies in the other. */
const CRM_BOOKS: Record<string, (keyof typeof crmBooks)[]> = { 200010: ['crm'], 200020: ['kelt'] }
const contacts =
  (way: string) =>
  (world: World, user: SampleUser, { achievementCustType }: Task): Times =>
    (CRM_BOOKS[String(achievementCustType)] ?? (['crm', 'kelt'] as const))
      .flatMap((variant) => world.use(crmBooks[variant]).ordersOf(user))
      .filter(({ type }) => type === way)
      .map(({ signOutTime }) => signOutTime)

/** When somebody did what a target task counts, for all that the sample books know. */
const TIMES: Record<string, (world: World, user: SampleUser, task: Task) => Times> = {
  2010: contacts(PHONE),
  2020: contacts(HOME_VISIT),
  4011: (world, { roles }) =>
    roles.some(({ roleKey }) => roleKey === 'sps')
      ? world.use(leasingBook).workOrders.map(({ signOutTime }) => signOutTime)
      : [],
  4021: (world, user) =>
    world
      .use(careData)
      .of(user)
      .orders.filter(({ performerUserId }) => performerUserId === user.uid)
      .map(({ signOutTime }) => signOutTime),
}

/** Any line's follow-ups, where the task leaves the choice. */
const ANY = '3000'
const followTimes = (world: World, user: SampleUser, subtype: unknown): Times =>
  world
    .use(followBook)
    .of(user)
    .filter(
      ({ status, achievementSubtype }) => status === '30' && [achievementSubtype, ANY].includes(`${subtype}`),
    )
    .map(({ checkinTime }) => checkinTime)

/** Figures of whole departments stand still here. */
const FIXED = 3

/** How much of a target task has been reached. */
export function countFor(world: World, user: SampleUser, task: Task): number {
  const { achievementType, achievementSubtype, startTime, endTime } = task
  const times =
    achievementType === '30'
      ? followTimes(world, user, achievementSubtype)
      : TIMES[String(achievementSubtype)]?.(world, user, task)
  return times ? times.filter((time) => time && time >= startTime && time <= endTime).length : FIXED
}
