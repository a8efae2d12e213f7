import { post, type Paged } from '@/api/endpoint'
import type { CalendarMark } from '@/records/care/calendarMark'
import type { CareOrderRow } from '@/records/care/careOrder'
import type {
  MonthPlanProgress,
  MyPoints,
  NurseHomeCounts,
  PointEntry,
  SysMessage,
} from '@/records/care/nurseHome'
import type { Code, Id } from '@/records/codes'
import type { PeriodQuery } from '@/records/periodQuery'

interface DayQuery {
  /** The day, "yyyy-MM-dd". */
  calendarTimeStr: string
  /** Where the nurse is, for the distances; may be empty. */
  lnglat?: string
  careOrderType: Code
  careOrderImplStatusList: number[]
  /** Leaves out the customers recommended for booking. */
  dontNeedRecommend?: '1'
}

/** The nurse's home: calendar, leave, points and messages. */
export const hlyHomePage = {
  addCareVacation: post<unknown, { vacationStartTime: string; vacationEndTime: string }>(
    '/careorder/vacation/addCareVacation',
  ),
  getCalendarMark: post<
    CalendarMark[],
    { date: string; performerUserId: Id; vacationStatus: Code; planType: Code }
  >('/careorder/vacation/CalendarMark'),
  getCalendarOrder: post<CareOrderRow[], DayQuery>('/careorder/order/homePage'),
  getHomePageCount: post<NurseHomeCounts, { type: Code; userId: Id }>('/careorder/customer/getHomePageCount'),
  getMyPoints: post<MyPoints, { timeType: Code; time: string }>('/careorder/careBalance/getMyPoints'),
  getNewMessages: post<SysMessage[], { reciverId: Id; typeList: Code[] }>('/system/sysMessage/getNewMessage'),
  getPointDetails: post<PointEntry[], Paged<PeriodQuery>>('/careorder/careBalance/getPointDetails'),
  getPoints: post<number, Pick<PeriodQuery, 'dateType'> & Partial<PeriodQuery>>(
    '/careorder/careBalance/getPoint',
  ),
  getUnfinishedCount: post<MonthPlanProgress, { type: Code; reciverId: Id }>(
    '/careorder/customer/unfinishedCount',
  ),
  updateCareVacation: (leave: { id: Id; vacationStatus: Code }) => {
    console.log('长护取消休假') // a trace in the phone's log, also when the request fails
    return post<unknown, typeof leave>('/careorder/vacation/updateCareVacation')(leave)
  },
  updateMessage: post<unknown, { messageId: Id; readed: Code }>('/system/sysMessage/updateMessage'),
}
