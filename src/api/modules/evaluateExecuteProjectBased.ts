import { post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { CardCheck } from '@/records/evaluation/customer'
import type { ProjectFilter, WaitingPeople } from '@/records/evaluation/tasks'
import type { IdCardInfo } from '@/records/idCard'

type ExecuteFilter = ProjectFilter & { groupId?: Id; templateId?: Id }

/** Claiming the customers of an evaluation project, by ID card. */
export const evaluateExecuteProjectBased = {
  /** Claims the person at once; code 0 for one who is not in the project. */
  addIdentifyIdCard: post<
    { projectId: Id; custId: Id; workOrderId: Id },
    Omit<CardCheck, 'projectId'> & ExecuteFilter
  >('/valuation/valuationCustomer/addValuationCustomerGrabOrderAPP'),
  /** Tells by its code whether the person is in the project. */
  addIdentifyIdCardNew: post<unknown, CardCheck>('/valuation/valuationCustomer/checkCustomerGrabOrder'),
  getList: post<WaitingPeople, ExecuteFilter & { nameOrDocumentNum: string }>(
    '/valuation/valuationWorkOrder/project/pendingValuationList',
  ),
  /** `base64` is the photo as a data URL. */
  identifyIdCard: post<IdCardInfo, { base64: string; side: 'face' }>(
    '/valuation/valuationIdCard/recognizeIdCard',
    { timeout: 15000 },
  ),
}
