/** Visits to leasing customers, as the sales person carries them out. */
import { vi } from 'vitest'
import type { ServiceWorkOrder } from '@/records/leasing/serviceWorkOrder'
import { openScreens, type Ask } from './phone'

// it draws on a canvas, and reads in a worker
vi.mock('@/components/pdf/openPdf', () => ({ openPdf: async () => ({ ratios: [], close() {} }) }))

const sales = { as: 5 }

/** The newest order of a kind that is over. */
const executed = (kind: 'adapt' | 'allo') => ({
  ...sales,
  async query(ask: Ask) {
    const { data } = await ask<{ data: ServiceWorkOrder[] }>(`/assistive/${kind}/getAppointCusInfo`)
    const { workOrderId, custName } = data.find(({ implStatus }) => implStatus === '3')!
    return { workOrderId, custName }
  },
})

openScreens({
  '/pages/aptamerManage/taskExecute': sales,
  '/pages/aptamerManage/taskReservation': sales,
  '/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/workList/addPhoto': executed('adapt'),
  '/pages/configurationManage/assistiveWorkOder/assistiveWorkOderDetail': executed('adapt'),
  '/pages/configurationManage/recoveryWorkOder/recoveryWorkOderDetail': executed('allo'),
  '/pages/configurationManage/reservedConfigurationSheet': sales,
  '/pages/configurationManage/showPdf': executed('allo'),
  '/pages/configurationManage/taskExecute': sales,
  '/pages/configurationManage/taskReservation': sales,
  '/pages/configurationManage/workOder/addPhoto': executed('allo'),
  '/pages/configurationManage/workOder/changeAssistive': executed('allo'),
  '/pages/configurationManage/workOder/workOrderDetail': executed('allo'),
  '/pages/myCustomer/myCustomer': { ...sales, query: { custId: '50016' } },
  '/pages/recovery/index': sales,
})
