import { get, part, post } from '@/api/endpoint'
import type { Base64File, BizFile, BizFileGroup } from '@/records/bizFile'
import type { Code, Id } from '@/records/codes'
import type { StaffGroup } from '@/records/staffUser'

export interface AuthorizedStore {
  storeId: Id
  storeName: string
  zoneId: Id
}

/** Files, stores, users, logs and other endpoints that every area uses. */
export const common = {
  addPhotoToBase64: post<unknown, Base64File[]>('/file/batchUploadFileByBase64'),
  changeAddr: post<unknown, { careOrderId: Id; lnglat: string }>(
    '/careorder/nursing/updateLnglatAndAddressFlag',
  ),
  /** One file, or all files of a group. */
  deleteFile: post<unknown, { bizFileId: Id } | { bizId: Id; bizTable?: string }>('/file/deleteFile'),
  deletePhoto: post<unknown, Id[]>('/file/batchDeleteBizFile'),
  findBizFileByBizIdList: post<BizFileGroup[], Id[]>('/file/findBizFileByBizIdList'),
  findDeleteByBizIdList: post<unknown, Id[]>('/file/deleteByBizIdList', {
    timeout: 60_000, // photos wait for it: one that comes late would take them along
    quiet: true,
  }),
  /** Those for which the user answers. */
  getAllAuthorizedStores: get<AuthorizedStore[]>('/system/sysStore/getStores'),
  getAppConfig: get('/app/v1/version/getAppConfig'),
  getCustSurveyStatus: post<boolean, { custId: Id }>('/valuation/valuationCustomer/getCustInvestigateState'),
  getDeviceByUid: get.path<string>((userId) => `/system/medicalDevice/getUserDeviceByUserId/${part(userId)}`),
  /** Kept on the phone as `appConfig`. */
  getEternalUserIds: get<Id[]>('/app/v1/version/getEternalUserIds'),
  getFileList: post<BizFile[], { bizId: Id; bizTable?: string }>('/file/listFile'),
  getGroupUserList: post<StaffGroup[], { nickName: string }>('/system/user/queryGroupUserList'),
  getPhoto: post<BizFile[], { bizId: Id; bizTable: string; filetype?: Code }>(
    '/assistive/bizFile/queryBizFile',
  ),
  getStoreListNoAuth: post<{ storeId: Id; storeName: string }[], { zoneIdList: Id[] }>(
    '/system/sysStore/getStoreListNoAuth',
  ),
  getUserList: post<unknown, object>('/system/user/getUserList'),
  /** A screen's trace on the server: `message` is the line as JSON text, quotes included. */
  postLog: post<unknown, { message: string }>('/app/appLog/loggingInfo', { quiet: true }),
}
