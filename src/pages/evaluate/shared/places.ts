import type { Route } from '@/routes'

/** Screens of the evaluations that lead to each other. */
const EXECUTE = '/pages/evaluate/evaluateTaskProjectBased/evaluateExecuteProjectBased' as const
const SINGLE_EXECUTE = '/pages/evaluate/evaluateTaskNoProjectBased/evaluateExecuteNoProjectBased' as const

export const ADD_PERSON = `${EXECUTE}/addEvaluateStaff` satisfies Route
export const PROJECT_GRID = `${EXECUTE}/evaluateGrid` satisfies Route
export const SINGLE_GRID = `${SINGLE_EXECUTE}/evaluateGrid` satisfies Route
export const SINGLE_LIST = '/pages/evaluate/evaluateTaskNoProjectBased/index' satisfies Route
export const CHECK_IN = `${EXECUTE}/checkIn` satisfies Route

/** Evaluations of a project, and those outside. */
export type Flow = 'project' | 'single'

export const SIGNATURE_PAGES = {
  project: '/pages/evaluate/components/informationProviderSignProject',
  single: '/pages/evaluate/components/informationProviderSign',
} as const satisfies Record<Flow, Route>

/** The questionnaires of both kinds of evaluation: the general one and the one in four steps. */
export const QUESTIONNAIRES = {
  project: { general: `${EXECUTE}/disabilityEvaluation`, classA: `${EXECUTE}/disabilityEvaluationClassA` },
  single: {
    general: `${SINGLE_EXECUTE}/disabilityEvaluation`,
    classA: `${SINGLE_EXECUTE}/disabilityEvaluationClassA`,
  },
} as const satisfies Record<Flow, Record<string, Route>>
