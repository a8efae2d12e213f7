import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import type { CareOrder } from '@/records/care/careOrder'
import type { VitalSigns } from '@/records/care/vitalSigns'
import { sameCode, type Id } from '@/records/codes'

/**
 * The vital signs typed before a service and not saved yet. The phone keeps one copy, with the order that it belongs
 * to; an older copy names its customer alone.
 */
interface LifeData extends VitalSigns {
  name?: string
  careOrderId?: Id
}

type Owner = Partial<Pick<CareOrder, 'careOrderId' | 'careCustName'>>

const KEY = 'lifeData'

function copyOf(order: Owner): LifeData | undefined {
  const copy = readJson<LifeData | null>($storage.get(KEY))
  if (!copy) return undefined
  const own = copy.careOrderId
    ? sameCode(copy.careOrderId, order.careOrderId)
    : !!copy.name && copy.name === order.careCustName
  return own ? copy : undefined
}

export const keepLifeData = (vitals: VitalSigns, { careOrderId, careCustName: name }: Owner) =>
  $storage.set(KEY, JSON.stringify({ ...vitals, name, careOrderId }))

/** What was typed for this order. */
export function storedLifeData(order: Owner): VitalSigns | undefined {
  const copy = copyOf(order)
  if (!copy) return undefined
  const { temperature, pulse, breathing, highPressure, lowPressure } = copy
  return { temperature, pulse, breathing, highPressure, lowPressure }
}

/** Once it is saved, or its order moved or deleted. The copy of another order stays. */
export function forgetLifeData(order: Owner) {
  if (copyOf(order)) $storage.remove(KEY)
}
