import { sameCode, type Code } from '@/records/codes'

/** The QR label of a leased unit: JSON text. */
export interface DeviceLabel {
  /** The unit's unique code (`nuiqueCode`). */
  id: string
  type?: Code
}

/**
 * Reads a scanned text. Anything but an object with an id is no label: other codes hold numbers, addresses or `null`,
 * which are JSON too. Some labels were printed with escaped quotes; `unescape` reads those as well.
 */
export function readDeviceLabel(text: string, { unescape = false } = {}): DeviceLabel | undefined {
  try {
    const label: unknown = JSON.parse(unescape ? text.replaceAll('\\', '') : text)
    if (typeof label !== 'object' || !label || !('id' in label) || !label.id) return undefined
    return { ...label, id: String(label.id) }
  } catch {
    return undefined
  }
}

/** Labels of units alone: disinfection takes no other kind. */
export const isUnitLabel = ({ id, type }: DeviceLabel) => id.length === 19 && sameCode(type, 1)
