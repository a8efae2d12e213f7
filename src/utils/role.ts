import { $storage } from '@/platform/storage'
import { sameCode } from '@/records/codes'

/** The line that the home menu opened: "1" nursing, "2" training; empty when none was. */
export const careOrderType = () => $storage.get('careOrderType') ?? ''

export const isNursing = () => sameCode(careOrderType(), 1)

/** The role under which the home menu opened the area, such as `NURSE`. */
export const roleKey = () => $storage.get('roleKey') ?? ''

export const NURSE = 'care_hly'
export const TRAINER = 'care_hlpxs'
