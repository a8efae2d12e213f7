import type { Code, Id, Labels } from './codes'

/** The need of somebody who is not a customer yet. */
export interface CustomerClue {
  clueId: Id
  custName: string
  sex: Code
  age: number | string
  phone: string
  liveAddress: string
  /** How strong the intention is (`CLUE_INTENTIONS`); "0" when not judged. */
  intention?: Code
  createTime?: string
}

export const CLUE_INTENTIONS: Labels = { 1: 'A', 2: 'B', 3: 'C', 4: 'D', 5: 'E', 6: 'F' }
