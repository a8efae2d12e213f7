/*
 * Builds the sample people and fills the caseload with long-term care customers. The function
 * person derives ids, phone numbers, birth dates and grades from a running number, so the same
 * number gives the same traits; project customers are built on it too. The function customer adds
 * the care fields, and a row's traits and the particulars kept by name override its defaults.
 */
import type { CareCustomer } from '../../src/records/care/careCustomer.ts'
import { at, birthYear, digits, type World } from '../core.ts'
import { idNumber, isWoman } from '../idNumber.ts'
import type { Spot } from '../map.ts'
import type { Caseload, Customer } from './caseload.ts'
import type { Person } from './person.ts'
import { LONG_PACKAGE, NURSING_PACKAGES } from './services.ts'
import { surveys } from './surveys.ts'

/**
 * Whatever is set here replaces the default of the same name in customer, apart from report, which
 * goes to person.
 */
type Traits = Partial<Omit<Customer, 'info'>> & {
  /** The special report in force. */
  report?: string
}
/**
 * The spot is an offset in metres: [900, 800] is about 1204 metres out, as the 1.2公里 in that
 * address says.
 */
type Row = [name: string, sex: 0 | 1, age: number, spot: Spot, address: string, traits?: Traits]
export type PersonRow = [name: string, sex: 0 | 1, age: number, spot: Spot, address: string, report?: string]

/** Who lives where, and what each of them shows. */
const rows: Row[] = [
  ['陈桂芳', 1, 82, [40, 30], '康宁路18号501室', { chooses: true }],
  ['刘德顺', 0, 79, [-120, 80], '康宁路26号102室'],
  ['王秀兰', 1, 85, [900, 800], '安泰路220弄6号（约1.2公里外）'],
  ['赵国强', 0, 77, [2500, -1800], '平江街45号', { unconfirmed: true }],
  ['孙玉珍', 1, 88, [60, -50], '康宁路52号2楼', { tooSoon: 12 }],
  ['周福生', 0, 81, [-30, 90], '康宁路7号'],
  ['吴淑华', 1, 90, [110, 20], '康宁路33号（计划3小时）', { servicePackage: LONG_PACKAGE }],
  ['郑永安', 0, 84, [-80, -60], '康宁路41号', { chooses: true }],
  ['冯桂英', 1, 86, [150, 140], '康宁路64号'],
  ['何美珍', 1, 78, [-200, 60], '康宁路71号'],
  ['许文忠', 0, 83, [210, -130], '长乐坊12号'],
  ['曹凤英', 1, 80, [320, 90], '长乐坊30号', { benefit: 3 }],
  ['高振华', 0, 76, [-420, 310], '福康里5号', { benefit: 6 }],
  ['邓秀英', 1, 87, [560, -380], '福康里19号'],
  ['彭大海', 0, 74, [-700, -240], '明德里8号', { benefit: 5 }],
  ['叶小兰', 1, 72, [260, 480], '明德里21号'],
  ['程志远', 0, 75, [-350, -410], '明德里36号'],
  ['蒋文英', 1, 89, [640, 220], '康宁路88号', { report: '3' }],
  ['沈宝根', 0, 82, [-510, 530], '康宁路90号', { report: '4' }],
  ['杨秀珍', 1, 91, [1300, -900], '安泰路15号', { report: '8' }],
  ['朱荣生', 0, 79, [-1500, 700], '安泰路28号', { report: '10' }],
  ['秦阿大', 0, 93, [820, 1100], '安泰路41号', { report: '5' }],
  ['尤桂珍', 1, 84, [-640, 150], '安泰路56号', { report: '1' }],
]

/**
 * Keyed by the name in the rows and spread last into info, so these values win over both the
 * general ones and those of person.
 */
const particulars: Record<string, Partial<Omit<CareCustomer, 'careCustId'>>> = {
  何美珍: { isEnjoyAssistiveService: 1 },
  许文忠: { isEnjoyAssistiveService: 1 },
  曹凤英: { recommendResult: '1', refuseReason: '家中已有轮椅' },
  高振华: { recommendResult: '3' },
  邓秀英: { recommendResult: '2', phone: '62580011' },
  彭大海: { recommendResult: '4', assistiveRequestTime: at(-6, '10:20:00') },
  叶小兰: { isNewCustomer: 1, medicalPushTime: at(-2, '09:00:00') },
  程志远: { isNewCustomer: 1, medicalPushTime: at(-1, '16:00:00'), familyMemberPhone: '' },
}

/** After their visits the staff is led to the needs survey. */
const NOT_SURVEYED = ['陈桂芳', '叶小兰', '程志远']

/**
 * The position plus one is the disabilityGrade, so the order matters.
 */
export const GRADES = ['中度失能', '重度失能Ⅰ级', '重度失能Ⅱ级', '重度失能Ⅲ级']
export const DISTRICT = '上海市静安区'
const ZONE = '310106'

