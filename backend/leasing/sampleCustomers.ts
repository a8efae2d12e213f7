/*
 * Fills the book with sample customers and tells the map where they and the warehouses are. Each
 * row of `people` holds what is particular to a customer, and `customer` derives the rest from the
 * row's position, so the same list gives the same ids, grades and amounts each time. `named` then
 * finds a customer by name. Days in the rows count back from today, which keeps the sample current
 * whenever it is loaded.
 */
import { at, birthYear, digits, type World } from '../core.ts'
import { idNumber } from '../idNumber.ts'
import { places, type Spot } from '../map.ts'
import { warehouses } from './places.ts'
import type { Customer, Tables } from './tables.ts'

interface Traits {
  /** Days since the adaptation and since each configuration; none while the customer is new. */
  adapted?: number
  /**
   * Ordered from the oldest to the latest, as [92, 62, 28]; the last entry is read as the most
   * recent configuration.
   */
  configured?: number[]
  /**
   * Becomes the customer's `reportType`, which is empty when there is none.
   */
  report?: string
  /** Products that are bought once, as the first configuration brought them. */
  once?: string
}
/**
 * A row's place in the list matters too: its number, counted from 1, goes into ids, phone numbers
 * and grades. A row inserted in the middle changes those of everyone after it, so new ones belong
 * at the end.
 */
type Row = [
  name: string,
  sex: 0 | 1,
  age: number,
  spot: Spot,
  address: string,
  pushed: number,
  traits?: Traits,
]

/** Who lives where, since how many days they are customers, and what they had. */
export const people: Row[] = [
  ['董玉兰', 1, 81, [60, 40], '康宁路11号', 6],
  ['石大明', 0, 77, [-90, 70], '康宁路15号', 38],
  ['江月琴', 1, 84, [130, -40], '长乐坊3号', 20, { adapted: 8 }],
  ['骆长富', 0, 80, [220, 160], '长乐坊9号', 60, { adapted: 33 }],
  ['沈阿宝', 0, 79, [40, 30], '康宁路18号', 5],
  ['郭秀珍', 1, 86, [900, 800], '安泰路220弄6号（约1.2公里外）', 4],
  ['傅连生', 0, 83, [-60, -70], '康宁路30号', 50],
  ['闵桂英', 1, 88, [80, -90], '康宁路36号', 45],
  ['万国庆', 0, 74, [-130, 20], '康宁路42号', 9],
  ['施金凤', 1, 82, [170, 90], '康宁路50号', 7],
  ['严福根', 0, 85, [-40, 110], '福康里2号', 18, { adapted: 5 }],
  ['季淑芬', 1, 78, [210, -60], '福康里7号', 19, { adapted: 6 }],
  ['冷志强', 0, 81, [-180, -120], '福康里12号', 22, { adapted: 7 }],
  ['佟美娟', 1, 90, [100, 100], '福康里16号', 23, { adapted: 9 }],
  ['熊正华', 0, 76, [30, -30], '康宁路5号', 24, { adapted: 10 }],
  ['奚桂珍', 1, 87, [-70, 50], '康宁路9号', 220, { adapted: 210, configured: [92, 62, 28] }],
  ['滕建国', 0, 75, [250, 40], '明德里4号', 26, { adapted: 12 }],
  ['纪兰英', 1, 83, [1800, -1300], '平江街12号（约2.2公里外）', 27, { adapted: 11 }],
  ['路长根', 0, 89, [50, 70], '康宁路22号', 400, { adapted: 390, configured: [120, 40] }],
  ['虞彩凤', 1, 80, [-1100, 900], '安泰路88号（约1.4公里外）', 380, { adapted: 370, configured: [100, 38] }],
  ['花德林', 0, 84, [-100, -30], '康宁路27号', 360, { adapted: 350, configured: [95, 36] }],
  ['邬美华', 1, 79, [120, 150], '康宁路60号', 340, { adapted: 330, configured: [90, 35] }],
  ['海兰芳', 1, 85, [-220, 90], '明德里15号', 320, { adapted: 310, configured: [88, 34] }],
  ['车永年', 0, 82, [160, -150], '明德里23号', 310, { adapted: 300, configured: [85, 33] }],
  ['鲍根宝', 0, 78, [90, 180], '明德里31号', 3],
  ['娄巧云', 1, 81, [-150, 160], '明德里39号', 40, { adapted: 14 }],
  ['苗秀芝', 1, 86, [300, 210], '福寿路8号', 200, { adapted: 190, configured: [93, 63, 32] }],
  ['祝建华', 0, 73, [-310, 240], '福寿路14号', 190, { adapted: 180, configured: [64, 12] }],
  ['宗桂香', 1, 91, [420, -210], '福寿路20号', 180, { adapted: 170, configured: [61, 28] }],
  ['费大勇', 0, 77, [-450, -260], '福寿路26号', 170, { adapted: 160, configured: [97, 66] }],
  ['柏玉珍', 1, 83, [510, 330], '福寿路32号', 150, { adapted: 140, configured: [29], report: '3' }],
  ['项志安', 0, 80, [-560, 300], '福寿路38号', 140, { adapted: 130, configured: [27], report: '4' }],
  ['芮凤仙', 1, 88, [620, -350], '福寿路44号', 130, { adapted: 120, configured: [30], report: '10' }],
  ['戚宝生', 0, 92, [-680, -390], '福寿路50号', 120, { adapted: 110, report: '5' }],
  [
    '尹桂兰',
    1,
    84,
    [700, 410],
    '福寿路56号',
    420,
    { adapted: 410, configured: [400, 31], once: '10311 10411' },
  ],
  [
    '卜德明',
    0,
    81,
    [-720, 430],
    '福寿路62号',
    130,
    { adapted: 120, configured: [110, 26], once: '10321 10511' },
  ],
  ['应阿娣', 1, 87, [760, -450], '福寿路68号', 210, { adapted: 200, configured: [75, 45], report: '3' }],
  ['郝永福', 0, 79, [-780, -470], '福寿路74号', 230, { adapted: 220, configured: [80, 48], report: '4' }],
  ['邹伯年', 0, 84, [-170, 130], '康宁路70号', 41],
  ['汤巧英', 1, 79, [190, -110], '康宁路76号', 36],
  ['谭月仙', 1, 82, [240, 120], '明德里45号', 70, { adapted: 64, configured: [33, 0] }],
  ['桑明远', 0, 79, [4200, -3600], '金沙路6号（附近没有配送点）', 21, { adapted: 9 }],
]

