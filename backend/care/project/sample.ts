/*
 * Fills a caseload with sample customers of care projects, then with the visits and notices of one
 * line of work. The customers are built from a table of rows whose first entry picks both project
 * and benefit. Visits find their customer by name in the caseload, so fillClients has to run
 * before fillVisits. Within fillVisits the executed visits come first, since the rebooking and the
 * notices at its end look for refused ones among them.
 */
import { after, at, earlierToday, type World } from '../../core.ts'
import type { Caseload } from '../caseload.ts'
import type { Line } from '../person.ts'
import { person, type PersonRow } from '../sampleCustomers.ts'
import { fileOrder } from '../samplePictures.ts'
import { CATALOGUE, chosen, PROJECTS } from './catalogue.ts'
import { minutesOf } from './visits.ts'
import type { Client, Visit } from './records.ts'

/** Who is cared for in which project. */
const rows: [project: number, ...PersonRow][] = [
  [0, '柳如珍', 1, 81, [50, 20], '永和路12号301室'],
  [0, '江德海', 0, 79, [1100, 700], '平安里18号（约1.3公里外）'],
  [0, '贺秀文', 1, 84, [-90, 40], '永和路20号'],
  [0, '阮国平', 0, 77, [120, -60], '永和路31号'],
  [0, '施月英', 1, 88, [-1200, 900], '长宁里7号（约1.5公里外）'],
  [0, '邱志成', 0, 82, [30, 110], '永和路44号'],
  [0, '龚美娣', 1, 85, [-140, -90], '永和路52号'],
  [0, '毛根发', 0, 80, [260, 130], '永和路60号'],
  [0, '严素琴', 1, 76, [-310, 220], '福寿里3号'],
  [0, '万福林', 0, 83, [420, -180], '福寿里11号'],
  [0, '洪桂仙', 1, 90, [-240, -330], '福寿里26号'],
  [0, '倪阿根', 0, 78, [510, 260], '福寿里39号', '3'],
  [0, '樊玉兰', 1, 87, [-620, 340], '福寿里40号', '4'],
  [0, '乔大年', 0, 91, [700, -420], '福寿里58号', '11'],
  [1, '岳秀珠', 1, 82, [90, 70], '建新路5号'],
  [1, '祝长庚', 0, 80, [-160, 110], '建新路17号'],
  [1, '费小妹', 1, 79, [230, -140], '建新路29号'],
  [1, '闵国华', 0, 86, [-380, 200], '建新路33号', '10'],
  [2, '卞桂花', 1, 84, [70, -100], '和平里2号'],
  [2, '汤正明', 0, 78, [-190, -70], '和平里14号'],
]

/** The newest customers, as the home counts them. */
const NEW = ['严素琴', '万福林', '费小妹']

/**
 * Shares its index with PROJECTS and with the first entry of a row, so the two lists have to keep
 * the same order. A customer with project 1 gets 4 to 8 visits, one with project 2 gets 6 to 12
 * hours.
 */
const BENEFITS = [
  { enjoyAmount: 1800 },
  { minEnjoyCount: 4, maxEnjoyCount: 8 },
  { minEnjoyTime: 6, maxEnjoyTime: 12 },
]

/**
 * The 20 rows take the numbers 700 to 719, while the other customers use 1 to 23 and 100 to 599.
 * The number ends the careCustId, so an overlap would give two people the same id.
 */
const FIRST_NUMBER = 700 // behind the customers of long-term care

/**
 * The project is split off the row, and what remains is the PersonRow that person expects. Row 14
 * thus becomes number 714 in project 1 and, its index being even, has a medicalProportion of 70.
 */
function client(work: Caseload, index: number): Client {
  const [project, ...row] = rows[index]!
  const isNew = NEW.includes(row[0])
  const { info, ...someone } = person(work, FIRST_NUMBER + index, row)
  return {
    ...someone,
    info: isNew ? { ...info, medicalPushTime: at(-2, '09:00:00') } : info,
    project: PROJECTS[project]!,
    benefit: BENEFITS[project]!,
    medicalProportion: index % 2 ? 80 : 70,
    isNew,
    services: {
      1: CATALOGUE[1].map(({ serviceItemId }) => String(serviceItemId)),
      2: CATALOGUE[2].map(({ serviceItemId }) => String(serviceItemId)),
    },
  }
}

/**
 * The name has to be in the rows above: a misspelt one yields undefined and fails at the first
 * access to info.
 */
const named = (work: Caseload, name: string) => work.clients.find(({ info }) => info.careCustName === name)!

/** What was chosen for a visit: the first two services. */
const usual = (line: Line) =>
  CATALOGUE[line].slice(0, 2).map(({ serviceItemId }) => chosen(String(serviceItemId)))

/**
 * A visit 33 days back lies outside the current month whatever the day, so it shows in the history
 * but never counts towards the used benefit. Those with status 2 do not count either.
 */
const EXECUTED: [name: string, daysAgo: number, auditStatus: '0' | '1' | '2'][] = [
  ['龚美娣', 2, '2'],
  ['毛根发', 3, '2'],
  ['洪桂仙', 4, '2'],
  ['柳如珍', 5, '1'],
  ['岳秀珠', 6, '1'],
  ['江德海', 9, '1'],
  ['卞桂花', 10, '1'],
  ['贺秀文', 12, '1'],
  ['祝长庚', 14, '1'],
  ['阮国平', 18, '1'],
  ['汤正明', 20, '0'],
  ['柳如珍', 33, '1'],
]

