/** Evaluations from the template to the rows that leave, and back. */
import { expect, test } from 'vitest'
import { hasArrived, takeOverIds } from '@/records/questionnaire/arrivedAnswers'
import { answerMalnutrition } from '@/records/questionnaire/bodyMass'
import { boundFault, leftOpen, missingAnswers } from '@/records/questionnaire/evaluationChecks'
import { evaluationAnswers } from '@/records/questionnaire/evaluationRows'
import { pick, tapOption } from '@/records/questionnaire/question'
import { restoreAnswers } from '@/records/questionnaire/savedAnswers'
import {
  evaluationGroups,
  newCard,
  type EvaluationForm,
  type QuestionGroup,
} from '@/records/questionnaire/valuationQuestions'
import type { ValuationTemplate } from '@/records/questionnaire/valuationTemplate'
import { cards, choosable, templateOf } from './sample'

const PROJECT: EvaluationForm = { picks: true, steps: false, clears: 'always' }
const OTHER: EvaluationForm = { picks: false, steps: false, clears: 'never' }
const CLASS_A: EvaluationForm = { picks: false, steps: true, clears: 'later' }
const owner = { workOrderId: '501', groupId: null, custId: '77' }

const questionOf = (groups: QuestionGroup[], title: string) =>
  groups.flatMap((group) => group.questions).find((question) => question.title === title)!

function tap(groups: QuestionGroup[], title: string, ...labels: string[]) {
  const question = questionOf(groups, title)
  for (const label of labels)
    tapOption(
      question,
      question.options.find((option) => option.label === label)!,
    )
}

const scored = [
  { id: 14, answerContent: '甲', score: 1 },
  { id: 15, answerContent: '乙', score: 2 },
]

test('answers leave with every field that the back end wants', () => {
  const template = templateOf(
    {
      questionDetailList: [
        { id: 1, title: '备注' },
        { id: 2, title: '跌倒', answerList: [{ id: 12, answerContent: '偶尔', score: 2 }] },
        { id: 3, title: '服药', answerType: '7-2', answerList: scored },
        { id: 4, title: '吸烟', answerList: [{ id: 12, answerContent: '从不', score: 0, type: '1' }] },
      ],
    },
    { ...choosable, questionDetailList: [{ id: 5, title: '其他', isChoose: '1' }] },
  )
  const groups = evaluationGroups(template, PROJECT)
  restoreAnswers(groups, {
    templateVo: template,
    singleVoList: [
      {
        id: 71,
        questionDetailId: '2',
        answerValue: '{"radioId":"12","inputValue":""}',
        answerValueTitle: '偶尔',
      },
    ],
  })
  tap(groups, '服药', '乙', '甲')
  tap(groups, '吸烟', '从不')
  questionOf(groups, '吸烟').options[0]!.text = '已戒'
  pick(questionOf(groups, '其他'), true)

  const place = (questionDetailId: number, questionInfoId = 1) => ({
    templateId: 9,
    questionInfoId,
    questionDetailId,
    ...owner,
  })
  const sent = JSON.parse(JSON.stringify(evaluationAnswers(groups, PROJECT, owner)))
  expect(sent.custResult).toEqual([
    { ...place(1), id: null, answerId: '', answerValue: null, answerScore: '', answerValueTitle: null },
    {
      ...place(2),
      id: 71,
      answerId: 12,
      answerValue: '{"radioId":12,"inputValue":""}',
      answerScore: 2,
      answerValueTitle: '偶尔',
    },
    {
      ...place(4),
      id: null,
      answerId: 12,
      answerValue: '{"radioId":12,"inputValue":"已戒"}',
      answerScore: 0,
      answerValueTitle: '从不',
    },
    {
      ...place(3),
      id: null,
      answerId: '15,14',
      answerValue: '15,14',
      answerScore: 3,
      answerValueTitle: '乙,甲',
    },
    { ...place(5, 2), id: null, answerId: '-1', answerValue: '-1', answerScore: '' },
  ])
})

