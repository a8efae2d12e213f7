import { findDoor } from '@/flows/sign/locate'
import { recentFix } from '@/flows/sign/recentFix'
import { quietly } from '@/utils/request'

/** Photos wait no longer for it. */
const PATIENCE = 2000

/**
 * The address on the photos of a service order: the one at which the visit was signed in (`known`), else where the phone is
 * or has been within the last hour.
 */
export function useStampAddress() {
  let address = ''
  let search: Promise<void> | undefined

  async function find() {
    const fix = await recentFix(1000)
    const door = fix && (await quietly(() => findDoor(fix)).catch(() => undefined))
    address ||= door?.address ?? ''
  }

  return {
    known: (text: string) => void (address = text),
    async ready() {
      if (address) return
      search ??= find().finally(() => (search = undefined))
      await Promise.race([search, new Promise((resolve) => setTimeout(resolve, PATIENCE))])
    },
    text: () => address || '获取定位失败',
  }
}
