import { shallowRef } from 'vue'
import { accepted } from '@/flows/accepted'
import { masked, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { LeaseDevice } from '@/records/leasing/leaseDevice'
import type { ApiResult } from '@/utils/request'
import { scanLabel, type LabelScan } from './scanLabel'

interface UnitScan extends LabelScan {
  /** Looks a unit up by its unique code. */
  find: (nuiqueCode: string) => Promise<ApiResult<LeaseDevice>>
  /** Why a unit is not taken, though it is known. */
  refusal?: (unit: LeaseDevice) => string | undefined | false
}

/**
 * Units that are listed by scanning their labels, each once, the newest first:
 *
 *   const { units, scan, remove } = useUnitScan({
 *     badText: '二维码不正确',
 *     find: api.outbound.addLease,
 *     refusal: (unit) => !sameCode(unit.warehouseId, point.value) && `该辅具在${unit.warehouseName}…`,
 *   })
 */
export function useUnitScan({ find, refusal, ...label }: UnitScan) {
  const units = shallowRef<LeaseDevice[]>([])
  /** The screen can list others, which the back end knows. */
  const scannedUnits = new WeakSet<LeaseDevice>()
  usePage().onLeave('扫码的辅具', () => units.value.some((unit) => scannedUnits.has(unit)), '扫码')

  async function scan() {
    const scanned = await scanLabel(label)
    if (!scanned) return
    const answer = await masked('加载中', () => accepted(() => find(scanned.id)))
    if (!answer) return
    const unit = answer.data
    if (!unit) return void notice(label.badText) // nobody knows this code
    const isListed = units.value.some(({ nuiqueCode }) => nuiqueCode === unit.nuiqueCode)
    const why = refusal?.(unit) || (isListed && '请勿重复添加')
    if (why) return void notice(why)
    scannedUnits.add(unit)
    units.value = [unit, ...units.value]
  }

  const remove = (unit: LeaseDevice) => (units.value = units.value.filter((one) => one !== unit))

  return { units, scan, remove }
}
