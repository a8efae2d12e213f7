import { shallowRef } from 'vue'
import { api } from '@/api'
import { accepted } from '@/flows/accepted'
import { scanLabel } from '@/flows/leasing/scanLabel'
import { masked, notice } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { Id } from '@/records/codes'
import type { LeaseDevice, LeasedDevice } from '@/records/leasing/leaseDevice'

/** The units that are taken back, in the order in which their labels were scanned. */
export function useRecycledUnits(leased: () => LeasedDevice[], isRecorded: () => boolean) {
  const units = shallowRef<LeaseDevice[]>([])
  /** Their leases as they were then: the customer's list may load anew before the submission. */
  const lines: LeasedDevice[] = []
  usePage().onLeave('扫码的辅具', () => units.value.length && !isRecorded(), '扫码')

  async function scan() {
    const label = await scanLabel({
      badText: '二维码不正确',
      cancelText: '扫码失败',
      onlyQr: true,
      unescape: true,
    })
    if (!label) return
    const line = leased().find(({ nuiqueCode }) => nuiqueCode === label.id)
    if (!line) return void notice('扫描二维码不是该客户租赁的辅具，请确认信息')
    const ask = () => api.recExecution.getAstDetail(label.id)
    const unit = (await masked('加载中', () => accepted(ask)))?.data
    if (!unit) return
    if (units.value.some(({ nuiqueCode }) => nuiqueCode === unit.nuiqueCode)) return void notice('重复扫码')
    units.value = [...units.value, unit]
    lines.push(line)
  }

  /** The lines of a submission, as JSON text: the customer's leases of these units. */
  const param = (workOrderId: Id, custId: Id) =>
    JSON.stringify(
      lines.map(({ astSubId, astType, endDate, alloInfoId, startDate, astProductId }) => ({
        astSubId,
        astType,
        endDate,
        workOrderId,
        custId,
        alloInfoId,
        startDate,
        num: '1',
        astProductId,
      })),
    )

  return { units, scan, param }
}
