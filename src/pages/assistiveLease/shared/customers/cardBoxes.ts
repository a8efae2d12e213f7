import { recommended, type AssistiveCustomerRow, type NamedDevice } from '@/records/leasing/customerRow'
import type { CustomerList } from './customerList'

/** What a tap on a box names in full. */
export interface DeviceNames {
  title: string
  devices: NamedDevice[]
  /** Marks those that the customer was not adapted for. */
  marks?: boolean
}

/** Devices or return visits on a customer's card. */
export interface CardBox {
  heading: string
  /** Names stand side by side, as far as there is room. */
  names?: boolean
  lines: { text: string; marked?: boolean }[]
  opens?: DeviceNames
}

/** So many devices are named; that there are more is told by dots. */
const NAMED = 4

export const isMarked = ({ marks }: DeviceNames, { existsAdapt }: NamedDevice) =>
  Boolean(marks) && existsAdapt === false

const textLines = (texts: string[]) => (texts.length ? texts : ['暂无数据']).map((text) => ({ text }))

function deviceBox(opens: DeviceNames, named = NAMED): CardBox {
  const { title, devices } = opens
  const lines = devices
    .slice(0, named)
    .map((device) => ({ text: device.astName, marked: isMarked(opens, device) }))
  if (devices.length > NAMED) lines.push({ text: '......', marked: false })
  return { heading: title, names: true, lines: devices.length ? lines : textLines([]), opens }
}

function visitBox(row: AssistiveCustomerRow, days?: boolean): CardBox {
  const timeOf = (time?: string | null) => (days ? time?.split(' ')[0] : time) ?? ''
  const next = [`${timeOf(row.nextFollowUpTime)}回访`, row.nextFollowUpMark ?? '暂无数据']
  const lines = [
    timeOf(row.followUpTime),
    row.followUpMark ?? '暂无数据',
    ...(row.nextFollowUpTime ? next : []),
  ]
  return { heading: '回访备注', lines: textLines(lines.filter(Boolean)) }
}

/** What a list's card tells below the customer's particulars. */
export function cardBoxes(
  row: AssistiveCustomerRow,
  { lastMonth, wholeOffer, visitDays }: CustomerList,
): CardBox[] {
  const last: DeviceNames = { title: '上次配置辅具情况', devices: row.astInfo ?? [] }
  if (lastMonth) {
    const lines = (row.lastMonthConfiguredAssistiveList ?? []).map(({ astName, model, spec, num }) =>
      [astName, model, spec, num && `×${num}`].filter(Boolean).join(' '),
    )
    return [{ heading: '上月配置辅具情况', lines: textLines(lines), opens: last }]
  }
  const offer = { title: '该用户还可享受', devices: recommended(row), marks: true }
  const stopped = row.interruptedPurchaseAssistiveList
  return [
    deviceBox(offer, wholeOffer ? Infinity : NAMED),
    last.devices.length ? deviceBox(last) : visitBox(row, visitDays),
    ...(stopped ? [deviceBox({ title: '购买中断产品', devices: stopped }, Infinity)] : []),
  ]
}
