import { request, type ApiResult, type Method, type RequestOptions } from '@/utils/request'

/**
 * The forms in which an endpoint takes its argument. An endpoint is one row: method, path, how the argument travels,
 * and a time-out where it needs more than the usual one. `T` is the answer's `data`, `A` what a screen hands over.
 *
 *   getDetail: post<CareOrder, { careOrderId: Id }>('/careorder/nursing/custDetail'),
 *   getPhoto: get.path<BizFile[]>((bizId: Id) => `/careorder/nursing/getOrderPhoto/${part(bizId)}`),
 */
type Call<T, A> = [A] extends [void]
  ? () => Promise<ApiResult<T>>
  : undefined extends A
    ? (argument?: A) => Promise<ApiResult<T>>
    : (argument: A) => Promise<ApiResult<T>>

/** The argument of a paged list; the answer has `rows` and `total`. */
export type Paged<A = unknown> = A & { pageNum: number; pageSize: number }

/** A submission that is refused when it is repeated at once: it carries a number of its own. */
export type Guarded<A = unknown> = A & { operIdentification: string | number }

function form(method: Method) {
  /** The argument is the body, or the query of a GET. */
  function endpoint<T = unknown, A = void>(path: string, options?: RequestOptions): Call<T, A> {
    return ((argument?: unknown) => request<T>(method, path, argument, options)) as Call<T, A>
  }
  /** Values are written into the path; what a `body` function gives travels as well. */
  endpoint.path = <T = unknown, A extends unknown[] = [string | number]>(
    path: (...values: A) => string,
    { body, ...options }: RequestOptions & { body?: (...values: A) => unknown } = {},
  ) => {
    return (...values: A) => request<T>(method, path(...values), body?.(...values), options)
  }
  return endpoint
}

export const get = form('GET')
export const post = form('POST')
export const put = form('PUT')
export const del = form('DELETE')

/** A value within a path: encoded, but for the comma between the two halves of a position. */
export function part(value: unknown): string {
  return encodeURIComponent(value === undefined || value === null ? '' : String(value)).replaceAll('%2C', ',')
}
