import { doubtsOf } from '@/flows/steps/doubts'
import type { Flow } from './places'

const NAME = 'owedSignatures'

/**
 * The signatures are stored after the sign-out, when no list of the back end leads to them any more. The phone keeps them
 * in mind under this name, and the sign-out, while it is in doubt, under one that begins so: the task lists lead back.
 */
export const owedName = (flow: Flow, projectId: string | null, workOrderId: string | null) =>
  `${NAME}/${flow}/${projectId}/${workOrderId}`

export const allOwed = (flow: Flow) =>
  doubtsOf(`${NAME}/${flow}/`).map(([name, { tries }]) => {
    const [projectId, workOrderId] = name.split('/').slice(2)
    return { projectId, workOrderId, since: tries[0]!.at }
  })
