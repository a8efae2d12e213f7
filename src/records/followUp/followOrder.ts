import type { Code, Id } from '../codes'

/** A colleague's order that can be followed. Whatever else the back end puts into it travels back with it. */
export interface FollowOrderRow {
  orderId: Id
  appointTime?: string
  signInTime?: string
  executorName?: string
  executorPhone?: string
  address?: string
}

export interface FollowOrderQuery {
  zoneId: Id
  achievementSubtype: Code
  startTime: string
  endTime: string
  executorName: string
  taskId?: Id
}

/** What is asked for and sent with the chosen order; where both have a field, the order's holds. */
export const followBody = (
  { taskId, achievementSubtype, zoneId }: FollowOrderQuery,
  order: FollowOrderRow,
) => ({
  ...(taskId !== undefined && { taskId }),
  achievementSubtype,
  zoneId,
  ...order,
})
export type FollowBody = ReturnType<typeof followBody>