const medicines = templateOf({
  ...cards,
  questionDetailList: [
    { id: 1, title: '药名' },
    { id: 2, title: '剂量', isRequired: 1 },
  ],
})
const row = (id: number, questionDetailId: number, answerValueTitle: string, cardGroupId: string) => ({
  id,
  questionInfoId: 1,
  questionDetailId,
  answerValue: answerValueTitle,
  answerValueTitle,
  cardGroupId,
})
const stored = (...rows: ReturnType<typeof row>[][]) => ({
  templateVo: medicines,
  multipleVoList: [{ questionInfoId: 1, cardGroupVoList: rows.map((resultVoList) => ({ resultVoList })) }],
})

test('a card keeps its own answers where a row of another one is missing', () => {
  const groups = evaluationGroups(medicines, PROJECT)
  restoreAnswers(
    groups,
    stored([row(31, 2, '一片', 'a')], [row(41, 1, '钙片', 'b'), row(42, 2, '两片', 'b')]),
  )
  const shown = groups[0]!.cards.map(({ cardGroupId, questions }) => [
    cardGroupId,
    ...questions.map(({ savedId, text }) => [savedId, text]),
  ])
  expect(shown).toEqual([
    ['a', [undefined, undefined], [31, '一片']],
    ['b', [41, '钙片'], [42, '两片']],
  ])
})

test('where nothing was answered, an empty store does not tell that it has arrived', () => {
  const template = templateOf({ questionDetailList: [{ id: 1, title: '进食', answerList: scored }] })
  const answers = evaluationAnswers(evaluationGroups(template, OTHER), OTHER, owner)
  expect(hasArrived(answers, { templateVo: template })).toBeUndefined()
})

test('stored answers are known beside an older row, and without one for what was left empty', () => {
  const template = templateOf({
    questionDetailList: [
      { id: 1, title: '备注' },
      { id: 2, title: '其他' },
    ],
  })
  const groups = evaluationGroups(template, OTHER)
  questionOf(groups, '备注').text = '独居'
  const singleVoList = ['丧偶', '独居'].map((answerValue) => ({ questionDetailId: 1, answerValue }))
  const stored = { templateVo: template, singleVoList }
  expect(hasArrived(evaluationAnswers(groups, OTHER, owner), stored)).toBe(true)
})

test('answers that arrived unheard are known again; later changes replace them instead of standing beside them', () => {
  const groups = evaluationGroups(medicines, PROJECT)
  groups[0]!.cards.push(newCard(groups[0]!))
  const [name, dose] = groups[0]!.cards[0]!.questions
  Object.assign(name!, { text: '钙片' })
  Object.assign(dose!, { text: '两片' })
  const arrived = stored([row(42, 2, '两片', 'b'), row(41, 1, '钙片', 'b')])
  expect(hasArrived(evaluationAnswers(groups, PROJECT, owner), arrived)).toBe(true)

  dose!.text = '三片'
  expect(hasArrived(evaluationAnswers(groups, PROJECT, owner), arrived)).toBe(false)
  takeOverIds(groups, arrived)
  expect(groups[0]!.cards[0]).toMatchObject({
    cardGroupId: 'b',
    questions: [{ savedId: 41 }, { savedId: 42, text: '三片' }],
  })
})

const required = { isRequired: 1 }
const noticeOf = (template: ValuationTemplate, form: EvaluationForm, answer = (_: QuestionGroup[]) => {}) => {
  const groups = evaluationGroups(template, form)
  answer(groups)
  return (boundFault(groups) ?? missingAnswers(groups, form))?.text
}

