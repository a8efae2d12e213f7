/*
 * Stores, lists and removes photos in the file store, with the same few handlers behind the routes
 * for adaptations and for allocations. Photos go in under a `bizId`, and the group routes find
 * them again by it. Single photos are removed by file id, those of a report by address.
 */
import { fail, ok, type Area, type Handler } from '../core.ts'
import { bizFile, fileStore, fileIdOf } from '../files.ts'

/** Photos of orders, customers and reports. A group's id comes with the upload; a report keeps addresses. */
export const photos: Area = (world) => {
  const store = world.use(fileStore)

  const upload: Handler = async ({ form }) => {
    // An upload without a `bizId` lands in the common group `leasing`.
    const file = await store.addUpload(form, String(form?.get('bizId') ?? 'leasing'))
    return file ? ok({ ...bizFile(file), name: file.filename }) : fail('没有收到照片')
  }
  // Removing a photo twice fails the second time only if the store no longer finds it.
  const remove = (id: string) => (store.remove(id) ? ok() : fail('照片不存在'))
  const group: Handler = ({ params }) => ok(store.group(params.bizId!).map(bizFile))

  return {
    'POST /assistive/adapt/uploadPhoto': upload,
    'POST /assistive/allo/uploadPhoto': upload,
    'POST /assistive/allo/uploadReplacePhoto': upload,
    'POST /assistive/adapt/uploadReportPhoto': upload,
    'GET /assistive/adapt/getPhoto/:bizId': group,
    'GET /assistive/allo/getPhoto/:bizId': group,
    'GET /assistive/allo/queryAssistivePhotoList/:bizId': group,
    'DELETE /assistive/adapt/deletePhoto/:bizFileId': ({ params }) => remove(params.bizFileId!),
    'DELETE /assistive/allo/deletePhoto/:bizFileId': ({ params }) => remove(params.bizFileId!),
    'DELETE /assistive/adapt/delReportPhotoByUrl': ({ body }) =>
      remove(fileIdOf((body as { url?: string }).url)),
  }
}
