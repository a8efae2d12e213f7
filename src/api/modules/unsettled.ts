import { get, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/**
 * PROVISIONAL: the method and path of these endpoints are not settled with the back end yet. They follow the family and
 * naming of their neighbours; when the service names others, this file is the only place to change.
 */
export const unsettled = {
  excavate: {
    getList: post<
      unknown,
      {
        intention: Code
        custName: string
        familyMemberPhone: string
        disabilityGrade: Code
        pageNum: number
        pageSize: number
      }
    >('/assistive/adapt/excavateList'),
    getListAll: get('/assistive/adapt/excavateTotal'),
  },
  noPlanForMonth: {
    getDoubleLine: post<unknown, { areaIdList: Id[]; timeType: Code; time: string }>(
      '/careorder/customer/unFinishedRegion',
    ),
    getStaticData: post<
      unknown,
      { disabilityGradeName: string; insuredType: Code; areaIdList: Id[]; timeType: Code; time: string }
    >('/careorder/customer/unFinishedTotalRegion'),
    getTreeData: post<
      unknown,
      { disabilityGradeName: string; insuredType: Code; areaIdList: Id[]; timeType: Code; time: string }
    >('/careorder/customer/unFinishedTreeRegion'),
  },
  storeDetail: {
    getBottomData: post<unknown, { timeType: Code; time: string; storeIdList: Id[]; serviceType: Code }>(
      '/careorder/careAppDataBoard/storeDetailPageBelow',
    ),
    getTopData: post<unknown, { timeType: Code; time: string; storeIdList: Id[]; serviceType: Code }>(
      '/careorder/careAppDataBoard/storeDetailPageAbove',
    ),
  },
  evaluatedTaskDetail: {
    getList: post<
      unknown,
      {
        nameOrDocumentNum: string
        executeTime: string
        projectLeaderId: Id
        valuationTemplateId: Id
        serviceCommunityId: Id
        projectId: Id
      }
    >('/valuation/valuationWorkOrder/project/doneValuationList'),
  },
  deliverGoods: {
    deliverConfirmSubmit: post<
      unknown,
      { deliveryOrderNum: string; signBizId: Id; signBase64: string; toLngLat: string }
    >('/assistive/deliveryWorkOrder/deliveryConfirm'),
    deliverSubmit: post<unknown, { deliveryOrderNum: string; pickupLnglat: string }>(
      '/assistive/deliveryWorkOrder/deliveryPickup',
    ),
    getDeliverGoodsData: post<unknown, { deliveryOrderNum: string }>(
      '/assistive/deliveryWorkOrder/getDeliveryDetail',
    ),
  },
}
