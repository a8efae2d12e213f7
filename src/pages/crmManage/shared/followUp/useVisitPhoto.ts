import { computed, watch } from 'vue'
import { api } from '@/api'
import { photoChecks } from '@/flows/form/checks'
import { usePhotoPlace } from '@/flows/usePhotoPlace'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { CRM_TABLE } from '@/records/crm/crmOrder'
import { uploadForm } from '@/utils/upload'
import type { FollowUp } from './useFollowUp'

const MISSING = '请上传拜访图片'

/**
 * The photo of a home visit. Where the order gets its file group by the sign-in, a photo taken before waits for that. An
 * order without a group keeps nobody from finishing the visit.
 */
export function useVisitPhoto({ order, isCreated, isPhone }: FollowUp) {
  const place = usePhotoPlace()
  const groupOf = () => order.value?.inServicePicture

  const mayGo = computed(() => Boolean(groupOf()) || !isCreated.value)
  const signedIn = () =>
    new Promise<void>((resolve) => {
      if (mayGo.value) return resolve()
      watch(mayGo, () => resolve(), { once: true })
    })

  const photos = usePhotoQueue(['visit'], {
    async upload(file) {
      await signedIn()
      const fields = { bizId: groupOf(), bizTable: CRM_TABLE }
      return uploadForm({ path: '/file/uploadBizFile', file, fields })
    },
    list: (bizId) => api.common.getFileList({ bizId, bizTable: CRM_TABLE }),
    remove: () => api.common.deleteFile({ bizId: groupOf()!, bizTable: CRM_TABLE }),
    isSingle: true,
    ready: () => place.ready(),
    watermark: () => ({ location: place.text() }),
  })
  watch(order, (loaded) => {
    if (!isPhone && loaded?.inServicePicture) void photos.load('visit', loaded.inServicePicture)
  })

  const checks = () => {
    const check = photoChecks(photos)
    return groupOf() ? check.ready('visit', MISSING) : [check.atLeast(1, 'visit', MISSING)]
  }
  return { photos, place, checks }
}
