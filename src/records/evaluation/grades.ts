import { sameCode, type Code, type Id } from '../codes'

export interface TemplateScore {
  templateId: Id
  templateName: string
  /** Missing where the questionnaire has not been filled. */
  score?: number
  isPrint?: Code
}

/** What an evaluation came to. */
export interface Grades {
  finalDisabilityGrade?: string
  preliminaryLevelScore?: number | string
  preliminaryDisabilityGrade?: string
  /** 20 is the template whose grade nothing changes. */
  templateType?: Code
  moScore?: number | string
  moGrade?: string
  /** Indexes of `CHANGE_BASES`, joined by commas. */
  changeBasis?: string
  custOrderTemplateScoreDtoList?: TemplateScore[]
}

/** What raises the grade above the one that the scores give. */
const CHANGE_BASES = [
  '处于昏迷状态者,直接评定为能力完全丧失(完全失能)',
  '确诊为痴呆(F00~F03)、精神科专科医生诊断的其他精神和行为障碍疾病(F04~F99),在原有能力级别上提高一个等级',
  '近 30 天内发生过 2次及以上照护风险事件(如跌倒、食、自杀、自伤、走失等),在原有能力级别上提高一个等级',
]

export const changeBases = ({ changeBasis }: Grades) => {
  const given = (changeBasis ?? '').split(',').map((index) => index.trim())
  return CHANGE_BASES.map((text, index) => ({ text, ticked: given.includes(String(index)) }))
}

export const hasBases = ({ templateType }: Grades) => !sameCode(templateType, 20)

const preliminaryLines = ({ preliminaryLevelScore, preliminaryDisabilityGrade }: Grades) => [
  `初步等级得分：${preliminaryLevelScore ?? ''}`,
  `初步等级：${preliminaryDisabilityGrade ?? ''}`,
]

const scoreLines = (scores: TemplateScore[] = []) =>
  scores.map(({ templateName, score }) => `${templateName}:${score ?? ''}`)

/** The lines of a project's task list: what is only printed has no place on the phone. */
export function projectLines(row: Grades): string[] {
  const { templateType, moScore, moGrade, custOrderTemplateScoreDtoList: scores = [] } = row
  const isTen = sameCode(templateType, 10)
  return [
    ...(isTen && moGrade ? [`MoCA： ${moScore ?? ''}分 ${moGrade}`] : []),
    ...(isTen ? preliminaryLines(row) : []),
    ...scoreLines(scores.filter(({ isPrint }) => !sameCode(isPrint, 1))),
  ]
}

export const allLines = (row: Grades) => [
  ...preliminaryLines(row),
  ...scoreLines(row.custOrderTemplateScoreDtoList),
]
