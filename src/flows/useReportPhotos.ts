import { api } from '@/api'
import { photoFault } from '@/records/photoItem'
import { uploadForm } from '@/utils/upload'
import type { PhotoRequests } from './photoGroup'
import { usePhotoQueue } from './usePhotoQueue'

export const CARE_REPORT: PhotoRequests = {
  upload: (file) => uploadForm({ path: '/careorder/nursing/uploadReportPhoto', file }),
  removeUrl: (url) => api.report.deletePhoto({ url }),
}

export const LEASING_REPORT: PhotoRequests = {
  upload: (file) => uploadForm({ path: '/assistive/adapt/uploadReportPhoto', file }),
  removeUrl: (url) => api.astCommon.deletePhoto({ url }),
}

/**
 * The photos that prove a report on a customer. They belong to no record before it is filed; the report names their
 * addresses.
 *
 *   const proof = useReportPhotos(LEASING_REPORT)
 *   <PhotoGrid :photos="proof" group="proof" :max="2" />
 */
export function useReportPhotos(requests: Parameters<typeof usePhotoQueue>[1] = CARE_REPORT) {
  const queue = usePhotoQueue(['proof'], requests)
  const { proof } = queue.groups
  return Object.assign(queue, {
    /** Why the report cannot be filed yet; `missing` without a photo. */
    fault: (missing?: string) => photoFault(proof.items, missing),
    /** What the back end has stored. */
    urls: () => proof.items.flatMap(({ url }) => (url ? [url] : [])),
  })
}
