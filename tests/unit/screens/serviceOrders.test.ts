/** Visits to leasing customers, as the sales person carries them out. */
import { vi } from 'vitest'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { openScreens, type Ask } from './phone'

// it draws on a canvas, and reads in a worker
vi.mock('@/components/pdf/openPdf', () => ({ openPdf: async () => ({ ratios: [], close() {} }) }))

const sales = { as: 5 }

/** A customer's order, or the newest one that is over. */
const order = (kind: 'adapt' | 'allo', name?: string) => ({
  ...sales,
  async query(ask: Ask) {
    const { data } = await ask<{ data: ServiceWorkOrder[] }>(`/assistive/${kind}/getAppointCusInfo`)
    const wanted = (one: ServiceWorkOrder) => (name ? one.custName === name : one.implStatus === '3')
    const { workOrderId, custId, custName, implStatus, zoneId, alloWorkOrderId } = data.find(wanted)!
    return { workOrderId, custId, custName, implStatus, zoneId, alloWorkOrderId }
  },
})

openScreens({
  '/pages/aptamerManage/configTable': order('adapt', '滕建国'),
  '/pages/aptamerManage/executeInfo': order('adapt', '沈阿宝'),
  '/pages/aptamerManage/phoneAdaptation': order('adapt', '沈阿宝'),
  '/pages/aptamerManage/taskExecute': sales,
  '/pages/aptamerManage/taskReservation': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/addPhoto': {
    ...order('adapt'),
    startsEmpty: true,
  },
  '/pages/configurationManage/assistiveWorkOder/assistiveWorkOderDetail': order('adapt'),
  '/pages/configurationManage/executeInfo': order('allo', '熊正华'),
  '/pages/configurationManage/recoveryWorkOder/recoveryWorkOderDetail': order('allo'),
  '/pages/configurationManage/reservedConfigurationSheet': sales,
  '/pages/configurationManage/showPdf': { ...order('allo'), startsEmpty: true },
  '/pages/configurationManage/taskExecute': sales,
  '/pages/configurationManage/taskReservation': sales,
  '/pages/configurationManage/workOder/addPhoto': { ...order('allo'), startsEmpty: true },
  '/pages/configurationManage/workOder/changeAssistive': order('allo'),
  '/pages/configurationManage/workOder/workOrderDetail': order('allo'),
  '/pages/myCustomer/myCustomer': { ...sales, query: { custId: '50016' } },
  '/pages/recovery/index': sales,
  '/pages/recovery/recExecution/index': order('allo', '奚桂珍'),
})
