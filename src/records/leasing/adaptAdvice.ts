import { sameCode, type Code, type Id } from '@/records/codes'

/** What an adapter advises on a device category. */
export interface AdaptAdvice {
  astId: Id
  astName: string
  astType: Code
  /** The advice. */
  msg: string
  choose: Code
}

export const TICKED = 0
export const UNTICKED = 1

export const isTicked = ({ choose }: Pick<AdaptAdvice, 'choose'>) => sameCode(choose, TICKED)
