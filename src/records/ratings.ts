import type { Labels } from './codes'

/** The rating of a service by its stars. */
export const RATINGS: Labels = { 1: '非常不满意', 2: '不满意', 3: '一般', 4: '满意', 5: '非常满意' }
