import { notice } from '@/platform/feedback'
import { scanCode } from '@/platform/scanner'
import { readDeviceLabel, type DeviceLabel } from '@/records/leasing/deviceLabel'

export interface LabelScan {
  /** What a code is told that is no label of a unit. */
  badText: string
  /** What a cancelled scan is told; nothing by itself. */
  cancelText?: string
  /** Looks for QR codes alone. */
  onlyQr?: boolean
  /** Also reads labels that were printed with escaped quotes. */
  unescape?: boolean
  /** Labels that are taken; all of them by themselves. */
  takes?: (label: DeviceLabel) => boolean
}

/** Scans the label of a leased unit; undefined when there is none, and the user knows why. */
export async function scanLabel({ badText, cancelText, onlyQr, unescape, takes }: LabelScan) {
  const scanned = await scanCode({ onlyQr }).catch(() => undefined)
  if (!scanned) return void notice(cancelText)
  const label = readDeviceLabel(scanned.result, { unescape })
  if (label && (takes?.(label) ?? true)) return label
  void notice(badText)
}
