/*
 * Takes the customer requests from `crmCustomers` under `/crm/keltCustomer` and adds two team
 * statistics. Both build on `TeamQuery`, but the totals narrow it by an optional `followerId`, the
 * paged member list by a `followerName`.
 */
import { crmCustomers } from '@/api/crmVariants'
import { post, type Paged } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'
import type { CrmTeamMemberStatistics, CrmTeamStatistics } from '@/records/crm/crmTeam'

/** The customers' type, empty for all. */
interface TeamQuery {
  type: Code
  startTime: string
  endTime: string
}

/** General CRM: customers, and a leader's team. */
export const crmCustomerGeneral = {
  ...crmCustomers('/crm/keltCustomer'),
  getTeamCustomerStatistics: post<CrmTeamStatistics, TeamQuery & { followerId?: Id }>(
    '/crm/keltCustomer/statisticsByLeader',
  ),
  getTeamCustomerStatisticsInfo: post<CrmTeamMemberStatistics[], Paged<TeamQuery & { followerName: string }>>(
    '/crm/keltCustomer/statisticsInfoByLeader',
  ),
}
