import { get, part, post } from '@/api/endpoint'
import type { Code, Id } from '@/records/codes'

/** Files, stores, users, logs and other endpoints that every area uses. */
export const common = {
  addPhotoToBase64: post<unknown, { fileBase64Str: string; bizId: Id }[]>('/file/batchUploadFileByBase64'),
  changeAddr: post<unknown, object>('/careorder/nursing/updateLnglatAndAddressFlag'),
  deleteFile: post<unknown, { bizFileId: Id } | { bizId: Id; bizTable?: string }>('/file/deleteFile'),
  deletePhoto: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  findBizFileByBizIdList: post<unknown, Id[]>('/file/findBizFileByBizIdList'),
  findDeleteByBizIdList: post<unknown, Id[]>('/file/deleteByBizIdList'),
  getAllAuthorizedStores: get('/system/sysStore/getStores'),
  getAppConfig: get('/app/v1/version/getAppConfig'),
  getCustSurveyStatus: post<unknown, { custId: Id }>('/valuation/valuationCustomer/getCustInvestigateState'),
  getDeviceByUid: get.path((userId) => `/system/medicalDevice/getUserDeviceByUserId/${part(userId)}`),
  getEternalUserIds: get('/app/v1/version/getEternalUserIds'),
  getFileList: post<unknown, { bizId: Id; bizTable?: string }>('/file/listFile'),
  getGroupUserList: post<unknown, object>('/system/user/queryGroupUserList'),
  getPhoto: post<unknown, { bizId: Id; bizTable: string; filetype?: Code }>(
    '/assistive/bizFile/queryBizFile',
  ),
  getStoreListNoAuth: post<unknown, object>('/system/sysStore/getStoreListNoAuth'),
  getUserList: post<unknown, object>('/system/user/getUserList'),
  postLog: post<unknown, { message: string }>('/app/appLog/loggingInfo'),
}
