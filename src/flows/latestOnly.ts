import { unlessOvertaken } from './afterLogin'

/**
 * Keeps the answers of a request that the user can repeat with another choice (day, tab, filter) in order: a call
 * gives undefined once a newer one has been made, and the newer one alone decides what shows.
 *
 *   const load = latestOnly(api.hlyHomePage.getCalendarOrder)
 *   const answer = await load(query)
 *   if (answer) orders.value = answer.data
 */
export function latestOnly<A extends unknown[], T>(request: (...args: A) => Promise<T>) {
  let newest = 0
  return async (...args: A): Promise<T | undefined> => {
    const call = ++newest
    const isNewest = () => call === newest
    try {
      const answer = await unlessOvertaken(isNewest, () => request(...args))
      return isNewest() ? answer : undefined
    } catch (error) {
      if (isNewest()) throw error
      return undefined
    }
  }
}
