import { liftMasks, notice } from '@/platform/feedback'
import { open, stack } from '@/platform/pages'
import { readJson } from '@/platform/query'
import { $storage } from '@/platform/storage'
import { sameCode, type Id } from '@/records/codes'
import type { LoginRecord } from '@/records/loginRecord'
import { setAccountManagement } from './editAccount'

const LOGIN_PAGE = '/pages/login/index'

/** What the last home menu has told of the user's rights. */
const GRANTS = ['SETSHOWAIQA', 'SHOWCRM', 'SHOWRANKING'] as const
/** What the visits that are open go on with after their user has logged in again. */
const WORK = ['roleKey', 'actualContentList', 'lifeDataInfo', 'AiChatData', ...GRANTS] as const
const USER = ['userId', 'uid', 'uname', 'nickName', 'password', 'isRemember', 'isAgree', 'roleName'] as const

/**
 * What outlives its user's logout: what is typed of customers and not sent yet, the vital signs of an order under its
 * number, the care project chosen, and a sale request that is being prepared.
 */
const isEntry = (key: string) =>
  ['lifeData', 'addClueInfo', 'projectId', 'saleRequest'].includes(key) || /^\d+$/.test(key)

function forgetEntriesOfOthers(uid: Id) {
  const author = $storage.get('enteredBy') ?? owner
  if (!sameCode(author, uid)) $storage.remove(...$storage.keys().filter(isEntry))
  $storage.set('enteredBy', uid)
}

/** Vital signs that wait for their author belong to an order; whose they are, a phone without a user needn't tell. */
function forgetName() {
  const { name, ...vitals } = readJson<{ name?: string }>($storage.get('lifeData')) ?? {}
  if (name) $storage.set('lifeData', JSON.stringify(vitals))
}

export const forgetWork = () => $storage.remove(...WORK)
/** What a login or logout takes from the phone; the stored accounts stay. */
export function forgetUser({ keepWork = false } = {}) {
  leaving = ''
  $storage.remove(...USER, ...(keepWork ? [] : WORK))
  forgetName()
}

/** Whose pages are open, also while the login page lies over them. */
let owner = $storage.get('uid')
export const currentUser = () => String(owner ?? '')
export const ownsPages = ({ uid }: LoginRecord) => sameCode(owner, uid)

let started = -Infinity
/** A session that the back end ends at once would end again: nobody logs in by itself then. */
export const hasJustStarted = () => performance.now() - started < 15_000

/** The token of a session that its user is about to leave. */
let leaving = ''
export const storedToken = () => $storage.get('token') ?? leaving
let waiting: (() => void)[] = []

/** What waits goes on once its page shows again: what that loads anew by itself is not asked for twice. */
function goOn() {
  const resumed = waiting
  waiting = []
  setTimeout(() => resumed.forEach((resume) => resume()))
}

/**
 * Its user logs out. Requests still carry the token, and that the session has ended is no news; but whoever starts the
 * application next finds nobody logged in, also when no answer comes. The returned function goes on with it after all.
 */
export function leaveSession(): () => void {
  const password = $storage.get('password')
  leaving = storedToken()
  $storage.remove('token', 'password')
  return () => {
    $storage.set('token', leaving)
    $storage.set('password', password)
    leaving = ''
    goOn()
  }
}

/** From here on requests carry the user's token. */
export function startSession(record: LoginRecord) {
  forgetEntriesOfOthers(record.uid)
  owner = record.uid
  started = performance.now()
  $storage.set('token', record.access_token)
  $storage.set('uid', record.uid)
  $storage.set('uname', record.uname)
  $storage.set('nickName', record.nickName)
  setAccountManagement(record)
  goOn()
}

let openingLogin = false

/** Several answers can tell that the session has ended: the first one opens the login page over what is open. */
async function openLogin() {
  $storage.remove('token', 'uid')
  void hasComeBack().then(liftMasks())
  if (openingLogin || stack.some((page) => `/${page.route}` === LOGIN_PAGE)) return
  openingLogin = true
  await open(LOGIN_PAGE)
  openingLogin = false
  notice('登录失效，请重新登录') // after the notices of the pages that asked
}

/** The back end no longer knows a token. */
export function endSession(token: string) {
  if (token === storedToken() && !leaving) void openLogin() // else it is a late answer to an older session
}

/**
 * Waits for the next login when the session has ended. True when the same user has come back, who finds the open pages
 * as they were: what was under way can go on.
 */
export async function hasComeBack(): Promise<boolean> {
  const user = owner
  if (!$storage.get('token')) await new Promise<void>((resolve) => waiting.push(resolve))
  return sameCode(user, owner)
}
