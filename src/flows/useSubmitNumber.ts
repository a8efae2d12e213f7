const LIMIT = 100_000_000

/** 1 to 99,999,999: the back end's guard and ours take 0 as "none". */
const draw = () => 1 + Math.floor(Math.random() * (LIMIT - 1))

/**
 * The `operIdentification` of a form's submissions. A repeated submission carries the same number, so that the back
 * end can refuse it; `renew` after an accepted one. Some endpoints want a text of their own behind the number.
 */
export function useSubmitNumber(suffix = '') {
  let number = draw()
  return {
    value: (): number | string => (suffix ? `${number}${suffix}` : number),
    renew: () => void (number = draw()),
  }
}
