import { watch } from 'vue'
import { api } from '@/api'
import { useWholeList } from '@/flows/useWholeList'
import type { OrderCustomer } from '@/records/leasing/serviceWorkOrder'

/** The medical-insurance form of an order's customer, whose record names the file group. */
export function useInsurancePhotos(customer: () => OrderCustomer | undefined) {
  const group = () => customer()?.medicalInsurancePicture
  const list = useWholeList(() => api.workOrderDetail.getServicerPhoto(group()!))
  watch(group, (bizId) => bizId && list.reset())
  return list
}
