import { api } from '@/api'
import { systemInfo } from '@/platform/device'
import { formatDate } from '@/utils/date'

/** Which phone it was, for the end of a trace line. */
export function phoneModel(): string {
  const { brand, model } = systemInfo()
  return `品牌:${brand},型号:${model}`
}

/**
 * Writes a line of a screen's course into the server's log: prefix, line, time and what follows it, such as the order.
 * Nobody waits for it, and a line that does not arrive is lost.
 */
export function trace(prefix: string, line: string, ...tail: string[]): void {
  const text = [`${prefix}${line}`, formatDate(new Date()), ...tail].join(',')
  api.common.postLog({ message: JSON.stringify(text) }).catch(() => {})
}
