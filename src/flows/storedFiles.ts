import { api } from '@/api'
import { uploadForm } from '@/utils/upload'
import type { PhotoRequests } from './photoGroup'

/** Without a group a photo would belong to nothing; another try would not help. */
export const NO_GROUP = { code: 500, msg: '该单据不能存照片' }

/** Photos that go to the service's common file store, for `usePhotoQueue`: groups whose ids come with an order. */
export const storedFiles = {
  upload: async (file, bizId) =>
    bizId ? uploadForm({ path: '/file/uploadFileWithBiz', file, fields: { bizId } }) : NO_GROUP,
  async list(bizId) {
    const { code, msg, data } = await api.common.findBizFileByBizIdList([bizId])
    return { code, msg, data: data?.flatMap(({ bizFileList }) => bizFileList ?? []) ?? [] }
  },
  remove: (bizFileId) => api.common.deletePhoto([bizFileId]),
  clear: (bizId) => api.common.findDeleteByBizIdList([bizId]),
} satisfies PhotoRequests
