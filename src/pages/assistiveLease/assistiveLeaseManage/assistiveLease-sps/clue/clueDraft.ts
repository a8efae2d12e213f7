import { ref } from 'vue'
import { usePage } from '@/platform/pages'
import { CLUE_CHOICES, type ClueChoice, type CustomerClue } from '@/records/customerClue'

type TextField =
  | 'custName'
  | 'phone'
  | 'age'
  | 'birthdate'
  | 'liveAddress'
  | 'registAddress'
  | 'community'
  | 'documentNum'
  | 'workUnit'
  | 'hobby'
  | 'mark'
export type ClueField = TextField | ClueChoice

/** What is asked about a person, in order. */
export const CLUE_FIELDS: [field: ClueField, label: string, most?: number][] = [
  ['custName', '姓名'],
  ['sex', '性别'],
  ['phone', '联系电话', 11],
  ['age', '年龄'],
  ['birthdate', '出生日期'],
  ['liveAddress', '居住地址'],
  ['registAddress', '户籍地址'],
  ['community', '所在小区'],
  ['documentNum', '身份证号', 18],
  ['children', '子女情况'],
  ['income', '经济收入'],
  ['incomeSource', '经济来源'],
  ['retireProfession', '退休工种'],
  ['workUnit', '工作单位'],
  ['payWay', '医疗费用支付方式'],
  ['liveEnvironment', '居住环境'],
  ['hobby', '兴趣爱好'],
  ['mark', '备注', 30],
]

export const isChoice = (field: ClueField): field is ClueChoice => field in CLUE_CHOICES

/** A clue as its form holds it: texts, codes and a day, empty where nothing is known. */
export type ClueDraft = Record<ClueField, string>

export function draftOf(clue: Partial<CustomerClue> = {}): ClueDraft {
  const texts = CLUE_FIELDS.map(([field]) => [field, String(clue[field] ?? '')])
  const draft: ClueDraft = Object.fromEntries(texts)
  return { ...draft, birthdate: draft.birthdate.slice(0, 10) }
}

/** What the back end takes: empty texts travel, choices that were not made do not. */
export function clueOf(draft: ClueDraft) {
  const fields = CLUE_FIELDS.map(([field]) => [field, draft[field] || (isChoice(field) ? undefined : '')])
  const birthdate = draft.birthdate && `${draft.birthdate} 00:00:00`
  return { ...(Object.fromEntries(fields) as ClueDraft), birthdate }
}

/** What is typed of a clue. Whoever leaves it before it has been saved is asked first. */
export function useClueDraft() {
  const draft = ref(draftOf())
  let saved = draftOf()
  /** Nothing of this is lost: it is loaded, saved, or empty. */
  function settle(clue = draft.value) {
    draft.value = clue
    saved = { ...clue }
  }
  usePage().onLeave('填写的内容', () => CLUE_FIELDS.some(([field]) => draft.value[field] !== saved[field]))
  return { draft, settle }
}
