import { shallowRef } from 'vue'
import { api } from '@/api'
import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import { sameCode } from '@/records/codes'
import { tellFault } from '@/utils/request'
import { afterLogin } from './afterLogin'

interface Priority {
  label: string
  value: string
}

const KEY = 'workbench_standardtype_priority'

function knownHere(): Priority[] {
  const list = readJson<Priority[]>($storage.get(KEY) ?? undefined)
  return Array.isArray(list) ? list : []
}

/** The priorities of tasks. What the back end tells is kept on the phone, and stands in where no answer comes. */
export async function getPriorityList(): Promise<Priority[]> {
  const answer = await afterLogin(api.workbenchTask.getWorkbenchPriority).catch(tellFault)
  if (answer?.code !== 200 || !answer.data?.length) return knownHere()
  const list = answer.data.map(({ dictLabel, dictValue }) => ({ label: dictLabel, value: dictValue }))
  $storage.set(KEY, JSON.stringify(list))
  return list
}

/** Their names, at once as the phone knows them and soon as they are now. */
export function usePriorityNames() {
  const list = shallowRef(knownHere())
  void getPriorityList().then((newest) => (list.value = newest))
  return (priority: unknown) => list.value.find(({ value }) => sameCode(value, priority))?.label ?? ''
}
