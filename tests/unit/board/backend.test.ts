import { beforeEach, expect, test } from 'vitest'
import { World } from '../../../backend/core.ts'
import { createBackend } from '../../../backend/index.ts'
import { sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import type { FigureNode } from '@/records/figures'

let answer: (request: Request) => Promise<Response>

async function post(path: string, body: object) {
  const headers = { authorization: 'general', 'content-type': 'application/json' }
  const request = new Request(`http://phone/api${path}`, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  })
  return (await (await answer(request)).json()).data
}

beforeEach(() => {
  const world = new World()
  world.use(sessions).set('general', users[10]!)
  answer = createBackend(world)
})

const storesIn = (nodes: FigureNode[]): FigureNode[] =>
  nodes.flatMap<FigureNode>(({ children, ...node }) => (children ? storesIn(children) : node))
const sum = (rows: object[], field: string) =>
  rows.reduce((all, row) => all + (row as Record<string, number>)[field]!, 0)

test('a figure of the care board is the sum of its stores, and a store that of its staff and their customers', async () => {
  const everywhere = { zoneIdList: [], storeIdList: [], serviceType: 1 }
  const board = await post('/careorder/careAppDataBoard/managerHomePageAbove', { type: 0, ...everywhere })
  const month = { ...everywhere, timeType: 1, time: '' }
  const tree: FigureNode[] = await post('/careorder/careAppDataBoard/careCustomerDetailsTree', month)
  const stores = storesIn(tree)
  expect(sum(stores, 'allCustomerNum')).toBe(board.topSummary.allCustomerCount)
  expect(sum(stores, 'planTotalNum')).toBe(board.topSummary.planTotalNum)

  const store = { ...month, storeIdList: [stores[0]!.storeId] }
  const staff = await post('/careorder/careAppDataBoard/careCustomerDetailsNurseList', store)
  expect(sum(staff, 'allCustomerNum')).toBe(stores[0]!.allCustomerNum)
  for (const { serviceUserList, planNum } of staff) expect(sum(serviceUserList, 'planNum')).toBe(planNum)
})
