import { api } from '@/api'
import { isFailed, isUploading } from '@/records/photoItem'
import { uploadForm } from '@/utils/upload'
import { usePhotoQueue } from './usePhotoQueue'

/**
 * The photos that prove a report on a customer. They belong to no record before it is filed; the report names their
 * addresses.
 *
 *   <PhotoGrid :photos="proof.photos" :max="2" @add="proof.add" @remove="proof.remove" @retry="proof.retry" />
 */
export function useReportPhotos() {
  const queue = usePhotoQueue(['proof'], {
    upload: (file) => uploadForm({ path: '/careorder/nursing/uploadReportPhoto', file }),
    removeUrl: (url) => api.report.deletePhoto({ url }),
  })
  const { proof } = queue.groups

  return {
    get photos() {
      return proof.items
    },
    add: (files: File[]) => queue.add('proof', files),
    remove: (index: number) => queue.removeAt('proof', index),
    retry: (index: number) => queue.retry('proof', index),
    /** Why the report cannot be filed yet; `missing` without a stored photo. */
    fault(missing: string): string | undefined {
      if (proof.items.some(isUploading)) return '照片还在上传，还不能提交！'
      return proof.items.every(isFailed) ? missing : undefined
    },
    /** What the back end has stored. */
    urls: () => proof.items.flatMap(({ url }) => (url ? [url] : [])),
  }
}
