/*
 * Builds the evaluation menu with the number of open orders beside each of its two entries. Both
 * numbers and their sum come from one count over the shared book, so they change as soon as an
 * order is claimed, handed over or completed.
 */
import type { MenuItem } from '../../src/records/menuItem.ts'
import type { World } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { evaluationBook } from './book.ts'

/** How many evaluations wait for the user, of projects and outside them. */
function toDo(world: World, user: SampleUser, inProjects: boolean) {
  const book = world.use(evaluationBook)
  // An order with a projectId belongs to the first entry, one without to the second, so none is
  // counted twice.
  return [...book.orders.values()].filter(
    (order) => Boolean(order.projectId) === inProjects && !order.completeTime && book.isOwn(order, user),
  ).length
}

export const evaluationToDo = (world: World, user: SampleUser) =>
  toDo(world, user, true) + toDo(world, user, false)

export const evaluationMenu = (user: SampleUser, world: World): MenuItem[] => [
  {
    menuId: 6200,
    menuName: '失能评估',
    children: [
      {
        menuId: 6201,
        menuName: '评估任务-项目制',
        icon: '/api/image/evaluate',
        path: 'pages/evaluate/evaluateTaskProjectBased/index',
        undoNum: toDo(world, user, true),
      },
      {
        menuId: 6202,
        menuName: '评估任务-非项目制',
        icon: '/api/image/customer',
        path: 'pages/evaluate/evaluateTaskNoProjectBased/index',
        undoNum: toDo(world, user, false),
      },
    ],
  },
]
