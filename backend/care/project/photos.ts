/*
 * Handles photos of project visits on the shared file store, reusing the upload check for ordinary
 * orders with the caller's visits in their place. A photo is thus accepted only for a group
 * derived from one of those visits.
 */
import { fail, ok, type Area } from '../../core.ts'
import { bizFile, fileStore } from '../../files.ts'
import { keepOrderPhoto } from '../photos.ts'
import { projectHandlers } from './handlers.ts'

/** Photos of a project's orders and of their appeals. */
export const projectPhotos: Area = (world) => {
  const store = world.use(fileStore)
  const { onWork } = projectHandlers(world)
  // One handler serves both upload addresses, so the two cannot drift apart.
  const upload = onWork((work, _body, { form }) => keepOrderPhoto(world, work.visits, form))
  return {
    'POST /projectcareorder/projectFile/uploadFile': upload,
    'POST /projectcareorder/projectFile/upload': upload,
    'GET /projectcareorder/projectFile/getFile/:bizId': ({ params }) =>
      ok(store.group(params.bizId!).map(bizFile)),
    'POST /projectcareorder/projectFile/delBizFile': ({ body }) =>
      store.remove(String((body as { bizFileId?: string }).bizFileId)) ? ok() : fail('照片不存在'),
  }
}
