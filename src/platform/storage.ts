import type { Stored } from '@/stored'

/** Key-value storage on the phone; `Stored` has its keys. A value comes back with the type with which it was written. */
export const $storage = {
  get<Key extends keyof Stored>(key: Key): Stored[Key] | undefined {
    const text = localStorage.getItem(key)
    if (text === null) return undefined
    try {
      return JSON.parse(text) as Stored[Key]
    } catch {
      return undefined // written by something else or cut off: counts as absent
    }
  },

  set<Key extends keyof Stored>(key: Key, value: Stored[Key] | undefined): void {
    if (value === undefined) return localStorage.removeItem(key)
    try {
      localStorage.setItem(key, JSON.stringify(value))
    } catch (error) {
      console.error(`storage: "${key}" could not be kept`, error)
    }
  },

  keys: () => Object.keys(localStorage) as (keyof Stored)[],

  remove(...keys: (keyof Stored)[]): void {
    keys.forEach((key) => localStorage.removeItem(key))
  },
}
