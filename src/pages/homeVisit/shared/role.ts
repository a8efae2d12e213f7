import { roleKey } from '@/utils/role'

/** Nurses and trainers share the pages of a care project; the role under which the home menu opened them decides. */
export const isNurse = () => roleKey() === 'project_hly'

/** The line of a project's orders that the user carries out: 1 nursing, 2 training. */
export const ownLine = () => (isNurse() ? 1 : 2)
