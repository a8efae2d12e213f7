import { ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { photoGroups } from './caseload.ts'
import { careData } from './data.ts'

export const restart: Area = (world) => ({
  /** For trying things out again: the caller's customers and orders are as they were in the beginning. */
  'POST /careorder/restart': ({ user }) => {
    const data = world.use(careData)
    const { orders, visits } = data.of(user)
    for (const order of [...orders, ...visits]) {
      Object.values(photoGroups(order)).forEach(world.use(fileStore).removeGroup)
    }
    data.forget(user)
    return ok()
  },
})
