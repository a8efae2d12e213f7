import { api } from '@/api'
import type { TimeQuestion } from '@/components/dialogs/TimeDialog.vue'
import { isBookedAt } from '@/flows/leasing/bookedVisits'
import type { IsSent } from '@/flows/steps/subject'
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
  holds: (order: ServiceWorkOrder, isSent: IsSent) => Promise<boolean | undefined>
  done: string
}

export const adaptationTime: TimeChange = {
  title: '修改时间:',
  placeholder: '适配修改时间',
  preset: '',
  send: ({ custId, workOrderId }, change) =>
    api.taskReservation.reservation4Edit({ custId, workOrderId, isSyncAllo: false, ...change }),
  holds: (order, isSent) => isBookedAt(api.taskReservation.getSuccessInfo, order, isSent),
  done: '修改时间成功',
}

export const configurationTime: TimeChange = {
  title: '修改时间:',
  placeholder: '配置修改时间',
  preset: '',
  missing: '时间不能为空',
  send: ({ workOrderId }, change) => api.reservedConfigurationSheet.updateTime({ workOrderId, ...change }),
  holds: (order, isSent) => isBookedAt(api.reservedConfigurationSheet.getCardInfo, order, isSent),
  done: '修改成功',
}

export const recyclingTime: TimeChange = {
  title: '修改时间：',
  placeholder: '回收修改时间',
  optional: true,
  choice: {
    label: '师傅上门取件：',
    options: [
      { text: '是', value: '1' },
      { text: '否', value: '0' },
    ],
    missing: '请选择是否上门取件！',
    preset: '',
  },
  send: ({ workOrderId }, change, pickSignUp) =>
    api.recovery.changeExeTime({ workOrderId, pickSignUp, ...change }),
  holds: (order, isSent) => isBookedAt(() => api.recovery.getUnExecutionInfo(), order, isSent),
  done: '修改成功',
}
