import type { CareCustomer } from '../../src/records/careCustomer.ts'
import { at, dayText, timeText, type World } from '../core.ts'
import type { Spot } from '../map.ts'
import type { Caseload, Customer, Line, Order } from './caseload.ts'
import { fileOrder } from './samplePictures.ts'
import { surveys } from './surveys.ts'
import { itemNames, LONG_PACKAGE, NURSING_PACKAGES } from './services.ts'

type Traits = Partial<Omit<Customer, 'info'>> & {
  info?: Partial<Omit<CareCustomer, 'careCustId'>>
  /** The special report in force. */
  report?: string
  /** Has answered the needs survey. */
  surveyed?: true
}
type Row = [name: string, sex: 0 | 1, age: number, spot: Spot, address: string, traits?: Traits]

/** Who lives where, and what each of them shows; the address says it where the day's list should. */
const rows: Row[] = [
  ['陈桂芳', 1, 82, [40, 30], '康宁路18号501室', { chooses: true }],
  ['刘德顺', 0, 79, [-120, 80], '康宁路26号102室（未选计划）', { surveyed: true }],
  ['王秀兰', 1, 85, [900, 800], '安泰路220弄6号（约1.2公里外）', { surveyed: true }],
  ['赵国强', 0, 77, [2500, -1800], '平江街45号（登记位置待核定）', { unconfirmed: true, surveyed: true }],
  ['孙玉珍', 1, 88, [60, -50], '康宁路52号2楼（间隔时间不足）', { tooSoon: 12, surveyed: true }],
  ['周福生', 0, 81, [-30, 90], '康宁路7号（预约在深夜）', { surveyed: true }],
  [
    '吴淑华',
    1,
    90,
    [110, 20],
    '康宁路33号601室（计划3小时）',
    { servicePackage: LONG_PACKAGE, surveyed: true },
  ],
  ['郑永安', 0, 84, [-80, -60], '康宁路41号（审核拒绝后重新预约）', { chooses: true, surveyed: true }],
  ['冯桂英', 1, 86, [150, 140], '康宁路64号（工单已跨月）', { surveyed: true }],
  ['何美珍', 1, 78, [-200, 60], '康宁路71号', { surveyed: true, info: { isEnjoyAssistiveService: 1 } }],
  ['许文忠', 0, 83, [210, -130], '长乐坊12号', { surveyed: true, info: { isEnjoyAssistiveService: 1 } }],
  [
    '曹凤英',
    1,
    80,
    [320, 90],
    '长乐坊30号',
    { benefit: 5, info: { recommendResult: '1', refuseReason: '家中已有轮椅' } },
  ],
  ['高振华', 0, 76, [-420, 310], '福康里5号', { benefit: 6, info: { recommendResult: '3' } }],
  ['邓秀英', 1, 87, [560, -380], '福康里19号', { info: { recommendResult: '2', phone: '62580011' } }],
  [
    '彭大海',
    0,
    74,
    [-700, -240],
    '明德里8号',
    { info: { recommendResult: '4', assistiveRequestTime: at(-6, '10:20:00') } },
  ],
  [
    '叶小兰',
    1,
    72,
    [260, 480],
    '明德里21号',
    { info: { isNewCustomer: 1, medicalPushTime: at(-2, '09:00:00') } },
  ],
  [
    '程志远',
    0,
    75,
    [-350, -410],
    '明德里36号',
    { info: { isNewCustomer: 1, medicalPushTime: at(-1, '16:00:00'), familyMemberPhone: '' } },
  ],
  ['蒋文英', 1, 89, [640, 220], '康宁路88号', { report: '3' }],
  ['沈宝根', 0, 82, [-510, 530], '康宁路90号', { report: '4' }],
  ['杨秀珍', 1, 91, [1300, -900], '安泰路15号', { report: '8' }],
  ['朱荣生', 0, 79, [-1500, 700], '安泰路28号', { report: '10' }],
  ['秦阿大', 0, 93, [820, 1100], '安泰路41号', { report: '5' }],
  ['尤桂珍', 1, 84, [-640, 150], '安泰路56号', { report: '1' }],
]

const GRADES = ['中度失能', '重度失能Ⅰ级', '重度失能Ⅱ级', '重度失能Ⅲ级']
const DISTRICT = '上海市静安区'
export const ZONE = '310106'

const digits = (number: number, length: number) => String(number).padStart(length, '0')

