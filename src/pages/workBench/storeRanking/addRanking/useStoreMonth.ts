import { computed, reactive, ref, watch, type Ref } from 'vue'
import { api } from '@/api'
import { asOfNow } from '@/flows/asOfNow'
import { accepted } from '@/flows/accepted'
import { latestOnly } from '@/flows/latestOnly'
import { sameCode, type Id } from '@/records/codes'
import { OWN_ROW, type SysDeptExt } from '@/records/ranking/sysDeptExt'
import { printOf } from '@/utils/fingerprint'

const isSome = (figure: SysDeptExt['careCustomerNum']) => Boolean(Number(figure))
export const isOwn = ({ type }: SysDeptExt) => String(type) === OWN_ROW

const ENTERED = [
  'companyId',
  'careCustomerNum',
  'careAmount',
  'bizCustomerNum',
  'bizAmount',
  'remark',
] as const
/** What the staff have entered: it can come back in another order, with numbers for texts and 0 for nothing. */
const enteredIn = (list: SysDeptExt[]) =>
  list
    .filter((row) => !isOwn(row))
    .map((row) => ENTERED.map((name) => printOf(sameCode(row[name], 0) ? '' : row[name])).join())
    .sort()
    .join(';')

/** The figures of a store and its competitors in a month, which load anew with each choice of either. */
export function useStoreMonth(first: { deptId: Id | ''; month: string }, agrees: () => Promise<boolean>) {
  const deptId = ref<Id | ''>(first.deptId)
  const month = ref(first.month)
  const rows = ref<SysDeptExt[]>([])
  /** What shows is that of the chosen store and month: only then may it be sent. */
  const isLoaded = ref(false)
  const failed = ref(false)
  /** The lines in which the store has customers: its competitors are asked for the same. */
  const has = reactive({ care: false, devices: false })
  watch(rows, (list) => {
    const own = list.find(isOwn)
    if (own) Object.assign(has, { care: isSome(own.careCustomerNum), devices: isSome(own.bizCustomerNum) })
  })
  let before = ''
  /** What was loaded, and what has been sent from here since. */
  let known: string[] = []
  /** Something has been entered since. */
  const isChanged = () => isLoaded.value && JSON.stringify(rows.value) !== before
  const chosen = () => ({ deptId: deptId.value, time: `${month.value}-01` })

  const ask = latestOnly(async () => ({ answer: await accepted(() => api.rank.getRankDeptData(chosen())) }))

  async function load() {
    rows.value = []
    isLoaded.value = failed.value = false
    if (!deptId.value || !month.value) return
    const came = await ask()
    if (!came) return // another choice has been made
    failed.value = !came.answer
    if (!came.answer) return
    rows.value = came.answer.data ?? []
    before = JSON.stringify(rows.value)
    known = [enteredIn(rows.value)]
    isLoaded.value = true
  }
  watch([deptId, month], load, { immediate: true })

  /** A submission takes the place of all that is stored: whether somebody else has entered anything since. */
  async function isOvertaken(): Promise<boolean> {
    known.push(enteredIn(rows.value))
    const now = await asOfNow(() => api.rank.getRankDeptData(chosen()))
    return Boolean(now) && !known.includes(enteredIn(now!))
  }

  /** Another choice takes what has been entered with it. */
  const chosenOne = <Choice>(choice: Ref<Choice>) =>
    computed({
      get: () => choice.value,
      async set(value) {
        if (value !== choice.value && isChanged() && !(await agrees())) return
        choice.value = value
      },
    })

  return {
    deptId: chosenOne(deptId),
    month: chosenOne(month),
    rows,
    isLoaded,
    isChanged,
    failed,
    load,
    isOvertaken,
    chosen,
    has,
  }
}
