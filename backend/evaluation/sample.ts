/*
 * Fills an empty book with made-up people in each state an evaluation can be in: unclaimed,
 * claimed by either evaluator, signed in, locked and completed. Rows are written as short tuples,
 * and one function turns each into a person and, where somebody has claimed them, an assigned
 * order. Numbers follow the order of insertion, and phone and ID numbers derive from them. Times
 * are relative to the moment the module loads.
 */
import type { Grades } from '../../src/records/evaluation/grades.ts'
import { at, birthYear, digits, timeText } from '../core.ts'
import { idNumber } from '../idNumber.ts'
import type { EvaluationOrder, Person, Tables } from './tables.ts'

/** The two evaluators among the sample accounts. */
const ME = '1013'
const COLLEAGUE = '1020'

/**
 * The position gives the template id, 6103 to 6105, and the points handed to grades follow the
 * same order.
 */
const SCORES = ['日常生活活动能力', '认知能力', '感知觉与沟通能力']

/** What an earlier evaluation came to. */
const grades = (final: string, preliminary: string, points: number[], more: Grades): Grades => ({
  finalDisabilityGrade: final,
  preliminaryDisabilityGrade: preliminary,
  preliminaryLevelScore: points.reduce((sum, score) => sum + score, 0),
  changeBasis: '',
  custOrderTemplateScoreDtoList: SCORES.map((templateName, index) => ({
    templateId: String(6103 + index),
    templateName,
    score: points[index]!,
    isPrint: 0,
  })),
  ...more,
})

/**
 * The last element mixes fields of person and order; fill decides where each one goes.
 */
type Row = [name: string, sex: 0 | 1, age: number, address: string, more?: Partial<Person & EvaluationOrder>]

const HALF_AN_HOUR = 30 * 60_000
const signedIn = {
  signInAddress: '上海市静安区康宁路32号',
  signInTime: timeText(new Date(Date.now() - HALF_AN_HOUR)),
}
/**
 * The sign-in time after the spread replaces the one from half an hour ago, so signing in comes
 * before completion on the same day.
 */
const done = (days: number) => ({
  ...signedIn,
  signInTime: at(-days, '09:05:00'),
  completeTime: at(-days, '10:20:00'),
  valuerId: ME,
})

/** People of the first project. */
const inProject: Row[] = [
  ['钱桂珍', 1, 84, '康宁路112号'],
  ['严秀兰', 1, 79, '康宁路118号', { valuerId: COLLEAGUE }],
  ['龚阿妹', 1, 88, '康宁路120号301室', { valuerId: ME }],
  ['陶永根', 0, 81, '康宁路126号（四步问卷）', { valuerId: ME, templateType: 10 }],
  ['章美华', 1, 86, '康宁路131号', { valuerId: ME, ...signedIn }],
  ['汤根宝', 0, 77, '康宁路140号', { valuerId: ME, isLocked: true }],
  [
    '俞秀珍',
    1,
    90,
    '长乐坊41号',
    {
      ...done(2),
      templateType: 10,
      grades: grades('完全失能', '中度失能', [40, 5, 6], {
        templateType: 10,
        changeBasis: '0,2',
        moScore: 12,
        moGrade: '中度认知障碍',
      }),
    },
  ],
  [
    '范大海',
    0,
    83,
    '长乐坊47号',
    { ...done(4), grades: grades('中度失能', '中度失能', [50, 8, 7], { templateType: 20 }) },
  ],
  [
    '顾水英',
    1,
    76,
    '长乐坊52号',
    {
      ...done(9),
      templateType: 10,
      grades: grades('轻度失能', '轻度失能', [62, 9, 7], { templateType: 10, moGrade: '' }),
    },
  ],
]

/** Enough to scroll through. */
const waiting =
  '朱福珍 沈国良 毛玉英 丁阿根 史凤仙 贺明德 路金娣 殷桂宝 庞秀芬 霍志祥 柯美玲 尚德才 符月娥 简文彬'
    .split(' ')
    .map((name, index): Row => [name, (index % 2 ? 0 : 1) as 0 | 1, 70 + index, `福寿路${60 + index * 4}号`])

/**
 * These get no projectId, which keeps them out of the project lists and puts them under the second
 * menu entry.
 */
const outside: Row[] = [
  ['卫长生', 0, 82, '明德里51号', { valuerId: ME, executeTime: at(-1, '14:00:00'), executeTip: '已超期1天' }],
  ['倪月芳', 1, 85, '明德里55号（四步问卷）', { valuerId: ME, templateType: 10 }],
  ['盛国民', 0, 78, '明德里60号', { valuerId: ME, ...signedIn }],
  ['童阿宝', 0, 87, '明德里66号', { valuerId: COLLEAGUE }],
  [
    '傅秀英',
    1,
    92,
    '明德里70号',
    {
      ...done(3),
      templateType: 10,
      grades: grades('完全失能', '重度失能', [25, 4, 3], { templateType: 10, changeBasis: '1' }),
    },
  ],
  [
    '裘荣根',
    0,
    80,
    '明德里74号',
    { ...done(6), grades: grades('中度失能', '中度失能', [45, 9, 8], { templateType: 20 }) },
  ],
]

/**
 * Gives the same ID number for the same arguments within a year of age. Other files use it for
 * people who are not in the book, with a number that fill does not reach.
 */
export function sampleId(number: number, sex: 0 | 1, age: number) {
  // The month runs from 1 to 9 and the day from 10 to 18, so the date exists in any year and needs
  // only the fixed 0 before the month. Number 1 gives 0211, number 9 gives 0110.
  const born = birthYear(age, 1 + (number % 9), 10 + (number % 9))
  return idNumber('310106', `${born}0${1 + (number % 9)}1${number % 9}`, number, !!sex)
}

function fill(book: Tables, rows: Row[], projectId?: string) {
  for (const [name, sex, age, address, more = {}] of rows) {
    // Must be read before addPerson makes the map grow.
    const number = book.people.size + 1
    // The template type belongs to the person and the valuer to the assignment; what remains
    // describes the order.
    const { templateType = 20, valuerId, ...state } = more
    const person = book.addPerson({
      projectId,
      name,
      sex: String(sex),
      phone: `1380036${digits(number, 4)}`,
      documentNum: sampleId(number, sex, age),
      address: `上海市静安区${address}`,
      serviceCommunityName: '康宁一村',
      templateType,
    })
    // Without a valuer no order is assigned, and any other order fields in the row are dropped.
    if (valuerId) Object.assign(book.assign(person, valuerId), state)
  }
}

export function fillBook(book: Tables) {
  // The order of these calls fixes the numbers: 1 to 23 here, 24 for the second project, 25 to 30
  // outside. Inserting a row shifts the phone and ID numbers of all who follow.
  fill(book, [...inProject, ...waiting], '6001')
  fill(book, [['路雅芬', 1, 83, '安泰路19号']], '6002')
  fill(book, outside)
}
