import type { CareCustomer } from '../../src/records/care/careCustomer.ts'
import type { Spot } from '../map.ts'

/** Nursing or training. */
export type Line = '1' | '2'
export const lineOf = (code: unknown): Line => (String(code) === '2' ? '2' : '1')

export interface FiledReport {
  reportType: string
  filedAt: string
  happenedAt: string
}

/** Somebody who is cared for at home. */
export interface Person {
  info: CareCustomer & { careCustId: string; careCustName: string; address: string }
  spot: Spot
  reports: FiledReport[]
}