/** Who somebody is: what the lists and pages of every line tell. */
export function person(
  work: Caseload,
  number: number,
  [name, sex, age, spot, address, report]: PersonRow,
): Person {
  // The month runs from 1 to 9, which is why the document number can put a plain 0 before it.
  // Number 23 is born on 15 June, and the same month and day go into birthYear and the document
  // number, so that both agree with the age.
  const born = birthYear(age, 1 + (number % 9), 15)
  // Number 23 leaves 3, which gives grade 4 and the last name in GRADES.
  const grade = number % GRADES.length
  return {
    info: {
      careCustId: `${work.user.uid}${digits(number, 3)}`,
      zoneId: ZONE,
      careCustName: name,
      sex: String(sex),
      age,
      phone: `1390021${digits(number, 4)}`,
      insuredType: 1 + (number % 2),
      disabilityGrade: String(grade + 1),
      disabilityGradeName: GRADES[grade],
      documentNum: idNumber(ZONE, `${born}0${1 + (number % 9)}15`, number, !!sex),
      familyMember: `${name[0]}${number % 2 ? '建平' : '晓燕'}`,
      familyMemberPhone: `1370018${digits(number, 4)}`,
      familyDocumentNum: idNumber(ZONE, `${born + 28}0${1 + (number % 9)}08`, number, number % 2 === 0),
      address: DISTRICT + address,
      remark: '',
      medicalPushTime: at(-200 + (number % 100), '09:00:00'),
      reportType: report ?? '',
      reportTime: report ? at(-3, '15:30:00') : '',
    },
    spot,
    reports: report
      ? [{ reportType: report, filedAt: at(-3, '15:42:00'), happenedAt: at(-3, '15:30:00') }]
      : [],
  }
}

function customer(work: Caseload, number: number, [name, sex, age, spot, address, traits]: Row): Customer {
  // The report is taken out here so that it does not end up as a field of the customer when the
  // rest is spread. A trait visits of 0 also sets the benefit to 0, while a trait benefit changes
  // only the benefit: with 3, the customer still has 4 visits.
  const { report, ...rest } = traits ?? {}
  const { info, ...someone } = person(work, number, [name, sex, age, spot, address, report])
  // Undefined for most names, which the spread tolerates. A new customer gets an empty lastTime,
  // the others one that lies 35 to 74 days back.
  const more = particulars[name]
  return {
    ...someone,
    info: {
      ...info,
      archiveNumber: `CH${info.documentNum!.slice(6, 10)}${digits(number, 4)}`,
      enjoyAmount: 900 + Number(info.disabilityGrade) * 300,
      avatar: null,
      isEnjoyAssistiveService: 0,
      recommendResult: '0',
      lastTime: more?.isNewCustomer ? '' : at(-35 - (number % 40), '10:00:00'),
      ...more,
    },
    benefit: rest.visits ?? 4,
    visits: 4,
    servicePackage: NURSING_PACKAGES[number % NURSING_PACKAGES.length]!,
    chooses: false,
    ...rest,
  }
}

/**
 * Numbers start at 1 and follow the order of the rows, so inserting a row in the middle shifts the
 * ids, grades and birth dates of those after it.
 */
export function fillCustomers(work: Caseload, world: World) {
  rows.forEach((row, index) => {
    const one = customer(work, index + 1, row)
    work.customers.push(one)
    // The survey is recorded by id for all but the names listed, who are still to be surveyed.
    if (!NOT_SURVEYED.includes(row[0])) world.use(surveys).add(one.info.careCustId)
  })
}

/**
 * With 20 surnames and 11 given names the pairs repeat only after 220 customers, so names in the
 * long list are not unique.
 */
const SURNAMES = '李张王刘陈杨赵黄周吴徐孙胡朱高林何郭马罗'
const GIVEN = ['秀芳', '国华', '桂兰', '建国', '玉梅', '志明', '淑珍', '德福', '美玲', '长根', '惠芬']

/** A long list to scroll through: customers whose benefit has run out for the time being. */
export function fillLongList(work: Caseload) {
  for (let index = 0; index < 500; index++) {
    const name = SURNAMES[index % SURNAMES.length]! + GIVEN[index % GIVEN.length]!
    // Scatters the homes between -3000 and 2999 metres on both axes, the same way each time: index
    // 100 lies at [700, -2900].
    const spot: Spot = [((index * 97) % 6000) - 3000, ((index * 61) % 6000) - 3000]
    // Ten homes share a lane, so index 37 lives in lane 4 at number 8.
    const address = `新安路${Math.floor(index / 10) + 1}弄${(index % 10) + 1}号`
    const row: Row = [name, isWoman(name) ? 1 : 0, 65 + (index % 30), spot, address, { visits: 0 }]
    // Takes the numbers 100 to 599, clear of the rows above and of the project customers from 700
    // on.
    const one = customer(work, 100 + index, row)
    one.info.isEnjoyAssistiveService = 1
    work.customers.push(one)
  }
}
