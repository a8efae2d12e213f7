/** From a template the back end makes the tasks of all executors, one for each of its times. */
export interface WorkbenchTaskTemplate {
  taskType: string
  taskName: string
  taskDescription: string
  priority: string
  /** 10 once, 20 each day, 30 each working day, 40 each week, 50 each month. */
  executionFrequency: string
  effectiveDate: string
  /** JSON text of an `ExecutionRule`. */
  executionTimeRule: string
  executionType: '40'
  /** The ids of the executors, joined by commas. */
  executionValue: string
  ontimeRewardPoints: string
  unfinishedPenaltyPoints: string
  // a task that is handed in
  allowedOvertime?: string
  /** The unit of `allowedOvertime`: 10 hours, 20 days, 30 months. */
  allowedType?: string
  /** 10 added, 20 subtracted. */
  overtimePointsType?: string
  overtimePoints?: string
  attachmentRequired?: number
  closable?: number
  workbenchTaskTemplateApprovals?: TemplateApproval[]
  // a task that is reached
  achievementType?: string
  achievementSubtype?: string
  achievementCustType?: string
  achievementQuota?: string
}

export interface TemplateApproval {
  approverType: '10'
  /** 10: everybody has to agree. */
  approvalType: string
  sortOrder: number
  approverValue: string
}

/** When a task begins and ends: once, on each day, or on the days of a week or month. */
export type ExecutionRule = Partial<
  Record<
    | 'startTime'
    | 'endTime'
    | 'dayStartTime'
    | 'dayEndTime'
    | 'weekStartDay'
    | 'weekEndDay'
    | 'monthStartDay'
    | 'monthEndDay',
    string
  >
>
