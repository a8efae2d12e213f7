/*
 * Resets a password by SMS code, working from the phone number and not from a user of the call.
 * The sendSms route must come first: it notes the time for a registered number, and updatePwd
 * takes the code for that number only within a minute.
 */
import { fail, ok, open, type Area } from '../core.ts'
import { readPassword, sessions } from '../session.ts'
import { accountsOf, people } from './people.ts'

/** What every SMS of the sample service says. */
export const SMS_CODE = '246810'
const VALID = 60_000

/** A new password for whoever reads the phone's messages. */
export const password: Area = (world) => {
  const personal = world.use(people)
  const sent = new Map<string, number>()

  return {
    'POST /assistive/center/sendSms': open(({ body }) => {
      const { phonenumber = '' } = body as { phonenumber?: string }
      if (!accountsOf(phonenumber).length) return fail('该手机号未注册')
      sent.set(phonenumber, Date.now())
      return ok()
    }),

    'POST /assistive/center/updatePwd': open(({ body }) => {
      const { phonenumber = '', code, userName, password: encrypted } = body as Record<string, string>
      // A number without a noted time counts as sent at 0, so its age is far beyond VALID and the
      // code is refused.
      const isValid = code === SMS_CODE && Date.now() - (sent.get(phonenumber) ?? 0) < VALID
      if (!isValid) return fail('验证码错误或已失效')
      const accounts = accountsOf(phonenumber)
      if (accounts.length > 1 && !userName) return fail('该手机号对应多个账号，请输入账号', 409)
      const user = userName ? accounts.find(({ phone }) => phone === userName) : accounts[0]
      const text = readPassword(encrypted ?? '')
      if (!user) return fail('账号与手机号不匹配')
      if (!text) return fail('密码不能为空')
      personal(user).password = text
      sent.delete(phonenumber)
      const tokens = world.use(sessions)
      // A new password ends all sessions of that user, and of no other account on the same phone.
      for (const [token, { uid }] of tokens) if (uid === user.uid) tokens.delete(token)
      return ok()
    }),
  }
}
