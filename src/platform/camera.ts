import { chooseFiles } from './chooser'
import { notice } from './feedback'
import { prepareWorker } from './photo'

function choosePhotos(attributes: Record<string, string>): Promise<File[]> {
  const photos = chooseFiles({ accept: 'image/*', ...attributes })
  prepareWorker()
  return photos
}

/** One new photo from the camera; undefined when the user cancels. `compressPhoto` makes it ready to send. */
export const takePhoto = (): Promise<File | undefined> =>
  choosePhotos({ capture: 'environment' }).then((files) => files[0])

/** Photos that the phone has already, at most `max`, as they are; none when the user cancels. */
export async function pickPhotos({ max = 1 } = {}): Promise<File[]> {
  const files = await choosePhotos(max > 1 ? { multiple: '' } : {})
  if (files.length > max) void notice(`最多选择${max}张照片`)
  return files.slice(0, max)
}
