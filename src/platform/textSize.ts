const USUAL = 15

/** How many times as large as usual the phone shows texts: at least 1. */
export const textScale = () =>
  Math.max(1, (parseFloat(getComputedStyle(document.body).fontSize) || USUAL) / USUAL)
