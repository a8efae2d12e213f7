import { storedFiles } from '@/flows/storedFiles'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { notice } from '@/platform/feedback'
import type { Id } from '@/records/codes'
import { isStored } from '@/records/photoItem'
import { tellFault, type ApiResult } from '@/utils/request'
import type { OrderPhotos } from './driverStep'

export const MOST_PHOTOS = 3

/**
 * The photos of a driver's order; they begin with what its record says. `isOver` asks first where that record need not tell
 * that the step is done. A finished order keeps one as its proof.
 */
export function useOrderPhotos<Order>(
  photos?: OrderPhotos<Order>,
  { keepsOne = false, isOver }: { keepsOne?: boolean; isOver?: () => Promise<boolean | undefined> } = {},
) {
  /** Photos that are taken meanwhile wait for it. */
  async function clear(bizId: Id): Promise<ApiResult> {
    if (!isOver || (await isOver().catch(tellFault)) === false) return storedFiles.clear(bizId)
    queue.groups.photos.anew = false
    await queue.load('photos', bizId)
    return { code: queue.groups.photos.unread ? 500 : 200 }
  }

  const queue = usePhotoQueue(['photos'], { ...storedFiles, clear })
  const { removeAt } = queue

  /** What proves a step that is or may be done already, as after a lost answer, is never deleted. */
  function begin(order: Order, mayBeDone = false) {
    const bizId = photos?.group(order)
    if (bizId && photos?.anew && !mayBeDone) void queue.startEmpty('photos', bizId)
    else void queue.load('photos', bizId)
  }

  async function removeUnlessLast(key: 'photos', index: number) {
    const { items } = queue.groups.photos
    const isLast = items.length === 1 || (isStored(items[index]!) && items.filter(isStored).length === 1)
    if (!isLast) return removeAt(key, index)
    void notice('至少需要保留一张照片')
    return false
  }

  if (keepsOne) queue.removeAt = removeUnlessLast
  return { queue, begin }
}

export type OrderPhotoQueue = ReturnType<typeof useOrderPhotos>['queue']
