import { careData } from '../care/data.ts'
import type { World } from '../core.ts'
import { followBook } from '../followUps/book.ts'
import { leasingBook } from '../leasing/book.ts'
import type { SampleUser } from '../users.ts'
import type { Task } from './tables.ts'

/** When somebody did what a target task counts, for all that the sample books know. */
const TIMES: Record<string, (world: World, user: SampleUser) => (string | undefined)[]> = {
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
const followTimes = (world: World, user: SampleUser, subtype: unknown) =>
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
      : TIMES[String(achievementSubtype)]?.(world, user)
  return times ? times.filter((time) => time && time >= startTime && time <= endTime).length : FIXED
}
