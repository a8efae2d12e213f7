const LIMIT = 100_000_000

/** 1 to 99,999,999: the back end's guard and ours take 0 as "none". */
const draw = () => 1 + Math.floor(Math.random() * (LIMIT - 1))

/**
 * The `operIdentification` of a form's submissions. A repeated submission carries the same number, so that the back
 * end can refuse it; `renew` after an accepted one. Some endpoints want a text of their own behind the number.
 *
 * Where one screen acts on the rows of a list, `value(row.id)` gives each row a number of its own: after an answer that
 * never came the number is used up, and the next row would be refused as a repetition.
 */
export function useSubmitNumber(suffix = '') {
  const numbers = new Map<unknown, number>()
  return {
    value(subject?: unknown): number | string {
      const number = numbers.get(subject) ?? draw()
      numbers.set(subject, number)
      return suffix ? `${number}${suffix}` : number
    },
    renew: () => numbers.clear(),
  }
}
