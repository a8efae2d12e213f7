import { sameCode, type Code, type Id } from '@/records/codes'
import type { CareCustomer } from './careCustomer'

/** What a project grants a customer, and what has been served of it. The project measures one of the three. */
export interface Benefit {
  /** 1 amount in yuan, 2 visits, 3 hours */
  servedType?: Code
  enjoyAmount?: number
  useAmount?: number
  minEnjoyCount?: number
  maxEnjoyCount?: number
  useCount?: number
  minEnjoyTime?: number
  maxEnjoyTime?: number
  useTime?: number
}

/** A customer in the lists of a care project. */
export interface ProjectCustomerRow extends CareCustomer, Benefit {
  projectId?: Id
  /** The booked order's state, with `customerStatus` 2. */
  careOrderStatus?: Code
}

/** A project's customer with their insurance and the services chosen for them. */
export interface ProjectCustomer extends ProjectCustomerRow {
  /** The share of the cost that the insurance pays, in percent. */
  medicalProportion?: number
  /** Set when nursing, or training, is chosen; then with the items' names. */
  careService?: unknown
  nursingServiceItemList?: string[]
  trainerService?: unknown
  trainServiceItemList?: string[]
  /** The items' ids, joined by commas. */
  nursingServiceItems?: string
  trainServiceItems?: string
}

/** What is left of a figure; more than granted leaves nothing. */
function left(granted: unknown, used: unknown): number {
  const [all, done] = [granted, used].map((value) => Number(value) || 0)
  return Math.max(0, Math.round((all! - done!) * 100) / 100)
}

/** What has been served and what remains, as the lists and the customer's page tell it. */
export function servedFigures(customer: Benefit): { label: string; text: string }[] {
  const { servedType } = customer
  if (sameCode(servedType, 1))
    return [
      { label: '已服务金额：', text: `${customer.useAmount ?? 0}` },
      { label: '剩余金额：', text: `${left(customer.enjoyAmount, customer.useAmount)}` },
    ]
  if (sameCode(servedType, 2))
    return [
      { label: '已服务次数：', text: `${customer.useCount ?? 0}` },
      { label: '剩余达标次数：', text: `${left(customer.minEnjoyCount, customer.useCount)}` },
    ]
  if (sameCode(servedType, 3))
    return [
      { label: '已服务时长：', text: `${customer.useTime ?? 0}小时` },
      { label: '剩余达标时长：', text: `${left(customer.minEnjoyTime, customer.useTime)}小时` },
    ]
  return []
}

const GRANTS: Record<string, { label: string; of: keyof Benefit; unit: string }[]> = {
  1: [
    { label: '享受金额：', of: 'enjoyAmount', unit: '元' },
    { label: '已享受金额：', of: 'useAmount', unit: '元' },
  ],
  2: [
    { label: '最小享受次数：', of: 'minEnjoyCount', unit: '次' },
    { label: '最大享受次数：', of: 'maxEnjoyCount', unit: '次' },
    { label: '已享受次数：', of: 'useCount', unit: '次' },
  ],
  3: [
    { label: '最小享受时长：', of: 'minEnjoyTime', unit: '小时' },
    { label: '最大享受时长：', of: 'maxEnjoyTime', unit: '小时' },
    { label: '已享受时长：', of: 'useTime', unit: '小时' },
  ],
}

/** What a project grants and what has been used of it, as the page of a visit tells it. */
export const grantedFigures = (customer: Benefit, servedType: Code | undefined) =>
  (GRANTS[String(servedType)] ?? []).map(({ label, of, unit }) => ({
    label,
    text: `${customer[of] ?? ''}${unit}`,
  }))
