import type { PageEntry } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { sameCode } from '@/records/codes'

/** The line that the home menu opened: "1" nursing, "2" training; empty when none was. */
export const careOrderType = () => $storage.get('careOrderType') ?? ''

export const isNursing = () => sameCode(careOrderType(), 1)

const lines = new WeakMap<PageEntry, string>()

/**
 * Every open page belongs to the line under which it was opened. Whoever goes back to it goes back to that line, whatever
 * the pages above have chosen since.
 */
export function keepLine(page: PageEntry) {
  if (lines.has(page)) $storage.set('careOrderType', lines.get(page))
  else lines.set(page, careOrderType())
}

/** The role under which the home menu opened the area, such as `NURSE`. */
export const roleKey = () => $storage.get('roleKey') ?? ''

export const NURSE = 'care_hly'
export const TRAINER = 'care_hlpxs'
