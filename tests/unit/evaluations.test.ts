/** What the screens of the evaluations read out of the back end's records. */
import { expect, test } from 'vitest'
import { personFault, type PersonForm } from '@/records/evaluation/customer'
import { allLines, changeBases, hasBases, projectLines, type Grades } from '@/records/evaluation/grades'
import { BASICS, isClassA, isSignedIn } from '@/records/evaluation/grid'
import { maskedPhone, maskWholeId } from '@/pages/evaluate/shared/personFacts'

const scores = [
  { templateId: 1, templateName: '认知能力', score: 4 },
  { templateId: 2, templateName: '沟通能力', score: 6, isPrint: 1 },
]
const grades: Grades = {
  preliminaryLevelScore: 45,
  preliminaryDisabilityGrade: '中度失能',
  moScore: 12,
  moGrade: '中度认知障碍',
  custOrderTemplateScoreDtoList: scores,
}
const preliminary = ['初步等级得分：45', '初步等级：中度失能']

test.each([
  [10, ['MoCA： 12分 中度认知障碍', ...preliminary, '认知能力:4'], true],
  ['20', ['认知能力:4'], false],
  [30, ['认知能力:4'], true],
])('a project shows of a grade by template %s what belongs to it', (templateType, lines, bases) => {
  expect(projectLines({ ...grades, templateType })).toEqual(lines)
  expect(hasBases({ templateType })).toBe(bases)
  expect(allLines(grades)).toEqual([...preliminary, '认知能力:4', '沟通能力:6'])
})

test('the grounds for another grade are ticked by their indexes; others are ignored', () => {
  const ticked = (changeBasis?: string) => changeBases({ changeBasis }).map((basis) => basis.ticked)
  expect(ticked('0,2')).toEqual([true, false, true])
  expect(ticked('1,7')).toEqual([false, true, false])
  expect([ticked(''), ticked()]).toEqual([Array(3).fill(false), Array(3).fill(false)])
})

test('only the number 20 leads to the general form, and an empty address counts as signed in', () => {
  const classA = [20, '20', 10, undefined].map((parentTemplateType) =>
    isClassA({ templateName: BASICS, parentTemplateType }),
  )
  expect(classA).toEqual([false, true, true, true])
  const grid = { workOrderId: 1, custName: '' }
  expect([isSignedIn({ ...grid, signInAddress: '' }), isSignedIn(grid)]).toEqual([true, false])
})

test('a new person is complete before anything is sent', () => {
  const form = {
    ...{ zoneId: '310106', street: '310106001', name: '蓝玉芬', phone: '13800360099', sex: '1' },
    ...{ documentNum: '31010619450817884A', address: '福康里28号' },
  } as PersonForm
  expect(personFault(form)).toBeUndefined()
  const faults = (['zoneId', 'street', 'name', 'sex', 'address'] as const).map((field) =>
    personFault({ ...form, [field]: '' }),
  )
  expect(faults).toEqual(['请选择所属区域', '请选择街道/镇', '请输入姓名', '请选择性别', '请输入地址'])
  expect(personFault({ ...form, address: '康'.repeat(51) })).toBe('地址最多50个字')
  for (const phone of ['1380036009', '1380036009a'])
    expect(personFault({ ...form, phone })).toBe('电话有误，请检查数据后提交')
  for (const documentNum of ['3101061945081788', '31010619450817884-'])
    expect(personFault({ ...form, documentNum })).toBe('身份证号有误，请检查数据后提交')
})

test('numbers are hidden, an old ID number shows whole once it is done', () => {
  expect(maskedPhone('13800360001')).toBe('138****0001')
  expect(maskWholeId('310106194508178848')).toBe('310106********8848')
  expect(maskWholeId('310106450817884')).toBe('310106450817884')
})
