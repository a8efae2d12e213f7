import { api } from '@/api'
import { uploadForm } from '@/utils/upload'
import type { PhotoRequests } from './photoGroup'

/** Photos that go to the service's common file store, for `usePhotoQueue`: groups whose ids come with an order. */
export const storedFiles = {
  upload: (file, bizId) => uploadForm({ path: '/file/uploadFileWithBiz', file, fields: { bizId } }),
  async list(bizId) {
    const { code, msg, data } = await api.common.findBizFileByBizIdList([bizId])
    return { code, msg, data: data?.flatMap(({ bizFileList }) => bizFileList ?? []) ?? [] }
  },
  remove: (bizFileId) => api.common.deletePhoto([bizFileId]),
  clear: (bizId) => api.common.findDeleteByBizIdList([bizId]),
} satisfies PhotoRequests
