/*
 * Builds the filter fields that the board pages offer, each a plain object that names its label
 * and the key its choice is stored under. The grade and insured-type selects fetch their options
 * from the back end, while the stop and abnormal selects carry fixed lists. Both of these set
 * `reportType`, so a page can tell them apart only by which one it includes.
 */
import { shallowRef } from 'vue'
import { api } from '@/api'
import type { DrillField } from '@/flows/board/drill'
import { accepted } from '@/flows/accepted'
import { sameCode } from '@/records/codes'
import { ALL, optionsOf, type Option } from '@/records/options'
import type { BoardScope } from './scope'

type Field = DrillField<BoardScope>

export const period: Field = { kind: 'period', sets: 'period', label: '时间范围:', remembers: true }
export const month: Field = { kind: 'month', sets: 'month', label: '时间范围:' }

export const grade: Field = {
  kind: 'select',
  sets: 'grade',
  label: '失能等级:',
  // Gives undefined, not an empty list, when `accepted` yields no answer; an answer without data
  // still leaves ALL to pick. The name serves as value too, because queries filter by
  // `disabilityGradeName`.
  async options({ zoneIdList, storeIdList }) {
    const answer = await accepted(() =>
      api.longCareCommon.getDisabilityGradeList({ zoneIdList, storeIdList }),
    )
    return answer && [ALL, ...(answer.data ?? []).map((name) => ({ text: name, value: name }))]
  },
}

async function loadInsuredTypes(): Promise<Option[] | undefined> {
  const answer = await accepted(() => api.astCommon.listAllCustomerConditional())
  return answer && [ALL, ...optionsOf(answer.data?.insuredType, 'label', 'value')]
}

export const insuredType: Field = {
  kind: 'select',
  sets: 'insuredType',
  label: '参保类型:',
  options: loadInsuredTypes,
}

/** For pages that also name what a customer's code says. */
export function useInsuredTypes() {
  // Starts empty and is filled by `load`. It is replaced as a whole, as a shallow ref does not
  // notice changes inside the array.
  const known = shallowRef<Option[]>([])
  let coming: ReturnType<typeof loadInsuredTypes> | undefined
  /** Asks once, and again after a failure. */
  const load = () =>
    (coming ??= loadInsuredTypes().then((types) => {
      // Callers that arrive while the request runs share its promise. An undefined result clears
      // `coming`, so that the next call asks again.
      if (types) known.value = types
      else coming = undefined
      return types
    }))
  // The returned field uses `load` for its options, so opening the select and naming codes share
  // one request.
  return {
    load,
    field: { ...insuredType, options: load },
    // An empty code is ruled out before the comparison, so that it cannot match an option. Until
    // `load` has filled the list, every code is nameless.
    nameOf: (code: unknown) => known.value.find(({ value }) => code !== '' && sameCode(value, code))?.text,
  }
}

export const stopType: Field = {
  kind: 'select',
  sets: 'reportType',
  label: '停用类型:',
  options: [
    ALL,
    { text: '逝世上报', value: 5 },
    { text: '放弃上报', value: 6 },
    { text: '变更机构上报', value: 7 },
    { text: '后台手动停用', value: 99 },
    { text: '复评取消长护险', value: 11 },
  ],
}

export const abnormalType: Field = {
  kind: 'select',
  sets: 'reportType',
  label: '异常类型:',
  options: [
    ALL,
    { text: '住院', value: 3 },
    { text: '外出', value: 4 },
    { text: '暂停服务', value: 10 },
    { text: '入住非协议机构', value: 8 },
  ],
}

export const search = (placeholder: string): Field => ({ kind: 'search', sets: 'text', placeholder })
