import { config } from '@/config'
import { notice } from '@/platform/feedback'
import { isOnline } from '@/platform/device'
import { open, stack } from '@/platform/pages'
import { $storage } from '@/platform/storage'

/** Every answer of the back end. */
export interface ApiResult<T = unknown> {
  /** 200 success, 401 the session has ended, 500 server error; a few endpoints have codes of their own. */
  code: number
  msg?: string
  data: T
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
const REPEAT_WINDOW = 1500
const LOGIN_PAGE = '/pages/login/index'

/** What went wrong on the way, with the notice that the user has seen. */
export class RequestFailure extends Error {}

export const isEnded = (answer: { code: number }) => answer.code === 401

export const serverUrl = (path: string) => `${config.baseUrl.replace(/\/$/, '')}/${path.replace(/^\//, '')}`

/** The last submission that was let through; the same address and method are refused for a moment. */
let lastSubmission = ''

function refuseRepeat(method: Method, path: string, body: unknown) {
  if (!(body as { operIdentification?: unknown } | undefined)?.operIdentification) return
  const submission = `${method} ${path}`
  if (submission === lastSubmission) {
    void notice('请勿重复请求')
    throw new RequestFailure('请勿重复请求')
  }
  lastSubmission = submission
  setTimeout(() => (lastSubmission = ''), REPEAT_WINDOW)
}

function queryText(query: object): string {
  const pairs = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  return pairs.length ? `?${new URLSearchParams(pairs.map(([name, value]) => [name, String(value)]))}` : ''
}

const storedToken = () => $storage.get<string>('token') ?? ''
let openingLogin = false

/** Several answers can tell that the session has ended: the first one opens the login page. */
async function endSession(token: string) {
  if (token !== storedToken()) return // a late answer to an older session
  $storage.remove('token', 'uid')
  if (openingLogin || stack.some((page) => `/${page.route}` === LOGIN_PAGE)) return
  openingLogin = true
  await open(LOGIN_PAGE)
  openingLogin = false
  void notice('登录失效，请重新登录') // after the notices of the pages that asked
}

const GATEWAY_FAILURES = [502, 503, 504]

function noticeOf(error: unknown): string {
  const name = (error as Error)?.name
  if (name === 'TimeoutError' || name === 'AbortError') return '请求超时，请重新请求'
  if (error instanceof RequestFailure) return error.message
  const text = (error as Error)?.message ?? ''
  if (/resolve host|NAME_NOT_RESOLVED/i.test(text)) return '网络异常，DNS解析失败'
  if (/Failed to connect|CONNECTION_REFUSED/i.test(text)) return '后端接口异常，请联系管理员'
  return '网络异常，请检查网络连接' // browsers tell no more than that the request failed
}

async function readAnswer(response: Response, responseType?: 'text'): Promise<ApiResult> {
  if (GATEWAY_FAILURES.includes(response.status)) throw new RequestFailure('后端接口异常，请联系管理员')
  const text = await response.text()
  if (!text && response.ok) return {} as ApiResult
  try {
    const answer = JSON.parse(text)
    if (answer && typeof answer === 'object' && (response.ok || 'code' in answer)) return answer
  } catch {
    // falls through: plain text, a page of a proxy or a cut-off answer
  }
  if (responseType === 'text' && response.ok) return { code: 200, data: text }
  throw new RequestFailure('网络异常，请检查网络连接')
}

/** Sends a request to the back end. Resolves with every answer, whatever its code; rejects after a notice. */
export async function request<T>(
  method: Method,
  path: string,
  argument?: unknown,
  options: RequestOptions = {},
): Promise<ApiResult<T>> {
  refuseRepeat(method, path, argument)
  const url = serverUrl(path) + (method === 'GET' && argument ? queryText(argument) : '')
  const sent = performance.now()
  const token = storedToken()
  try {
    const response = await fetch(url, {
      method,
      headers: {
        na: 'orvanta',
        Authorization: token,
        ...(method === 'GET' ? {} : { 'Content-Type': 'application/json' }),
        ...options.headers,
      },
      // some endpoints take JSON text that the screen has written itself
      body:
        method === 'GET'
          ? undefined
          : typeof argument === 'string'
            ? argument
            : JSON.stringify(argument ?? {}),
      signal: AbortSignal.timeout(options.timeout ?? TIMEOUT),
    })
    const answer = await readAnswer(response, options.responseType)
    console.log(`[接口耗时] ${path}: ${Math.round(performance.now() - sent)}ms`)
    if (isEnded(answer)) void endSession(token)
    if (answer.code === 500 && !answer.msg) answer.msg = '后端接口异常'
    return answer as ApiResult<T>
  } catch (error) {
    const text = isOnline() ? noticeOf(error) : '网络异常，请检查网络连接'
    console.error(`[请求失败] ${method} ${path}`, { error, notice: text })
    if (!options.quiet) void notice(text)
    throw error
  }
}
