/*
 * Typed calls for the panels at the top of the managers' boards. The two care board calls pass a
 * timeout of 30000 of their own; the leasing calls pass no options. `getLeaderHomePoints` posts to
 * the same path as `getLeaderHomePagePoints` in `zjlDetails`, but its type insists on zone and
 * store, so a change to that endpoint touches both.
 */
import { post } from '@/api/endpoint'
import type { BoardPeriod, BoardPoints, BoardQuery, BoardSummary } from '@/records/care/board'
import type { Code, Id } from '@/records/codes'
import type { FigureNode, Figures } from '@/records/figures'
import type { PeriodQuery } from '@/records/periodQuery'

/**
 * All four keys are required, even for an unfiltered board; the continuous call adds a full period
 * and the one-time call an optional one.
 */
interface CompositionQuery {
  zoneId: Id
  storeId: Id
  disabilityGrade: Code
  insuredType: Code
}

/** Head panels of the managers' boards. */
export const zjlHomePage = {
  getBottomData: post<{ points: BoardPoints }, BoardQuery & BoardPeriod>(
    '/careorder/careAppDataBoard/managerHomePageBelow',
    { timeout: 30000 },
  ),
  getLeaderHomeContinuous: post<Figures[], CompositionQuery & PeriodQuery>(
    '/assistive/adapt/leaderHomeContinuous',
  ),
  getLeaderHomeOneTime: post<Figures[], CompositionQuery & Partial<PeriodQuery>>(
    '/assistive/adapt/leaderHomeOneTime',
  ),
  getLeaderHomePage: post<unknown, object>('/assistive/adapt/leaderHomePage'),
  getLeaderHomePageCompose: post<Figures, CompositionQuery>('/assistive/adapt/leaderHomePageCompose'),
  getLeaderHomePageComposeDisabilityGrade: post<Figures[], CompositionQuery>(
    '/assistive/adapt/leaderHomePageComposeDisabilityGrade',
  ),
  getLeaderHomePoints: post<
    Figures & { children?: FigureNode[] | null },
    PeriodQuery & { zoneId: Id; storeId: Id; zjlPage: boolean }
  >('/assistive/adapt/leaderHomePagePoints'),
  getRegion: post<{ queryRegionName: string }, { type: Code; zoneIdList: Id[]; storeIdList: Id[] }>(
    '/assistive/store/getRegion',
  ),
  getTopData: post<BoardSummary, BoardQuery>('/careorder/careAppDataBoard/managerHomePageAbove', {
    timeout: 30000,
  }),
}
