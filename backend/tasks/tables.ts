import type { ApprovalLevel, ApproverEntry } from '../../src/records/tasks/approval.ts'
import type { WorkbenchTask } from '../../src/records/tasks/workbenchTask.ts'
import type { ExecutionRule, WorkbenchTaskTemplate } from '../../src/records/tasks/workbenchTaskTemplate.ts'

export interface Template extends WorkbenchTaskTemplate {
  rule: ExecutionRule
  publisherId: string
  publishedAt: string
  /** The windows that have tasks, by their beginnings. */
  begun: Set<string>
}

export type Level = ApprovalLevel & { infos: ApproverEntry[] }

export interface Task extends WorkbenchTask {
  taskId: string
  taskType: string
  status: string
  startTime: string
  endTime: string
  executorId: string
  attachmentId: string
  approvalVoList: Level[]
  publisherId: string
  /** When it can no longer be handed in. */
  deadline: string
  /** When it was approved, reached, missed or closed. */
  settledAt?: string
}

export type Publish = (template: WorkbenchTaskTemplate, publisherId: string, publishedAt?: string) => void
