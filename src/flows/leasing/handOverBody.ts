import type { HandOver } from '@/api/modules/configTable'
import { $storage } from '@/platform/storage'

/** Handed-over devices with who hands them over, and what the customer signs and says. */
export const handOverBody = (
  param: string,
  { signature, voice, stars }: { signature: string; voice: string; stars: number },
): HandOver => ({
  param,
  userId: $storage.get('uid') ?? '',
  userName: $storage.get('uname') ?? '',
  base64: signature,
  voice,
  evaluateScore: stars,
})
