/** Surveys of CRM customers travel back whole, with the answers written into them. */
import { expect, test } from 'vitest'
import { answeredSurvey, crmQuestions, type CrmSurveyQuestion } from '@/records/questionnaire/crmSurvey'
import { faultOf, tapOption } from '@/records/questionnaire/question'

const options = [
  { answerId: 1, content: '子女', isChecked: 1, hasInputField: 1, checkedContent: '女儿' },
  { answerId: 2, content: '护工', isChecked: 0 },
]

test('a survey that was answered before is changed and goes back whole', () => {
  const survey = {
    templateId: 5,
    remark: '首访',
    questionList: [
      { questionId: 1, title: '谁照顾', answerType: '10', answerList: options },
      { questionId: 2, title: '还有谁', answerType: 20, answerList: options },
      { questionId: 3, title: '备注', answerType: '30', inputType: '10' },
    ],
  }
  const questions = crmQuestions(survey)
  const [carer, others, remark] = questions
  tapOption(carer!, carer!.options[1]!)
  tapOption(others!, others!.options[1]!)
  remark!.text = '下午在家'

  const [first, second] = options
  expect(answeredSurvey(survey, questions)).toEqual({
    ...survey,
    questionList: [
      {
        ...survey.questionList[0],
        answerList: [
          { ...first, isChecked: 0 },
          { ...second, isChecked: 1 },
        ],
      },
      { ...survey.questionList[1], answerList: [first, { ...second, isChecked: 1 }] },
      { ...survey.questionList[2], answerList: [{ content: '下午在家' }] },
    ],
  })
})

test.each<[Partial<CrmSurveyQuestion>, string, string | undefined]>([
  [{ isRequired: 1 }, '', '必填项'],
  [{}, '', undefined],
  [{ inputType: '50' }, '12800000000', '请输入正确的手机号'],
  [{ inputType: '50' }, '', undefined],
  [{ inputType: '60' }, '1101011990010100', '请输入正确的身份证号'],
  [{ inputType: '60' }, '11010119900101001x', undefined],
  [{ inputType: '40' }, 'ab c', '请输入正确的字母'],
])('%o answered by "%s": %s', (question, content, fault) => {
  const record = { questionId: 1, title: '问', answerType: '30', inputType: '20', answerList: [{ content }] }
  const [asked] = crmQuestions({ questionList: [{ ...record, ...question }] })
  expect(faultOf(asked!)).toBe(fault)
})
