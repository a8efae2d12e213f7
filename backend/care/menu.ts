import type { World } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { careData } from './data.ts'
import type { Line } from './person.ts'
import { isOpen, visitsOf } from './project/visits.ts'

type Count = (world: World, user: SampleUser) => number

/** How many visits of long-term care the user has still to carry out. */
export const careToDo =
  (line: Line): Count =>
  (world, user) =>
    world
      .use(careData)
      .of(user)
      .ownOrders(line)
      .filter(({ careOrderStatus }) => careOrderStatus === '1').length

/** The same in care projects. */
export const projectToDo =
  (line: Line): Count =>
  (world, user) =>
    visitsOf(world.use(careData).of(user), line).filter(isOpen).length
