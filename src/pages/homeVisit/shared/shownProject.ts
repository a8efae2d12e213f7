import { ref } from 'vue'
import type { Id } from '@/records/codes'

/** The care project that the home shows: what opens from there belongs to it. */
export const shownProject = ref<Id>('')