test.each([
  [
    'inputs together, before any choice',
    PROJECT,
    templateOf({
      questionDetailList: [
        { id: 1, title: '姓名', ...required },
        { id: 2, title: '进食', ...required, answerList: scored },
        { id: 3, title: '电话', ...required },
      ],
    }),
    '姓名,电话还未填写',
  ],
  [
    'single choices of all groups, also those left out',
    PROJECT,
    templateOf(
      { questionDetailList: [{ id: 2, title: '进食', ...required, answerList: scored }] },
      {
        ...choosable,
        questionDetailList: [{ id: 3, title: '洗澡', ...required, isChoose: 1, answerList: scored }],
      },
    ),
    '单选框：进食,洗澡还未选择',
  ],
  [
    'no choice outside the project',
    OTHER,
    templateOf({ questionDetailList: [{ id: 2, title: '进食', ...required, answerList: scored }] }),
    undefined,
  ],
  [
    'nothing that cannot be answered',
    CLASS_A,
    templateOf(
      { questionDetailList: [{ id: 1, title: '编号', ...required, onlyShow: true, questionType: '1' }] },
      { questionDetailList: [{ id: 2, title: '不在任何步骤', ...required }] },
    ),
    undefined,
  ],
  [
    'nobody is 251 cm high',
    CLASS_A,
    templateOf({ questionDetailList: [{ id: 1, title: '身高' }] }),
    '身高需在40-250之间',
  ],
] as const)('what is missing: %s', (_, form, template, notice) => {
  const answer = (groups: QuestionGroup[]) =>
    groups.flatMap(({ questions }) => questions).forEach((one) => one.title === '身高' && (one.text = '251'))
  expect(noticeOf(template, form, answer)).toBe(notice)
})

test('starred choices that may stay open are counted before they are sent', () => {
  const template = templateOf({
    questionDetailList: [
      { id: 1, title: '进食', ...required, questionType: '1', answerList: scored },
      { id: 2, title: '洗澡', ...required, questionType: '2', answerList: scored },
      { id: 3, title: '爱好', questionType: '2', answerList: scored },
    ],
  })
  for (const form of [OTHER, CLASS_A]) {
    const groups = evaluationGroups(template, form)
    tap(groups, '进食', '甲')
    expect(leftOpen(groups, form)?.text).toBe('还有1道带*的题没有回答')
    tap(groups, '洗澡', '乙')
    expect(leftOpen(groups, form)).toBeUndefined()
  }
})

test('an option that asks for a text, and a card without its dose, are told by name', () => {
  const smoking = { id: 4, title: '吸烟', answerList: [{ id: 1, answerContent: '是', type: 1 }] }
  expect(
    noticeOf(templateOf({ questionDetailList: [smoking] }), OTHER, (groups) => tap(groups, '吸烟', '是')),
  ).toBe('吸烟的输入框还未填写')
  expect(noticeOf(medicines, OTHER, ([group]) => group!.cards.push(newCard(group!)))).toBe('用药还未填写')
})

test.each([
  ['150', '41.62', '无'],
  ['150', '41.61', '有'],
  ['150', '', undefined],
  ['高', '40', undefined],
])('%s cm and %s kg: malnutrition %s', (height, weight, answer) => {
  const options = ['有', '无'].map((answerContent, id) => ({ id, answerContent }))
  const groups = evaluationGroups(
    templateOf({
      questionDetailList: [
        { id: 1, title: '身高' },
        { id: 2, title: '体重' },
        { id: 3, title: '营养不良：体质指数（BMI）低于正常值', answerList: options },
      ],
    }),
    CLASS_A,
  )
  const [tall, heavy, malnutrition] = groups[0]!.questions
  tall!.text = height // as it was saved
  heavy!.text = weight
  answerMalnutrition(groups, heavy!)
  expect(malnutrition!.chosen.map((id) => options[Number(id)]!.answerContent)[0]).toBe(answer)
})

test('a template shows what it has, whatever the back end leaves out', () => {
  const [titleless] = templateOf({ questionDetailList: [{ id: 1, title: '' }] }).questionInfoList
  const { title: _, ...detail } = titleless!.questionDetailList[0]!
  const questionInfoList = [
    { id: 8, type: 1 },
    { ...titleless, questionDetailList: [detail] },
  ]
  const template = { id: 9, templateName: '评估', questionInfoList } as ValuationTemplate
  expect(evaluationGroups(template, CLASS_A).map(({ questions }) => questions.length)).toEqual([0, 1])
})
