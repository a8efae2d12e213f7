/*
 * Says for each kind of work order what the time dialog asks and which request stores the answer.
 * `move` in useBookings.ts picks one of the three, hands the question to the dialog and calls
 * `send` with the time typed; `done` is the text for success.
 */
import { api } from '@/api'
import type { TimeQuestion } from '@/components/dialogs/TimeDialog.vue'
import { pickUpQuestion } from '@/flows/leasing/timeQuestions'
import type { Id } from '@/records/codes'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import type { ApiResult } from '@/utils/request'

/** How the time of an order is changed. */
interface TimeChange extends Omit<TimeQuestion, 'submit'> {
  send: (
    order: ServiceWorkOrder,
    change: { appointTime: string; operIdentification: Id },
    pickSignUp: Id,
  ) => Promise<ApiResult>
  done: string
}

/**
 * No `pickSignUp` is sent for this kind, and the empty `preset` is handed to the dialog as its
 * starting time.
 */
export const adaptationTime: TimeChange = {
  title: '修改时间:',
  placeholder: '适配修改时间',
  preset: '',
  send: ({ custId, workOrderId }, change) =>
    api.taskReservation.reservation4Edit({ custId, workOrderId, isSyncAllo: false, ...change }),
  done: '修改时间成功',
}

export const configurationTime: TimeChange = {
  title: '修改时间:',
  placeholder: '配置修改时间',
  preset: '',
  missing: '时间不能为空',
  send: ({ workOrderId }, change) => api.reservedConfigurationSheet.updateTime({ workOrderId, ...change }),
  done: '修改成功',
}

/**
 * The only kind with a second question; its answer reaches `send` as `pickSignUp`.
 */
export const recyclingTime: TimeChange = {
  title: '修改时间：',
  placeholder: '回收修改时间',
  optional: true,
  choice: pickUpQuestion,
  send: ({ workOrderId }, change, pickSignUp) =>
    api.recovery.changeExeTime({ workOrderId, pickSignUp, ...change }),
  done: '修改成功',
}
