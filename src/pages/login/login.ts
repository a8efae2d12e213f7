import { ref } from 'vue'
import { login as service } from '@/api/modules/login'
import { useSubmitLock } from '@/flows/useSubmitLock'
import { mask, notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { sameCode } from '@/records/codes'
import type { LoginRecord } from '@/records/loginRecord'
import { encrypt } from '@/utils/credentials'
import { forgetUser, forgetWork, ownsPages, startSession } from '@/utils/session'
import { startMessaging } from './calls'

export interface LoginForm {
  account: string
  password: string
  remember: boolean
  agreed: boolean
}

export const HOME = '/pages/index/index'
const TENANTS_WITH_WATCHWORD = [1, 2, 3]

async function keepLogin(form: LoginForm, record: LoginRecord) {
  $storage.set('nickName', record.nickName)
  $storage.set('tenantId', record.tenant_id)
  $storage.set('maxRoleKey', record.maxRoleKey)
  if (!form.remember) return
  $storage.set('userId', form.account)
  $storage.set('password', await encrypt(form.password))
  $storage.set('isRemember', true)
  $storage.set('isAgree', true)
}

/** `updated` settles once no update is offered any more. */
export function useLogin(page: Page, form: LoginForm, updated: () => Promise<unknown>) {
  const { busy, run } = useSubmitLock()
  /** Logged in, but for the watchword. */
  const newcomer = ref<LoginRecord>()

  function enter(record: LoginRecord) {
    const returns = !page.isOnlyPage() && ownsPages(record)
    if (!returns) {
      page.closeBelow()
      forgetWork()
    }
    // who goes on with a page goes on in the role in which it was opened
    if ($storage.get('roleKey') === undefined) $storage.set('roleKey', record.roleList?.[0]?.roleKey ?? '')
    startSession(record)
    void startMessaging()
    return returns ? page.back() : page.openPage(HOME, {}, 'replace')
  }

  async function send() {
    const close = mask('登录中')
    try {
      const password = (await encrypt(form.password)) ?? ''
      const answer = await service.login({ username: form.account, password, code: false, system: 2 })
      const { data: record } = answer
      // not before: a login without any answer keeps the remembered account
      forgetUser({ keepWork: true }) // whose it is shows when somebody enters
      if (answer.code !== 200 || !record)
        return void notice((answer.code !== 200 && answer.msg) || '登录失败，请稍后再试')
      await keepLogin(form, record)
      close()
      await updated()
      if (!TENANTS_WITH_WATCHWORD.some((tenant) => sameCode(tenant, record.tenant_id)))
        return await enter(record)
      newcomer.value = record
    } catch {
      // the user has been told
    } finally {
      close()
    }
  }

  function logIn() {
    if (form.agreed) void run(send)
    else notice('请先同意用户协议')
  }

  function passWatchword() {
    const record = newcomer.value!
    newcomer.value = undefined
    notice('验证通过')
    void run(() => new Promise((resolve) => page.later(() => resolve(enter(record)), 200)))
  }

  return { busy, newcomer, logIn, passWatchword }
}
