import { systemInfo, type SystemInfo } from '@/platform/device'
import { mutations, store } from './store'

export async function getDeviceInfo(): Promise<SystemInfo> {
  if (!store.equipmentParameters.model) mutations.setparameters(systemInfo())
  return store.equipmentParameters as SystemInfo
}

/** Scans a QR or bar code; `result` holds its text. Rejects when the scan is cancelled or fails. */
export const scanQRCode = async () => (await import('@/platform/scanner')).scanCode()