/**
 * The order carries meaning: the index also decides the grade's number and the yearly base of
 * `astEnjoyAmount`.
 */
export const GRADES = ['中度失能', '重度失能Ⅰ级', '重度失能Ⅱ级', '重度失能Ⅲ级']
const ZONE = '310106'
function customer(number: number, [custName, sex, age, spot, address, pushed, traits]: Row): Customer {
  // Cycles through the four grades: number 5 gives index 1, so the second name, `disabilityGrade`
  // '2' and an amount of 4500.
  const grade = number % GRADES.length
  // The month runs from 1 to 9, which lets the document numbers below write it after a fixed 0:
  // number 10 is born in month 2, written 02. Month and day here must agree with the ones in
  // `documentNum`.
  const born = birthYear(age, 1 + (number % 9), 21)
  const astEnjoyAmount = 3000 + grade * 1500
  const configured = traits?.configured ?? []
  // Days since the last contact. `??` matters, because a configuration made today is 0 and must
  // not fall back to the adaptation. It stays undefined for new customers, who get no follow-up.
  const met = configured.at(-1) ?? traits?.adapted
  // Each configuration takes 620 off the amount: number 16 has grade index 0 and three of them, so
  // 3000 - 1860 leaves 1140. The parity of the number picks both the family member's given name
  // and the flag for their document number, so the two change together. A past follow-up lies at
  // most 12 days back, and the next one 0 to 5 days ahead.
  return {
    info: {
      custId: `5${digits(number, 4)}`,
      custName,
      sex: String(sex),
      age,
      phone: `1380024${digits(number, 4)}`,
      familyMember: `${custName[0]}${number % 2 ? '立新' : '雅琴'}`,
      familyMemberPhone: `1360025${digits(number, 4)}`,
      familyDocumentNum: idNumber(ZONE, `${born + 27}0${1 + (number % 9)}11`, number, number % 2 === 0),
      documentNum: idNumber(ZONE, `${born}0${1 + (number % 9)}21`, number, !!sex),
      archiveNumber: `FJ${born}${digits(number, 4)}`,
      address: `上海市静安区${address}`,
      zoneId: ZONE,
      disabilityGradeName: GRADES[grade]!,
      disabilityGrade: String(grade + 1),
      insuredType: String(1 + (number % 2)),
      astEnjoyAmount,
      surplusAmount: astEnjoyAmount - configured.length * 620,
      remark: number % 4 ? '' : '下午在家，请先打电话',
      avatar: '',
      aptamerUserId: '1005',
      medicalInsurancePicture: `5${digits(number, 4)}9`,
    },
    spot,
    intention: String(number % 7),
    reportType: traits?.report ?? '',
    medicalPushTime: at(-pushed, '09:00:00'),
    followUps:
      met === undefined
        ? []
        : [
            {
              followUpId: `9${digits(number, 4)}`,
              followUpTime: at(-Math.min(met, 12), '15:00:00'),
              followUpMark: configured.length ? '用量正常，子女满意' : '已说明适配建议，子女同意配置',
              nextFollowUpTime: at(number % 6, '10:00:00'),
              nextFollowUpMark: configured.length ? '询问剩余用量' : '确认配置时间',
            },
          ],
  }
}

export function fillCustomers(book: Tables, world: World) {
  const known = world.use(places)
  people.forEach((row, index) => {
    const one = customer(index + 1, row)
    book.customers.push(one)
    // Settled under the full address with its city prefix, as the customer record has it, and not
    // under the short one in the row.
    known.settle(one.info.address, one.spot)
  })
  for (const { address, spot } of warehouses) known.settle(address, spot)
}

/**
 * The name has to be in the book: the result is not checked, so a misspelt one shows up as an
 * error where the customer is first used. With equal names the earlier customer is found.
 */
export const named = (book: Tables, name: string) =>
  book.customers.find(({ info }) => info.custName === name)!
