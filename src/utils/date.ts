const TOKENS: [RegExp, (date: Date) => number][] = [
  [/y+/, (date) => date.getFullYear()],
  [/M+/, (date) => date.getMonth() + 1],
  [/d+/, (date) => date.getDate()],
  [/H+/, (date) => date.getHours()],
  [/m+/, (date) => date.getMinutes()],
  [/s+/, (date) => date.getSeconds()],
]

/** Writes a date by a pattern such as "yyyy-MM-dd HH:mm:ss"; the first run of each letter is replaced. */
export function formatDate(date: Date, pattern = 'yyyy-MM-dd HH:mm:ss'): string {
  return TOKENS.reduce(
    (text, [run, read]) =>
      text.replace(run, (letters) => String(read(date)).padStart(letters.length > 1 ? 2 : 1, '0')),
    pattern,
  )
}

/** "yyyy-MM-dd" */
export const dayText = (date = new Date()) => formatDate(date, 'yyyy-MM-dd')

const DATE_TEXT = /^(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2}))?(?:[ T](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?/
const TIME_TEXT = /^(\d{1,2}):(\d{2})(?::(\d{2}))?$/

/**
 * Reads "yyyy-MM-dd HH:mm:ss", its shorter forms, and "HH:mm" of today as local time. The platform's own parser is
 * not used: phones disagree on such texts.
 */
export function parseDate(text: string | undefined | null): Date | undefined {
  const day = DATE_TEXT.exec(text ?? '')
  if (day) {
    const [year, month, date = 1, hour = 0, minute = 0, second = 0] = day
      .slice(1)
      .map((part) => part && Number(part))
    return new Date(
      Number(year),
      Number(month) - 1,
      Number(date),
      Number(hour),
      Number(minute),
      Number(second),
    )
  }
  const time = TIME_TEXT.exec(text ?? '')
  if (!time) return undefined
  const today = new Date()
  today.setHours(Number(time[1]), Number(time[2]), Number(time[3] ?? 0), 0)
  return today
}

/** Midnight so many days later; days are not always 24 hours long. */
export const addDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)

/** The last day of the month in which a date lies. */
export const monthEnd = (date: Date) => new Date(date.getFullYear(), date.getMonth() + 1, 0)
