import { newGroupId } from '@/records/bizFile'
import type { ApiResult } from '@/utils/request'
import { uploadForm } from '@/utils/upload'

/** Stores a recording and hands its address to `use`; a new one is stored at each try. */
export async function sendVoice(
  file: File,
  use: (body: { voiceprintFile: string }) => Promise<ApiResult>,
  { named = false } = {},
): Promise<ApiResult> {
  const fields = named ? { bizId: newGroupId() } : {}
  const { code, msg, data } = await uploadForm({ path: '/file/uploadAudio', file, fields })
  if (code === 200 && data?.url) return use({ voiceprintFile: data.url })
  return code === 200 ? { code: 500, msg: '上传失败' } : { code, msg: msg || '上传失败' }
}
