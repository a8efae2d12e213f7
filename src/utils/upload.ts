import type { BizFile } from '@/records/bizFile'
import { $storage } from '@/platform/storage'
import { serverUrl, type ApiResult } from './request'

/** What a screen gets for an upload without an answer, or with one that cannot be read: the file may have arrived. */
export const NO_ANSWER: ApiResult<undefined> = { code: 404, msg: '文件上传失败', data: undefined }
export const isUnanswered = ({ code }: { code: number }) => code === NO_ANSWER.code

/**
 * Uploads a file with its form fields. It passes by the request client: no notice, no lock against repeats, and an
 * ended session is a failed upload like any other. Without an id for the file group that it names, nothing is sent: the
 * file would belong to no record.
 */
export async function uploadForm<T = BizFile>({
  path,
  file,
  part = 'file',
  fields = {},
  timeout = 60_000,
  delay = 1000,
}: {
  path: string
  file?: File
  part?: string
  fields?: Record<string, string | number | undefined | null>
  timeout?: number
  /** The service needs a moment before a stored photo can be asked for. */
  delay?: number
}): Promise<ApiResult<T>> {
  const failed = NO_ANSWER as ApiResult<T>
  if ('bizId' in fields && !fields.bizId) return failed
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => value != null && form.append(name, String(value)))
  if (file) form.append(part, file, file.name)
  try {
    const response = await fetch(serverUrl(path), {
      method: 'POST',
      headers: { Authorization: $storage.get('token') ?? '' },
      body: form,
      signal: AbortSignal.timeout(timeout),
    })
    const answer = (await response.json()) as ApiResult<T>
    await new Promise((resolve) => setTimeout(resolve, delay))
    return typeof answer?.code === 'number' ? answer : failed
  } catch (error) {
    console.error(`[上传失败] ${path}`, error)
    return failed
  }
}
