import { addressOf } from '../build-for-tests.js'

const PHONE = 4 // a phone's processor is about that much slower

/** The form of the login page without an application around it, from its address to the screen. */
async function barePage({ page, address, slow, watch, seen }) {
  await slow(PHONE)
  await watch('input[name=username]')
  await page.goto(new URL(addressOf('bare'), address).href)
  return seen()
}

/** The longest frame while a thumb scrolls through plain lines. */
async function plainLines({ page, address, slow, devtools, longestFrame }) {
  await page.goto(new URL(addressOf('bare'), address).href)
  await page.evaluate(() => {
    document.body.innerHTML = Array.from({ length: 3000 }, (_, line) => `<p>${line}</p>`).join('')
  })
  await slow(PHONE)
  await page.waitForTimeout(1000)
  const flick = { x: 195, y: 600, yDistance: -10_000, speed: 4000 }
  return longestFrame(() => devtools.send('Input.synthesizeScrollGesture', flick))
}

/** What times stand beside, measured in the same run: as little as a browser can do. */
export const references = {
  'bare page': barePage,
  'plain lines': plainLines,
}
