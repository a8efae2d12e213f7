import type { Id } from '../codes'
import type { Grades } from './grades'

/** An evaluation outside projects that is still to be done. */
export interface PendingTask {
  executeTime: string
  /** What to hurry for. */
  executeTip?: string
  name: string
  phone: string
  sex: string
  age: number
  documentNum: string
  address: string
  workOrderId: Id
  custId: Id
  groupId: Id
  templateId: Id
}

/** An evaluation that has been done. */
export interface DoneTask extends Grades {
  signInTime?: string
  signOutTime?: string
  name: string
  sex: string
  documentNumber?: string
}

/** What a project's older lists are opened with, and ask with. */
export interface ProjectFilter {
  projectId?: Id
  executeTime?: string
  serviceCommunityId?: Id
}

/** A person whom an older list of a project still waits for. */
export type WaitingPerson = Omit<
  PendingTask,
  'executeTime' | 'executeTip' | 'address' | 'groupId' | 'templateId'
>

export interface ProjectCount {
  projectName: string
  serviceCommunityName: string
  pendingQuantity: number
}

export interface WaitingPeople extends ProjectCount {
  projectId?: Id
  pendingTaskVoList?: WaitingPerson[]
}

export interface DonePeople extends ProjectCount {
  doneTaskVoList?: DoneTask[]
}
