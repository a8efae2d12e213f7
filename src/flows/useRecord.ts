import { ref, shallowRef, type Ref, type ShallowRef } from 'vue'
import { mask, masked } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import type { ApiResult } from '@/utils/request'
import { accepted } from './accepted'
import { unlessOvertaken } from './afterLogin'
import { wholeOf } from './listTells'

type Request<T> = () => Promise<ApiResult<T> | undefined>

interface ShownRecord<T> {
  record: ShallowRef<T | undefined>
  failed: Ref<boolean>
  load: () => Promise<void>
  /**
   * The record for a decision: one that is on its way is waited for, one that did not come is asked for again. Undefined
   * when there is none.
   */
  upToDate: () => Promise<T | undefined>
}

interface Options<T> {
  eachShow?: boolean
  loaded?: (record: T) => void
  /** What an accepted answer with nothing in it tells: an empty list is no failure. */
  none?: NoInfer<T>
}

/** Who asks for a list has to say `none: []`: without it there is nothing to take from here. */
export function useRecord<Row>(
  request: Request<Row[]>,
  options?: Options<Row[]> & { none?: never },
): 'a list needs `none: []`'
/**
 * The record that a page shows, asked for at once, or with `eachShow` anew whenever the page shows.
 * `<LoadAgain v-if="failed" @click="load" />` offers another try when it does not arrive.
 */
export function useRecord<T>(request: Request<T>, options?: Options<T>): ShownRecord<T>
export function useRecord<T>(
  request: Request<T>,
  { eachShow, loaded, none }: Options<T> = {},
): ShownRecord<T> | string {
  const page = usePage()
  const record = shallowRef<T>()
  const failed = ref(false)
  let endSign = () => {}
  page.onHide(() => endSign())
  let newest = 0

  /** Under way. */
  let coming: Promise<void> | undefined

  function load() {
    const own: Promise<void> = ask().finally(() => coming === own && (coming = undefined))
    return (coming = own)
  }

  async function ask() {
    const asked = ++newest
    failed.value = false
    endSign()
    if (!record.value) endSign = mask('加载中', { block: false, coming: true })
    const isNewest = () => asked === newest
    const answer = await unlessOvertaken(isNewest, () => accepted(request))
    if (!isNewest()) return // what was searched for since decides
    endSign()
    if (!page.isOpen()) return // a visit would be signed in that its user has turned away from
    const told =
      answer && (Array.isArray(none) ? (wholeOf(answer as ApiResult<unknown[]>) as T) : (answer.data ?? none))
    if (!told) return void (failed.value = true)
    record.value = told
    loaded?.(told)
  }

  async function upToDate(): Promise<T | undefined> {
    if (coming || failed.value) await masked('加载中', () => coming ?? load())
    return coming ? upToDate() : failed.value ? undefined : record.value
  }

  if (eachShow) page.onShow(load)
  else void load()
  return { record, failed, load, upToDate }
}
