import { findPlace, type NoPlace } from '@/flows/sign/locate'
import { notice } from '@/platform/feedback'

const FIX_TIME = 4000

/**
 * Where the evaluator signs in or out: empty texts where the phone does not know it in time, for the back end alone
 * judges that. Undefined when the map service gives no answer, as the user has read.
 */
export async function placeToSign(): Promise<{ signAddr: string; signLnglat: string } | undefined> {
  const search = { wait: FIX_TIME, names: 'door', standIn: { address: '', lnglat: '' } } as const
  const place = await findPlace(search).catch(({ message }: NoPlace) => void notice(message))
  return place && { signAddr: place.address, signLnglat: place.lnglat }
}
