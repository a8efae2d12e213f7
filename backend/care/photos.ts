/*
 * Stores, lists and deletes photos through the world's one file store, where a group name ties
 * files to their owner. Order photos carry their group in the form and are checked against the
 * caller's orders, while report and appeal photos go into two fixed groups. The order check takes
 * the orders as a parameter, so that other kinds of order can use it too.
 */
import { createHash } from 'node:crypto'
import { fail, ok, type Area, type Handler, type World } from '../core.ts'
import { bizFile, fileIdOf, fileStore, type StoredFile } from '../files.ts'
import { photoGroups } from './caseload.ts'
import { careHandlers } from './data.ts'

/** What a photo upload answers. */
const uploaded = (file: StoredFile) => ({
  ...bizFile(file),
  name: file.filename,
  md5: createHash('md5').update(file.bytes).digest('hex'),
})

/** Keeps a photo that belongs to one of the orders: the upload names its file group. */
export async function keepOrderPhoto(world: World, orders: { careOrderId: string }[], form?: FormData) {
  const group = String(form?.get('bizId') ?? '')
  // The group must be one that photoGroups derives from an order in the list, so this check has to
  // come before the file is stored.
  if (!orders.some((order) => Object.values(photoGroups(order)).includes(group)))
    return fail('照片不属于任何工单')
  const file = await world.use(fileStore).addUpload(form, group)
  return file ? ok(uploaded(file)) : fail('没有收到照片')
}

/** Photos of orders, reports and appeals. */
export const photos: Area = (world) => {
  const store = world.use(fileStore)
  const { onWork } = careHandlers(world)

  // The group is fixed when the route table is built; the form supplies just the file.
  const upload =
    (group: string): Handler =>
    async ({ form }) => {
      const file = await store.addUpload(form, group)
      return file ? ok(uploaded(file)) : fail('没有收到照片')
    }

  // The store's answer decides the reply, so deleting a photo that is already gone fails instead
  // of passing silently.
  const remove = (bizFileId: string) => (store.remove(bizFileId) ? ok() : fail('照片不存在'))

  return {
    'POST /careorder/nursing/uploadOrderPhoto': onWork((work, _body, { form }) =>
      keepOrderPhoto(world, work.orders, form),
    ),
    'GET /careorder/nursing/getOrderPhoto/:bizId': ({ params }) =>
      ok(store.group(params.bizId!).map(bizFile)),
    'DELETE /careorder/nursing/delOrderPhoto/:bizFileId': ({ params }) => remove(params.bizFileId!),

    'POST /careorder/nursing/uploadReportPhoto': upload('careReport'),
    'DELETE /careorder/nursing/delReportPhotoByUrl': ({ body }) =>
      remove(fileIdOf((body as { url?: string }).url)),

    'POST /careorder/customer/uploadCustomerPhoto': upload('careAppeal'),
  }
}
