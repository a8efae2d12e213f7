import { api } from '@/api'
import { sameCode, type Id } from '@/records/codes'
import type { BizFileGroup } from '@/records/bizFile'
import type { ApiResult } from '@/utils/request'
import { uploadForm } from '@/utils/upload'
import type { PhotoRequests } from './photoGroup'

/** Groups that are asked for at once travel in one request. */
const asked: Id[] = []
let coming: Promise<ApiResult<BizFileGroup[]>>

/** Photos that go to the service's common file store, for `usePhotoQueue`: groups whose ids come with an order. */
export const storedFiles = {
  upload: (file, bizId) => uploadForm({ path: '/file/uploadFileWithBiz', file, fields: { bizId } }),
  async list(bizId) {
    if (asked.push(bizId) === 1)
      coming = Promise.resolve().then(() => api.common.findBizFileByBizIdList(asked.splice(0)))
    const { code, msg, data = [] } = await coming
    const own = data.filter((group) => sameCode(group.bizId, bizId))
    return { code, msg, data: own.flatMap(({ bizFileList }) => bizFileList ?? []) }
  },
  remove: (bizFileId) => api.common.deletePhoto([bizFileId]),
  clear: (bizId) => api.common.findDeleteByBizIdList([bizId]),
} satisfies PhotoRequests
