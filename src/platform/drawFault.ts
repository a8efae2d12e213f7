import { onErrorCaptured } from 'vue'

const DRAWING = /^(render|setup) function$|#runtime-[01]$/ // a build tells the number alone

/** Hears of what fails while something below is drawn: it would be missing without a word. */
export function onDrawFault(tell: () => void) {
  onErrorCaptured((error, _, when) => {
    if (!DRAWING.test(when)) return
    console.error(error)
    tell()
    return false
  })
}
