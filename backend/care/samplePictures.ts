/*
 * Builds sample media in code, SVG pictures and a short WAV sound, and puts them into the file
 * store for executed sample orders. keepsakes stores the signature and the recording and hands
 * back their URLs, which fileOrder copies onto an order before it turns to the photos. Photos are
 * filed under the group names that photoGroups derives from the order, and no photo URL is written
 * onto the order itself.
 */
import type { World } from '../core.ts'
import { fileStore } from '../files.ts'
import { photoGroups, type Order } from './caseload.ts'

const bytes = (text: string) => new Uint8Array(Buffer.from(text))

export const photo = (title: string, lines: string[], hue: number) =>
  bytes(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 800" width="600" height="800">
<rect width="600" height="800" fill="hsl(${hue} 35% 78%)"/><circle cx="300" cy="300" r="90" fill="hsl(${hue} 30% 92%)"/>
<rect x="150" y="410" width="300" height="170" rx="80" fill="hsl(${hue} 30% 92%)"/>
<rect x="30" y="640" width="540" height="130" rx="12" fill="#000" opacity=".45"/>
<g fill="#fff" font-family="sans-serif" font-size="30"><text x="50" y="685" font-size="36">${title}</text>
<text x="50" y="738">${lines.join('　')}</text></g></svg>`)

const SIGNATURE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 300" width="600" height="300">
<rect width="600" height="300" fill="#fff"/><path fill="none" stroke="#111" stroke-width="7" stroke-linecap="round"
d="M80 90h130M145 50v190M90 150q60 10 110-20M270 70l70 0M300 50q10 90-40 160M310 120q50 30 90 80M430 60q-10 80 0 150q60-60 100-40"/></svg>`

const RATE = 8000

/** Three soft notes as a WAV recording: something to play where an evaluation was spoken. */
export function recording(): Uint8Array<ArrayBuffer> {
  const length = RATE * 3
  const file = Buffer.alloc(44 + length)
  file.write('RIFF', 0)
  // The RIFF size leaves out the first 8 bytes of the file: 44 - 8 + 24000 samples = 24036.
  file.writeUInt32LE(36 + length, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20) // PCM
  file.writeUInt16LE(1, 22) // one channel
  file.writeUInt32LE(RATE, 24)
  // Bytes per second equal the sample rate because a sample is one byte on one channel; a wider
  // sample or a second channel would change this field and the next two.
  file.writeUInt32LE(RATE, 28)
  file.writeUInt16LE(1, 32)
  file.writeUInt16LE(8, 34)
  file.write('data', 36)
  file.writeUInt32LE(length, 40)
  for (let index = 0; index < length; index++) {
    const second = Math.floor(index / RATE)
    // Falls from 1 towards 0 within a second and then starts again, so the notes die away
    // separately: index 12000 is halfway through the second note and gives 0.5.
    const fade = 1 - (index % RATE) / RATE
    file[44 + index] =
      128 + Math.round(40 * fade * Math.sin((2 * Math.PI * (330 + 80 * second) * index) / RATE))
  }
  return new Uint8Array(file)
}

/** What all sample orders share. */
export const keepsakes = (world: World) => {
  const store = world.use(fileStore)
  return {
    sign: store.add('sample', 'sign.svg', bytes(SIGNATURE)).url,
    evaluateFile: store.add('sample', 'evaluation.wav', recording()).url,
  }
}

/** Gives an executed sample order its photos, its signature and its spoken evaluation. */
export function fileOrder(
  world: World,
  order: Pick<Order, 'careOrderId' | 'careOrderType' | 'signInTime' | 'sign' | 'evaluateFile'>,
  customer: string,
) {
  const store = world.use(fileStore)
  const { evaluateFile, sign } = world.use(keepsakes)
  Object.assign(order, { evaluateFile, sign })
  // Orders of type '2' keep just the signature and the recording. The others go on to the photos,
  // which print the sign-in time, so signInTime must be set before the call.
  if (order.careOrderType === '2') return
  const groups = photoGroups(order)
  const add = (group: string, title: string, hue: number) =>
    store.add(group, 'photo.svg', photo(title, [customer, order.signInTime!.slice(0, 16)], hue))
  add(groups.preServicePicture, '服务前', 205)
  add(groups.inServicePicture, '服务中 1', 150)
  add(groups.inServicePicture, '服务中 2', 165)
  add(groups.afterServicePicture, '服务后', 35)
  add(groups.medicalInsurancePicture, '医保确认单', 265)
}
