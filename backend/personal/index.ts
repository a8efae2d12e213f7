import type { Area } from '../core.ts'
import { centre } from './centre.ts'
import { certification } from './certification/index.ts'
import { password } from './password.ts'
import { profile } from './profile.ts'
import { voiceprint } from './voiceprint.ts'

/** What every user has: the personal centre. */
export const personal: Area[] = [centre, password, profile, certification, voiceprint]
