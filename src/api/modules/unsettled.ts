import { get, post, type Paged } from '@/api/endpoint'
import type { BoardPoints, GradePlans, OpenPlans } from '@/records/care/board'
import type { Code, Id } from '@/records/codes'
import type { DonePeople, ProjectFilter } from '@/records/evaluation/tasks'
import type { FigureNode, Figures } from '@/records/figures'
import type { AssistiveCustomerRow } from '@/records/leasing/customerRow'
import type { DeliveryDetail } from '@/records/leasing/deliveryOrder'
import type { Signed } from './returnGoods'

interface ExcavateFilter {
  /** 0 all, 1 to 6 the levels A to F. */
  intention: Code
  custName: string
  familyMemberPhone: string
  disabilityGrade: Code
}

interface Amounts {
  totalSurplusAmount: number
}

/** One disability grade; the keys "1" to "4" hold the intention levels A to D. */
type GradeAmounts = Amounts & {
  disabilityGrade: Code
  disabilityGradeLabel: string
  totalPerson: number
  totalAstEnjoyAmount: number
} & Record<'1' | '2' | '3' | '4', Amounts & { num: number }>

interface MonthQuery {
  areaIdList: Id[]
  timeType: '3'
  time: string
}

/** `timeType` is 0 this week, 1 this month, 2 this year, 3 the period in `time`. */
interface StoreQuery {
  storeIdList: Id[]
  serviceType: Code
  timeType: Code
  time: string
}

interface EvaluatedFilter extends ProjectFilter {
  nameOrDocumentNum: string
  projectLeaderId?: Id
  valuationTemplateId?: Id
}

/**
 * PROVISIONAL: the method and path of these endpoints are not settled with the back end yet. They follow the family and
 * naming of their neighbours; when the service names others, this file is the only place to change.
 */
export const unsettled = {
  excavate: {
    getList: post<AssistiveCustomerRow[], Paged<ExcavateFilter>>('/assistive/adapt/excavateList'),
    getListAll: get<GradeAmounts[]>('/assistive/adapt/excavateTotal'),
  },
  noPlanForMonth: {
    getDoubleLine: post<GradePlans[], MonthQuery>('/careorder/customer/unFinishedRegion'),
    getStaticData: post<OpenPlans, MonthQuery & { disabilityGradeName: string; insuredType: Code }>(
      '/careorder/customer/unFinishedTotalRegion',
    ),
    getTreeData: post<FigureNode[], MonthQuery & { disabilityGradeName: string; insuredType: Code }>(
      '/careorder/customer/unFinishedTreeRegion',
    ),
  },
  storeDetail: {
    getBottomData: post<Figures[] | null, StoreQuery>('/careorder/careAppDataBoard/storeDetailPageBelow'),
    getTopData: post<{ storeAllName: string; points: BoardPoints }, StoreQuery>(
      '/careorder/careAppDataBoard/storeDetailPageAbove',
    ),
  },
  evaluatedTaskDetail: {
    getList: post<DonePeople, EvaluatedFilter>('/valuation/valuationWorkOrder/project/doneValuationList'),
  },
  deliverGoods: {
    deliverConfirmSubmit: post<unknown, Signed & { toLngLat: string }>(
      '/assistive/deliveryWorkOrder/deliveryConfirm',
    ),
    deliverSubmit: post<unknown, { deliveryOrderNum: string; pickupLnglat: string }>(
      '/assistive/deliveryWorkOrder/deliveryPickup',
    ),
    getDeliverGoodsData: post<DeliveryDetail, { deliveryOrderNum: string }>(
      '/assistive/deliveryWorkOrder/getDeliveryDetail',
    ),
  },
}
