/*
 * Checks that the figures of different board endpoints agree with each other, not that they have
 * certain values. Each test gets a backend over a new World with two sessions, called in process
 * through post. The usual path is to ask for a wide figure, ask for its parts, add these up and
 * compare.
 */
import { beforeEach, expect, test } from 'vitest'
import { World } from '../../../backend/core.ts'
import { createBackend } from '../../../backend/index.ts'
import { sessions } from '../../../backend/session.ts'
import { users } from '../../../backend/users.ts'
import type { FigureNode } from '@/records/figures'

let answer: (request: Request) => Promise<Response>

/**
 * The authorization text is the key under which a session was stored in beforeEach. Only the data
 * of the answer is returned; code and message are dropped.
 */
async function post(path: string, body: object, authorization = 'general') {
  const headers = { authorization, 'content-type': 'application/json' }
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
  world.use(sessions).set('nurse', users[1]!)
  answer = createBackend(world)
})

/**
 * Replaces a node by the leaves below it, at any depth: a region with two cities of three stores
 * each yields six stores. A node whose children are null counts as a leaf, while one with an empty
 * list yields nothing.
 */
const storesIn = (nodes: FigureNode[]): FigureNode[] =>
  nodes.flatMap<FigureNode>(({ children, ...node }) => (children ? storesIn(children) : node))
/**
 * A row without the field turns the sum into NaN, which equals no real figure, so a misspelt field
 * fails the comparison.
 */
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

test('the board tells of a nurse what her own home tells her', async () => {
  const row = { serviceUserId: users[1]!.uid }
  const home = await post('/careorder/customer/unfinishedCount', { type: '1' }, 'nurse')
  // The rate is taken out because only the remaining counts are compared with the board.
  const { completeRate: _, ...left } = home
  const staff = await post('/careorder/customer/unFinishedServiceUser', { storeId: '3101060501' })
  // One single row must carry both her uid and all those counts; matches spread over several rows
  // would not do.
  expect(staff).toContainEqual(expect.objectContaining({ ...row, ...left }))
})

test.each([
  ['PageServiceCust', ['effectiveCustNum', 'surplusTotalAmount']],
  ['PageAddCustNum', ['effectiveCustNum', 'addServiceNum']],
  ['ContinuousCustNum', ['needPurchasedCustNum', 'soldAlreadyCustNum']],
])('a store of the leasing board is the sum of its adapters: %s', async (figure, fields) => {
  // The first column completes the endpoint's name.
  const path = `/assistive/adapt/leaderHome${figure}`
  const asked = { dateType: '2', astName: '成人纸尿裤' }
  const area = await post(path, { ...asked, zjlPage: true })
  const stores = storesIn(area.children)
  for (const { storeId, ...figures } of stores) {
    const { children } = await post(path, { ...asked, storeId, zjlPage: false })
    for (const field of fields) expect(sum(children, field)).toBe(figures[field])
  }
  // The area need not carry a total for every field, so only those present are compared.
  for (const field of fields) if (field in area) expect(sum(stores, field)).toBe(area[field])
})