/**
 * One line's work in its projects. Today's visits show, in their order: the whole road, a home too far away, a visit at
 * each of its steps, the last one too far away for the sign-out, and one whose time has not come.
 */
export function fillVisits(work: Caseload, world: World, line: Line) {
  // The entries of more are spread last and so override the defaults: without them a visit is
  // open, has status 10 and holds no items.
  const visit = (name: string, appointTime: string, more: Partial<Visit> = {}) => {
    const one: Visit = {
      careOrderId: work.newId(),
      careOrderType: line,
      careCustId: named(work, name).info.careCustId,
      appointTime,
      careOrderStatus: '10',
      items: [],
      ...more,
    }
    work.visits.push(one)
    return one
  }
  // Takes the same number of minutes as the visit's appointTime, which puts the sign-in two
  // minutes after the appointment.
  const begun = (minutes: number) => ({ signInTime: after(earlierToday(minutes), 2) })
  // The items have to be in place before the times are set, because the sign-out is derived from
  // their minutes. With items of 60 minutes in all, the visit is signed in 3 minutes after the
  // appointment and out 65 minutes after it.
  const executed = (name: string, appointTime: string, auditStatus: Visit['auditStatus']) => {
    const one = visit(name, appointTime, { careOrderStatus: '50', items: usual(line), auditStatus })
    Object.assign(one, {
      signInTime: after(appointTime, 3),
      signOutTime: after(appointTime, minutesOf(one) + 5),
      auditRefuseReason: auditStatus === '2' ? '服务后照片不清晰，请补充' : undefined,
      evaluateScore: 5,
      performerMark: line === '1' ? '老人精神状态良好' : '',
    })
    fileOrder(world, one, name)
    return one
  }

  for (const [name, daysAgo, audit] of EXECUTED) executed(name, at(-daysAgo, '09:20:00'), audit)
  executed('龚美娣', earlierToday(240), '0')

  visit('柳如珍', earlierToday(90))
  visit('江德海', earlierToday(80))
  visit('贺秀文', earlierToday(70), { careOrderStatus: '20', ...begun(70) })
  visit('阮国平', earlierToday(60), { careOrderStatus: '32', items: usual(line), ...begun(60) })
  const served = visit('施月英', earlierToday(50), { items: usual(line), ...begun(50), evaluateScore: 5 })
  fileOrder(world, served, '施月英')
  served.careOrderStatus = '40'
  // The last second of the day keeps this visit in today's list while its sign-in is still refused
  // as too early.
  visit('邱志成', at(0, '23:59:59'))
  // Status 1 is an offer that the staff has yet to accept, so it neither counts as open nor can be
  // signed in.
  visit('毛根发', at(0, '23:30:00'), { careOrderStatus: '1' })
  visit('洪桂仙', at(1, '10:30:00'), { careOrderStatus: '1' })
  visit('岳秀珠', earlierToday(30))
  visit('卞桂花', earlierToday(20))
  visit('祝长庚', at(2, '14:00:00'))
  visit('严素琴', at(-4, '10:00:00'), { careOrderStatus: '3', cancelTime: at(-4, '08:40:00') })

  // one refused visit has been made once more already
  const refused = work.visits.find(({ careCustId, auditStatus, careOrderType }) => {
    // The line has to be compared too: a user with both roles has the visits of both lines in one
    // list, and the second call would otherwise find the refused visit of the first.
    return (
      careCustId === named(work, '洪桂仙').info.careCustId && auditStatus === '2' && careOrderType === line
    )
  })!
  refused.childrenOrderId = executed('洪桂仙', at(-1, '13:00:00'), '0').careOrderId
  tellOf(work, line)
}

const CUSTOMER = '/pages/homeVisit/homeVisitManege/homeVisit-hly/customerPage/customerDetail/customerDetail'
const EXECUTION = '/pages/homeVisit/careDropIn/execute'

/**
 * Needs the executed visits of the line, as the rejection notice carries the id of a refused one.
 */
function tellOf(work: Caseload, line: Line) {
  const role = line === '1' ? 'nurse' : 'train'
  const tell = (type: string, name: string, content: string, penetrateUrl: string) =>
    work.messages.push({
      messageId: work.newId(),
      type: `project_${type}_${role}`,
      content,
      penetrateUrl,
      readed: '0',
      projectId: named(work, name).project.projectId,
    })
  // The page reads its customer from a single item parameter, JSON that is encoded so that its
  // quotes and braces survive in the address.
  const customerPage = (name: string) => {
    const { careCustId } = named(work, name).info
    return `${CUSTOMER}?item=${encodeURIComponent(JSON.stringify({ careCustId, messageStatus: '0' }))}`
  }
  tell('customer_allocation', '严素琴', '新分配客户严素琴，请及时联系并预约上门', customerPage('严素琴'))
  const { careCustId } = named(work, '龚美娣').info
  // This customer also has a visit from today that awaits its audit, hence the check for status 2.
  const { careOrderId } = work.visits.find(
    (visit) => visit.careCustId === careCustId && visit.auditStatus === '2' && visit.careOrderType === line,
  )!
  // A nurse is led to the refused order itself, a trainer only to the page of the customer.
  tell(
    'work_order_audit_rejection',
    '龚美娣',
    '客户龚美娣的工单审核未通过',
    line === '1'
      ? `${EXECUTION}?careOrderId=${careOrderId}&disabled=1&auditStatus=2`
      : customerPage('龚美娣'),
  )
}

export function fillClients(work: Caseload) {
  work.clients.push(...rows.map((_, index) => client(work, index)))
}
