import { expect, test } from 'vitest'
import { takePhoto } from '@/platform/camera'
import { isVisiting } from '@/platform/foreground'

const chooser = () => document.querySelector<HTMLInputElement>('input[type=file]')!
const later = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

test('a photo arrives however late it is chosen, and whatever the screen was touched for meanwhile', async () => {
  const photo = new File(['photo'], 'photo.jpg')
  const taken = takePhoto()
  const touch = () => dispatchEvent(new Event('pointerdown'))
  touch() // before the camera has covered the screen
  document.dispatchEvent(new Event('visibilitychange')) // in front again
  expect(isVisiting()).toBe(true)
  touch()
  await later(600)
  expect(isVisiting()).toBe(false) // as for phones that do not tell of a cancelled choice
  Object.defineProperty(chooser(), 'files', { value: [photo] })
  chooser().dispatchEvent(new Event('change'))
  expect(await taken).toBe(photo)
  expect(chooser()).toBeNull()
})
