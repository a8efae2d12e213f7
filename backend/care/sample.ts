/*
 * Puts together the sample caseload of one user, depending on the roles they hold. Customers come
 * first, because orders, visits and notices look them up by name. Orders go before messages in a
 * line, as a notice points to an order that the audit refused.
 */
import { at, digits, type World } from '../core.ts'
import type { Caseload } from './caseload.ts'
import type { Line } from './person.ts'
import { fillClients, fillVisits } from './project/sample.ts'
import { DISTRICT, fillCustomers, fillLongList } from './sampleCustomers.ts'
import { fillOrders, named } from './sampleOrders.ts'

const DETAIL =
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/customerDetail/customerDetail'
const EXECUTION = '/pages/longCareDropIn/careDropIn/execute'

/**
 * Relies on fillOrders having run for the same line: without a refused order of 许文忠 the lookup
 * below would fail.
 */
function fillMessages(work: Caseload, line: Line) {
  const role = line === '1' ? 'nurse' : 'train'
  const tell = (type: string, content: string, penetrateUrl: string) =>
    work.messages.push({
      messageId: work.newId(),
      type: `${type}_${role}`,
      content,
      penetrateUrl,
      readed: '0',
    })
  const customerPage = (name: string) => {
    const { careCustId } = named(work, name).info
    return `${DETAIL}?item=${encodeURIComponent(JSON.stringify({ careCustId, messageStatus: '0' }))}`
  }
  tell('customer_allocation', '新分配客户叶小兰，请及时联系并预约上门', customerPage('叶小兰'))
  const refusal = '客户许文忠的工单审核未通过'
  const { careOrderId } = work
    .executed(named(work, '许文忠'), line)
    .find(({ auditStatus }) => auditStatus === '2')!
  // a trainer's order does not mark its notice as read
  if (line === '1')
    tell(
      'work_order_audit_rejection',
      `${refusal}，请查看拒绝理由`,
      `${EXECUTION}?careOrderId=${careOrderId}&disabled=1&auditStatus=2`,
    )
  else tell('work_order_audit_rejection', refusal, customerPage('许文忠'))
}

function fillClues(work: Caseload) {
  const names = ['顾惠英', '钱志刚', '薛梅芳', '丁长发', '汤月娥', '范建业', '陆秀娣', '韦国富', '潘翠芬']
  // Everything but the name follows from the index. The last clue, index 8, is 86 years old, lives
  // at number 35, has intention 1 and was created 8 days ago.
  names.forEach((custName, index) => {
    work.clues.push({
      // leasing counts its clues by itself: one of them has the id of the last one here
      clueId: index === names.length - 1 ? '83001' : work.newId(),
      custName,
      sex: String((index + 1) % 2),
      age: 70 + index * 2,
      phone: `1360017${digits(index, 4)}`,
      liveAddress: `${DISTRICT}福寿路${index * 4 + 3}号`,
      intention: String(index % 7),
      createTime: at(-index, '11:00:00'),
    })
  })
}

/** A day's work, a month of history and what lies ahead, in the lines that the user's roles name. */
export function fillCaseload(work: Caseload, world: World) {
  const roles = work.user.roles.map((role) => role.roleKey)
  fillCustomers(work, world)
  // Only a user with more than one role gets the 500 additional customers.
  if (roles.length > 1) fillLongList(work)
  for (const [role, line] of [
    ['care_hly', '1'],
    ['care_hlpxs', '2'],
  ] as const) {
    // A user may hold both roles, in which case each line gets its own orders and notices for the
    // same customers.
    if (!roles.includes(role)) continue
    fillOrders(work, world, line)
    fillMessages(work, line)
  }
  // Has to precede fillVisits, which finds its customers by name. It depends on no role, so every
  // user has project customers, though perhaps no visits for them.
  fillClients(work)
  if (roles.includes('project_hly')) fillVisits(work, world, '1')
  if (roles.includes('project_hlpxs')) fillVisits(work, world, '2')
  fillClues(work)
  // One day of leave, four days ahead; the first ten characters keep the date and drop the time.
  work.leave.push({ id: work.newId(), date: at(4).slice(0, 10) })
}
