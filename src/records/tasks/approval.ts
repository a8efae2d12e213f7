import { sameCode, type Code, type Id, type Labels } from '../codes'

/** What one approver says of a task. */
export interface ApproverEntry {
  infoId: Id
  approvalUserId: Id
  approvalUserName: string
  approvalStatus: Code
  approvalTime?: string
  /** Why it was rejected. */
  remark?: string
}

/** One step of a task's approval. */
export interface ApprovalLevel {
  taskApprovalId: Id
  approvalType: Code
  approvalStatus: Code
  infos?: ApproverEntry[]
}

export const NOT_BEGUN = '00'
export const AWAITED = '10'
export const PASSED = '30'
export const REFUSED = '40'

export const APPROVAL_STATUSES: Labels = {
  '-1': '无审批人',
  [NOT_BEGUN]: '未开始',
  [AWAITED]: '待审核',
  20: '审核中',
  [PASSED]: '已通过',
  [REFUSED]: '已驳回',
}

/** Everybody of the level has to agree; otherwise one of them decides. */
const isForAll = ({ approvalType }: ApprovalLevel) => sameCode(approvalType, '10')
export const signWord = (level: ApprovalLevel) => (isForAll(level) ? '会签' : '或签')

/** Whom a level shows: where one has decided for all, those who took no part are left out. */
export const shownEntries = (level: ApprovalLevel) =>
  (level.infos ?? []).filter(
    ({ approvalStatus }) =>
      sameCode(level.approvalStatus, NOT_BEGUN) ||
      !sameCode(level.approvalType, '20') ||
      !sameCode(approvalStatus, NOT_BEGUN),
  )

/** What a user has to decide, with its level; the last one where there are several. */
export const ownEntry = (levels: ApprovalLevel[] = [], uid: unknown) =>
  levels
    .flatMap(({ taskApprovalId, infos = [] }) => infos.map((entry) => ({ taskApprovalId, entry })))
    .findLast(({ entry }) => sameCode(entry.approvalUserId, uid) && sameCode(entry.approvalStatus, AWAITED))
