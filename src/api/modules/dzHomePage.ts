import { post } from '@/api/endpoint'

/** Board of a long-term-care store manager. */
export const dzHomePage = {
  getBottomData: post<unknown, object>('/careorder/careAppDataBoard/managerHomePageBelow', {
    timeout: 30000,
  }),
  getTopData: post<unknown, object>('/careorder/careAppDataBoard/managerHomePageAbove', { timeout: 30000 }),
}
