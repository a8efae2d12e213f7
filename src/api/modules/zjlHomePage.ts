import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Head panels of the managers' boards. */
export const zjlHomePage = {
  getBottomData: post<unknown, object>('/careorder/careAppDataBoard/managerHomePageBelow', {
    timeout: 30000,
  }),
  getLeaderHomeContinuous: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      disabilityGrade: Code
      insuredType: Code
      dateType: Code
      startTime: string
      endTime: string
    }
  >('/assistive/adapt/leaderHomeContinuous'),
  getLeaderHomeOneTime: post<
    unknown,
    {
      zoneId: Id
      storeId: Id
      disabilityGrade: Code
      insuredType: Code
      dateType?: Code
      startTime?: string
      endTime?: string
    }
  >('/assistive/adapt/leaderHomeOneTime'),
  getLeaderHomePage: post<unknown, object>('/assistive/adapt/leaderHomePage'),
  getLeaderHomePageCompose: post<
    unknown,
    { zoneId: Id; storeId: Id; disabilityGrade: Code; insuredType: Code }
  >('/assistive/adapt/leaderHomePageCompose'),
  getLeaderHomePageComposeDisabilityGrade: post<unknown, object>(
    '/assistive/adapt/leaderHomePageComposeDisabilityGrade',
  ),
  getLeaderHomePoints: post<
    unknown,
    { zoneId: Id; storeId: Id; dateType: Code; startTime: string; endTime: string; zjlPage: boolean }
  >('/assistive/adapt/leaderHomePagePoints'),
  getRegion: post<unknown, { type: Code; zoneIdList: Id[]; storeIdList: Id[] }>('/assistive/store/getRegion'),
  getTopData: post<unknown, { type: Code; serviceType: Code; zoneIdList: Id[]; storeIdList: Id[] }>(
    '/careorder/careAppDataBoard/managerHomePageAbove',
    { timeout: 30000 },
  ),
}
