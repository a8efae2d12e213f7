import type { BizFile } from '@/records/bizFile'
import { formOf } from './formOf'
import { isEnded, patienceFor, serverUrl, type ApiResult } from './request'
import { endSession, storedToken } from './session'

/** What a screen gets for an upload without an answer, or with one that cannot be read: the file may have arrived. */
export const NO_ANSWER: ApiResult<undefined> = { code: 404, msg: '文件上传失败', data: undefined }
export const isUnanswered = ({ code }: { code: number }) => code === NO_ANSWER.code

/** For a photo that belongs to nothing. The id may have been missing only because its record was loaded too early. */
export const NO_GROUP: ApiResult<undefined> = { code: 500, msg: '单据没有照片编号，请重新打开' }

/**
 * Uploads a file with its form fields. It passes by the request client: no notice and no lock against repeats. Without
 * an id for the file group that it names, nothing is sent.
 */
export async function uploadForm<T = BizFile>({
  path,
  file,
  part = 'file',
  fields = {},
  delay = 1000,
}: {
  path: string
  file?: File
  part?: string
  fields?: Record<string, string | number | undefined | null>
  /** The service needs a moment before a stored photo can be asked for. */
  delay?: number
}): Promise<ApiResult<T>> {
  if ('bizId' in fields && !fields.bizId) return NO_GROUP as ApiResult<T>
  const failed = NO_ANSWER as ApiResult<T>
  const token = storedToken()
  try {
    const response = await fetch(serverUrl(path), {
      method: 'POST',
      headers: { Authorization: token },
      body: formOf(fields, { [part]: file }),
      signal: AbortSignal.timeout(patienceFor(file?.size ?? 0)),
    })
    const answer: ApiResult<T> = response.status === 401 ? { code: 401 } : await response.json()
    if (isEnded(answer)) endSession(token)
    await new Promise((resolve) => setTimeout(resolve, delay))
    return typeof answer?.code === 'number' ? answer : failed
  } catch (error) {
    console.error(`[上传失败] ${path}`, error)
    return failed
  }
}
