import { idsOf, NURSING, placeOf, TRAINING, type Zones } from '@/records/care/board'
import type { Code, Id } from '@/records/codes'
import type { Query } from '@/platform/query'

/** Whose figures a page shows, and of which line. */
export interface BoardScope extends Zones {
  /** Unfinished plans are asked for with regions and stores in one list. */
  areaIdList: Id[]
  storeId: Id | null
  /** The line as the page was opened with it. */
  serviceType: Code
  line: typeof NURSING | typeof TRAINING
  /** The page that led here has another period than this month. */
  ofOtherPeriod: boolean
}

/** Boards write "null" for what they do not know. */
const known = (text: string | undefined) => (text === 'null' ? undefined : text)

const lineOf = ({ tabCurrent }: Query) => (Number(tabCurrent) === TRAINING ? TRAINING : NURSING)

export const regionName = (query: Query) => known(query.city) ?? ''

export const regionScope = (query: Query): BoardScope => ({
  ...placeOf(known(query.cityId)),
  areaIdList: idsOf(known(query.cityId)),
  storeId: null,
  serviceType: query.tabCurrent || NURSING,
  line: lineOf(query),
  ofOtherPeriod: false,
})

export function storeScope(query: Query): BoardScope {
  const storeId = known(query.storeId) ?? null
  return {
    zoneIdList: [],
    storeIdList: [storeId as Id],
    areaIdList: [],
    storeId,
    serviceType: query.tabCurrent || NURSING,
    line: lineOf(query),
    ofOtherPeriod: (query.timeVal || '本月') !== '本月',
  }
}

export const nursing = ({ line }: BoardScope) => line === NURSING
export const training = ({ line }: BoardScope) => line === TRAINING
/** Training has no period of its own to choose, but shows one that came along. */
export const showsPeriod = (scope: BoardScope) => nursing(scope) || scope.ofOtherPeriod