function customer(work: Caseload, number: number, [name, sex, age, spot, address, traits]: Row): Customer {
  const { info, report, surveyed: _, ...rest } = traits ?? {}
  const born = new Date().getFullYear() - age
  const grade = number % GRADES.length
  return {
    info: {
      careCustId: `${work.user.uid}${digits(number, 3)}`,
      zoneId: ZONE,
      careCustName: name,
      sex: String(sex),
      age,
      phone: `1390021${digits(number, 4)}`,
      archiveNumber: `CH${born}${digits(number, 4)}`,
      insuredType: 1 + (number % 2),
      disabilityGrade: String(grade + 1),
      disabilityGradeName: GRADES[grade],
      enjoyAmount: 1200 + grade * 300,
      documentNum: `${ZONE}${born}0${1 + (number % 9)}15${digits(number, 3)}${sex}`,
      familyMember: `${name[0]}${number % 2 ? '建平' : '晓燕'}`,
      familyMemberPhone: `1370018${digits(number, 4)}`,
      familyDocumentNum: `${ZONE}${born + 28}0${1 + (number % 9)}08${digits(number, 3)}${number % 2}`,
      address: DISTRICT + address,
      avatar: null,
      isEnjoyAssistiveService: 0,
      recommendResult: '0',
      remark: '',
      medicalPushTime: at(-200 + number, '09:00:00'),
      reportType: report ?? '',
      reportTime: report ? at(-3, '15:30:00') : '',
      ...info,
    },
    spot,
    benefit: rest.visits ?? 4,
    visits: 4,
    servicePackage: NURSING_PACKAGES[number % NURSING_PACKAGES.length]!,
    chooses: false,
    reports: report
      ? [{ reportType: report, filedAt: at(-3, '15:42:00'), happenedAt: at(-3, '15:30:00') }]
      : [],
    ...rest,
  }
}

/** So long ago, but still today. */
function earlierToday(minutes: number) {
  const time = timeText(new Date(Date.now() - minutes * 60_000))
  return time.startsWith(dayText()) ? time : at(0, '00:00:01')
}

/** So many minutes after a time, but not in the future. */
function after(time: string, minutes: number) {
  const moment = new Date(time.replace(' ', 'T')).getTime() + minutes * 60_000
  return timeText(new Date(Math.min(moment, Date.now())))
}

function book(work: Caseload, line: Line, name: string, appointTime: string, more: Partial<Order> = {}) {
  const customer = work.customers.find(({ info }) => info.careCustName === name)!
  const order: Order = {
    careOrderId: work.newId(),
    careOrderType: line,
    careCustId: customer.info.careCustId,
    carePlanId: work.freePlans(customer, line, appointTime.slice(0, 7))[0]?.carePlanId ?? null,
    performerUserId: work.user.uid,
    performerUserName: work.user.nickName,
    appointTime,
    implStatus: 0,
    careOrderSignStatus: '',
    careOrderStatus: '1',
    ...more,
  }
  work.orders.push(order)
  return order
}

function carryOut(work: Caseload, world: World, order: Order, auditStatus: Order['auditStatus']) {
  const service = work.serviceOf(order)
  const nursing = order.careOrderType === '1'
  const spread = Number(order.careOrderId) % 5
  Object.assign(order, {
    implStatus: 3,
    careOrderSignStatus: '2',
    careOrderStatus: '2',
    auditStatus,
    auditRefuseReason: auditStatus === '2' ? '服务后照片不清晰，请补充' : undefined,
    signInTime: after(order.appointTime, 3),
    signOutTime: after(order.appointTime, service.minutes + 5),
    actualContent: service.items.join(','),
    actualContentDesc: itemNames(service).join(','),
    evaluateScore: 5 - (spread % 2),
    ...(nursing && {
      temperature: 36.2 + spread / 10,
      pulse: 68 + spread * 3,
      breathing: 16 + (spread % 4),
      highPressure: 122 + spread * 2,
      lowPressure: 74 + spread,
      performerMark: '老人精神状态良好，已提醒家属注意补水',
    }),
  })
  fileOrder(world, order, work.customerOf(order).info.careCustName)
}

/** The visits of the last weeks: who, how many days ago, and what the audit said. */
const history: [name: string, daysAgo: number, audit: '0' | '1' | '2'][] = [
  ['何美珍', 1, '0'],
  ['许文忠', 2, '2'],
  ['郑永安', 3, '2'],
  ['曹凤英', 4, '1'],
  ['陈桂芳', 6, '1'],
  ['高振华', 8, '1'],
  ['刘德顺', 9, '1'],
  ['邓秀英', 11, '2'],
  ['王秀兰', 13, '1'],
  ['彭大海', 15, '1'],
  ['何美珍', 17, '1'],
  ['尤桂珍', 19, '1'],
  ['吴淑华', 22, '1'],
  ['许文忠', 24, '1'],
  ['陈桂芳', 27, '1'],
]

