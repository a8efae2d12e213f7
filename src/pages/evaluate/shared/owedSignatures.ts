import { doubtAbout, doubtsOf } from '@/flows/steps/doubts'
import type { Flow } from './places'

/** An evaluation that its evaluator has signed out of, or tried to. */
export interface SignedOut {
  workOrderId: string | null
  projectId: string | null
}

/**
 * The signatures are stored after the sign-out, when no list of the back end leads to them any more. So the phone notes
 * before it that they are owed, and the task lists lead back (`<OwedSignatures>`).
 */
export const owedSignatures = (flow: Flow, { projectId, workOrderId }: SignedOut) =>
  doubtAbout(`owedSignatures/${flow}/${projectId}/${workOrderId}`)

export const allOwed = (flow: Flow) =>
  doubtsOf(`owedSignatures/${flow}/`).map(([name, { tries }]) => {
    const [projectId, workOrderId] = name.split('/').slice(2)
    return { projectId, workOrderId, since: tries[0]!.at }
  })
