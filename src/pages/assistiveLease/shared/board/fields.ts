/*
 * Defines the filter fields that board pages put together, each naming in `sets` the key its
 * choice is stored under. Some carry fixed options; grade, insured type and product fetch theirs
 * when asked, and the first two draw on one shared request.
 */
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import type { DrillField } from '@/flows/board/drill'
import type { Code } from '@/records/codes'
import { optionsOf } from '@/records/options'
import type { LeasingScope } from './scope'

type Field = DrillField<LeasingScope>

export const period: Field = { kind: 'period', sets: 'period', label: '时间范围：' }

/** Fields that stand side by side share an answer. */
let coming: ReturnType<typeof ask> | undefined
/**
 * Cleared on success and failure alike, so only requests still under way are shared and a later
 * call asks again.
 */
const ask = () =>
  accepted(() => api.astCommon.listAllCustomerConditional()).finally(() => (coming = undefined))

const choices = (list: 'gradeType' | 'insuredType') => async () => {
  // If both fields ask at once, the first sends the request and the second awaits the same
  // promise; each then picks its own list.
  const answer = await (coming ??= ask())
  return answer && optionsOf(answer.data?.[list], 'label', 'value')
}

export const grade: Field = {
  kind: 'select',
  sets: 'grade',
  placeholder: '失能等级',
  clearable: true,
  options: choices('gradeType'),
}

export const insuredType: Field = {
  kind: 'select',
  sets: 'insuredType',
  placeholder: '参保类型',
  clearable: true,
  options: choices('insuredType'),
}

/** 1 buys month by month, 2 does not. */
export const customerType: Field = {
  kind: 'select',
  sets: 'customerType',
  placeholder: '客户类型',
  clearable: true,
  options: [
    { text: '持续购买类客户', value: 1 },
    { text: '非持续购买类客户', value: 2 },
  ],
}

/**
 * Stop types and abnormal types both set `reportType`, so on one page they would write to the same
 * key.
 */
const event = (placeholder: string, options: [text: string, value: Code][]): Field => ({
  kind: 'select',
  sets: 'reportType',
  placeholder,
  clearable: true,
  options: options.map(([text, value]) => ({ text, value })),
})

export const stopType = event('停用类型', [
  ['逝世', '5'],
  ['变更机构', '7'],
  ['放弃', '6'],
  ['复评取消长护险', '11'],
])

export const abnormalType = event('异常类型', [
  ['住院', '3'],
  ['外出', '4'],
  ['暂停服务', '10'],
  ['入住非协议机构', '8'],
])

/** What is bought once, or again and again. */
export const BOUGHT_ONCE = '1'
export const BOUGHT_STEADILY = '2'

/** A device category. Requests name it, so the name is what is chosen. */
export const product = (purchaseType: string): Field => ({
  kind: 'select',
  sets: 'product',
  label: '辅具商品：',
  placeholder: '辅具商品',
  aboveChart: true,
  tellsFirst: true,
  // Asks at each call, without sharing as `choices` does, because the list depends on
  // `purchaseType`. Scope is left empty, so the options are the same for every area and store
  // page.
  async options() {
    const answer = await accepted(() =>
      api.zjlDetails.getAssistiveWithAuth({
        roleKey: 'ast_zjl',
        zoneId: '',
        storeId: '',
        astType: '1',
        purchaseType,
      }),
    )
    return answer && optionsOf(answer.data, 'astName', 'astName')
  },
})

export const search = (placeholder: string): Field => ({ kind: 'search', sets: 'text', placeholder })
