import { config } from '@/config'
import { notice, tellFailure } from '@/platform/feedback'
import { isOnline } from '@/platform/device'
import { endSession, storedToken } from './session'
import { upload } from '@/platform/uploader'

/** Every answer of the back end. */
export interface ApiResult<T = unknown> {
  /** 200 success, 401 the session has ended, 500 server error; a few endpoints have codes of their own. */
  code: number
  msg?: string
  /** Missing when there is nothing to tell, also in an accepted answer. */
  data?: T
  /** Paged lists: the rows of the page asked for, and the number of all rows. */
  rows?: T extends (infer Row)[] ? Row[] : unknown[]
  total?: number
  message?: string
}

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

export interface RequestOptions {
  timeout?: number
  headers?: Record<string, string>
  /** The endpoint answers plain text instead of a record: it arrives as `data`. */
  responseType?: 'text'
  /** The user does not wait for it: a failure must not cover the notice of what the user does. */
  quiet?: boolean
}

const TIMEOUT = 6000
/** No form is longer: what is carries photos, recordings or signatures. */
const LONGEST_FORM = 5000
const EVIDENCE_TIMEOUT = 60_000
/** Bytes in a millisecond on a line that is just good enough. */
const SLOWEST = 10

/** How long a request may take that carries so many bytes. */
export const patienceFor = (size: number) =>
  size > LONGEST_FORM ? EVIDENCE_TIMEOUT + size / SLOWEST : TIMEOUT

/** From here on the user waits long enough to ask how far it is. */
const LARGE = 1_000_000

const REPEAT_WINDOW = 1500

/** No answer came; `message` is the notice that the user has seen. */
export class RequestFailure extends Error {
  constructor(
    message: string,
    /** The back end has heard nothing of it; it may have carried it out; or it may still be at it. */
    readonly fate: 'unsent' | 'lost' | 'late' = 'lost',
    options?: ErrorOptions,
  ) {
    super(message, options)
  }
}

/** For a `catch`: a failed request has told its notice; anything else is a fault of ours, for the console. */
export function tellFault(error: unknown): undefined {
  if (!(error instanceof RequestFailure)) console.error(error)
}

/** What stands for the answer of a service that says nothing: it may have failed after it had done what it was asked. */
export const SERVICE_FAULT = '后端接口异常'

/** For `then`: what the user reads instead where a load is refused without a reason. */
export const withoutReason =
  (text: string) =>
  <Answer extends { msg?: string }>(answer: Answer): Answer =>
    answer.msg === SERVICE_FAULT ? { ...answer, msg: text } : answer

export const isEnded = (answer: { code: number }) => answer.code === 401

export const serverUrl = (path: string) => `${config.baseUrl}/${path.replace(/^\//, '')}`

/** The last submission that was let through; the same address and method are refused for a moment. */
let lastSubmission = ''

function refuseRepeat(method: Method, path: string, body: unknown) {
  if (!(body as { operIdentification?: unknown } | undefined)?.operIdentification) return
  const submission = `${method} ${path}`
  if (submission === lastSubmission) {
    notice('请勿重复请求')
    throw new RequestFailure('请勿重复请求', 'unsent')
  }
  lastSubmission = submission
  setTimeout(() => (lastSubmission = ''), REPEAT_WINDOW)
}

function queryText(query: object): string {
  const pairs = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  return pairs.length ? `?${new URLSearchParams(pairs.map(([name, value]) => [name, String(value)]))}` : ''
}

const GATEWAY_FAILURES = [502, 503, 504]
export const NO_NETWORK = '网络异常，请检查网络连接'

function failureOf(error: unknown, wasOnline: boolean): RequestFailure {
  if (error instanceof RequestFailure) return error
  const { name, message = '' } = error as Error
  const failure = (text: string, fate: RequestFailure['fate']) =>
    new RequestFailure(isOnline() ? text : NO_NETWORK, fate, { cause: error })
  if (name === 'TimeoutError' || name === 'AbortError') return failure('请求超时，请重新请求', 'late')
  if (/resolve host|NAME_NOT_RESOLVED/i.test(message)) return failure('网络异常，DNS解析失败', 'unsent')
  if (/Failed to connect|CONNECTION_REFUSED/i.test(message))
    return failure('后端接口异常，请联系管理员', 'unsent')
  return failure(NO_NETWORK, wasOnline ? 'lost' : 'unsent') // browsers tell no more than that it failed
}