function fillLine(work: Caseload, world: World, line: Line) {
  for (const [name, daysAgo, audit] of history) {
    carryOut(work, world, book(work, line, name, at(-daysAgo, '09:10:00')), audit)
  }
  carryOut(work, world, book(work, line, '何美珍', earlierToday(240)), '0')

  book(work, line, '陈桂芳', earlierToday(100))
  book(work, line, '刘德顺', earlierToday(90), { carePlanId: null })
  book(work, line, '王秀兰', earlierToday(80))
  book(work, line, '赵国强', earlierToday(70))
  book(work, line, '孙玉珍', earlierToday(60))
  book(work, line, '吴淑华', earlierToday(50))
  const refused = work.ordersOf(line).find((order) => work.customerOf(order).info.careCustName === '郑永安')!
  refused.childrenOrderId = book(work, line, '郑永安', earlierToday(40), {
    carePlanId: refused.carePlanId,
    parentOrderId: refused.careOrderId,
  }).careOrderId
  book(work, line, '周福生', at(0, '23:59:59'))

  book(work, line, '许文忠', at(1, '09:30:00'))
  book(work, line, '高振华', at(2, '14:00:00'))
  book(work, line, '冯桂英', at(-new Date().getDate(), '10:00:00')) // the last day of last month
  book(work, line, '曹凤英', at(-5, '10:00:00'), { careOrderStatus: '3', cancelTime: at(-5, '09:10:00') })
  book(work, line, '彭大海', at(0, '15:00:00'), { performerUserId: '1999', performerUserName: '李敏' })

  for (const [name, day] of [
    ['邓秀英', 1],
    ['叶小兰', 3],
  ] as const) {
    const customer = work.customers.find(({ info }) => info.careCustName === name)!
    work.offers.push({
      receivingOrderId: work.newId(),
      careOrderType: line,
      careCustId: customer.info.careCustId,
      carePlanId: work.freePlans(customer, line)[0]!.carePlanId,
      appointTime: at(day, '10:30:00'),
    })
  }
}

const DETAIL =
  '/pages/longCareDropIn/longCareManege/longCareDropIn-hly/customerPage/customerDetail/customerDetail'

function fillMessages(work: Caseload, line: Line) {
  const role = line === '1' ? 'nurse' : 'train'
  const tell = (type: string, name: string, content: string) => {
    const { careCustId } = work.customers.find(({ info }) => info.careCustName === name)!.info
    work.messages.push({
      messageId: work.newId(),
      type: `${type}_${role}`,
      content,
      penetrateUrl: `${DETAIL}?item=${encodeURIComponent(JSON.stringify({ careCustId, messageStatus: '0' }))}`,
      readed: '0',
    })
  }
  tell('customer_allocation', '叶小兰', '新分配客户叶小兰，请及时联系并预约上门')
  tell('work_order_audit_rejection', '许文忠', '客户许文忠的工单审核未通过，请查看拒绝理由')
}

const SURNAMES = '李张王刘陈杨赵黄周吴徐孙胡朱高林何郭马罗'
const GIVEN = ['秀芳', '国华', '桂兰', '建国', '玉梅', '志明', '淑珍', '德福', '美玲', '长根', '惠芬']

/** A long list to scroll through: customers whose benefit has run out for the time being. */
function fillLongList(work: Caseload) {
  for (let index = 0; index < 500; index++) {
    const name = SURNAMES[index % SURNAMES.length]! + GIVEN[index % GIVEN.length]!
    const spot: Spot = [((index * 97) % 6000) - 3000, ((index * 61) % 6000) - 3000]
    const address = `新安路${Math.floor(index / 10) + 1}弄${(index % 10) + 1}号`
    const traits = {
      visits: 0,
      info: { isEnjoyAssistiveService: 1, lastTime: at(-30 - (index % 60), '10:00:00') },
    }
    work.customers.push(
      customer(work, 100 + index, [name, (index % 2) as 0 | 1, 65 + (index % 30), spot, address, traits]),
    )
  }
}

function fillClues(work: Caseload) {
  const names = ['顾惠英', '钱志刚', '薛梅芳', '丁长发', '汤月娥', '范建业', '陆秀娣', '韦国富', '潘翠芬']
  names.forEach((custName, index) => {
    work.clues.push({
      clueId: work.newId(),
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
  rows.forEach((row, index) => {
    const newcomer = customer(work, index + 1, row)
    work.customers.push(newcomer)
    if (row[5]?.surveyed) world.use(surveys).add(newcomer.info.careCustId)
  })
  if (roles.length > 1) fillLongList(work)
  if (roles.includes('care_hly')) {
    fillLine(work, world, '1')
    fillMessages(work, '1')
  }
  if (roles.includes('care_hlpxs')) {
    fillLine(work, world, '2')
    fillMessages(work, '2')
  }
  fillClues(work)
  work.leave.push({ id: work.newId(), date: at(4).slice(0, 10) })
}
