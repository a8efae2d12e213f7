import { reactive, readonly } from 'vue'
import type { SystemInfo } from '@/platform/device'
import { $storage } from '@/platform/storage'

const state = reactive({
  /** The day chosen on the calendars, "yyyy-MM-dd". */
  chooseTime: '',
  /** Whether title bars offer the assistant; as the last run left it until the home menu tells anew. */
  isShowAiQA: $storage.get('SETSHOWAIQA') ?? false,
  equipmentParameters: {} as Partial<SystemInfo>,
})

/** State that several areas share. It is read as it stands and changed through its mutations alone. */
export const store = readonly(state)

export const mutations = {
  CHANGECHOOSETIME: (value: string) => void (state.chooseTime = value),
  SETSHOWAIQA: (value: boolean) => void (state.isShowAiQA = value),
  setparameters: (value: SystemInfo) => void (state.equipmentParameters = value),
}