/** A service writes null for what it does not have. From here on that is missing, as the records' types say. */
function dropNulls(record: object) {
  for (const [name, value] of Object.entries(record)) {
    if (value === null && !Array.isArray(record)) (record as Record<string, unknown>)[name] = undefined
    else if (value && typeof value === 'object') dropNulls(value)
  }
}

async function readAnswer(response: Response, responseType?: 'text'): Promise<ApiResult> {
  if (response.status === 401) {
    const answer: Partial<ApiResult> | null = await response.json().catch(() => null) // a gateway writes what it likes
    return { code: 401, msg: answer?.msg }
  }
  if (GATEWAY_FAILURES.includes(response.status)) throw new RequestFailure('后端接口异常，请联系管理员')
  const text = await response.text()
  if (!text && response.ok) return {} as ApiResult
  try {
    const answer = JSON.parse(text)
    if (answer && text.includes('null')) dropNulls(answer)
    if (answer && typeof answer === 'object' && (response.ok || 'code' in answer)) return answer
  } catch {
    // falls through: plain text, a page of a proxy or a cut-off answer
  }
  if (responseType === 'text' && response.ok) return { code: 200, data: text }
  throw new RequestFailure(NO_NETWORK)
}

/** What a form weighs that travels with its files. */
const weigh = (form: FormData) =>
  [...form.values()].reduce((sum, part) => sum + (typeof part === 'string' ? part.length : part.size), 0)

let isQuiet = false

/** For what is asked in passing: its failure says nothing of what the user does. */
export function quietly<T>(ask: () => Promise<T>): Promise<T> {
  isQuiet = true
  try {
    return ask()
  } finally {
    isQuiet = false
  }
}

/**
 * Sends a request to the back end; a `FormData` travels as it is, with its files. Resolves with every answer, whatever its code;
 * rejects after a notice.
 */
export async function request<T>(
  method: Method,
  path: string,
  argument?: unknown,
  options: RequestOptions = {},
): Promise<ApiResult<T>> {
  const quiet = options.quiet || isQuiet // of its caller: other requests begin before this one ends
  refuseRepeat(method, path, argument)
  const url = serverUrl(path) + (method === 'GET' && argument ? queryText(argument) : '')
  // some endpoints take JSON text that the screen has written itself
  const isWritten = typeof argument === 'string' || argument instanceof FormData
  const body = method === 'GET' ? undefined : isWritten ? argument : JSON.stringify(argument ?? {})
  const size = body instanceof FormData ? weigh(body) : (body?.length ?? 0)
  const sent = performance.now()
  const wasOnline = isOnline()
  const token = storedToken()
  try {
    const send = body instanceof FormData && size > LARGE ? upload : fetch
    const response = await send(url, {
      method,
      headers: {
        na: 'orvanta',
        Authorization: token,
        ...(typeof body === 'string' && { 'Content-Type': 'application/json' }),
        ...options.headers,
      },
      body,
      cache: 'no-store', // the next user of the phone must not find it
      signal: AbortSignal.timeout(Math.max(options.timeout ?? 0, patienceFor(size))),
    })
    const answer = await readAnswer(response, options.responseType)
    console.log(`[接口耗时] ${path}: ${Math.round(performance.now() - sent)}ms`)
    if (isEnded(answer)) endSession(token)
    else if (answer.code !== 200) answer.msg ||= SERVICE_FAULT // screens show it: a refusal must not pass in silence
    return answer as ApiResult<T>
  } catch (error) {
    const failure = failureOf(error, wasOnline)
    console.error(`[请求失败] ${method} ${path}`, { error, notice: failure.message })
    if (!quiet) tellFailure(failure.message)
    throw failure
  }
}
