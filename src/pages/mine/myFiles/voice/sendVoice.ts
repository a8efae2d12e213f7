import { api } from '@/api'
import { newGroupId } from '@/records/bizFile'
import type { ApiResult } from '@/utils/request'

/** Stores a recording and hands its address to `use`; a new one is stored at each try. */
export async function sendVoice(
  file: File,
  use: (body: { voiceprintFile: string }) => Promise<ApiResult>,
  { named = false } = {},
): Promise<ApiResult> {
  const form = new FormData()
  if (named) form.append('bizId', newGroupId())
  form.append('file', file, file.name)
  const stored = await api.myFiles.uploadAudio(form)
  if (stored.code !== 200) return stored
  return stored.data?.url ? use({ voiceprintFile: stored.data.url }) : { code: 500, msg: '上传失败' }
}
