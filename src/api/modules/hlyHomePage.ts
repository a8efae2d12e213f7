import { post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** The nurse's home: calendar, leave, points and messages. */
export const hlyHomePage = {
  addCareVacation: post<unknown, { vacationStartTime: string; vacationEndTime: string }>(
    '/careorder/vacation/addCareVacation',
  ),
  getCalendarMark: post<unknown, { date: string; performerUserId: Id; vacationStatus: Code; planType: Code }>(
    '/careorder/vacation/CalendarMark',
  ),
  getCalendarOrder: post<unknown, object>('/careorder/order/homePage'),
  getHomePageCount: post<unknown, object>('/careorder/customer/getHomePageCount'),
  getMyPoints: post<unknown, object>('/careorder/careBalance/getMyPoints'),
  getNewMessages: post<unknown, object>('/system/sysMessage/getNewMessage'),
  getPointDetails: post<unknown, object>('/careorder/careBalance/getPointDetails'),
  getPoints: post<unknown, object>('/careorder/careBalance/getPoint'),
  getUnfinishedCount: post<unknown, object>('/careorder/customer/unfinishedCount'),
  updateCareVacation: post<unknown, { id: Id; vacationStatus: Code }>(
    '/careorder/vacation/updateCareVacation',
  ),
  updateMessage: post<unknown, { messageId: Id; readed: Code }>('/system/sysMessage/updateMessage'),
}
