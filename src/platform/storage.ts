/** Key-value storage on the phone. A value comes back with the type with which it was written. */
export const $storage = {
  get<T>(key: string): T | undefined {
    const text = localStorage.getItem(key)
    if (text === null) return undefined
    try {
      return JSON.parse(text) as T
    } catch {
      return undefined // written by something else or cut off: counts as absent
    }
  },

  set(key: string, value: unknown): void {
    if (value === undefined) return localStorage.removeItem(key)
    try {
      localStorage.setItem(key, JSON.stringify(value))
    } catch (error) {
      console.error(`storage: "${key}" could not be kept`, error)
    }
  },

  remove(...keys: string[]): void {
    keys.forEach((key) => localStorage.removeItem(key))
  },
}
