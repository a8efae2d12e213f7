import { constants, createPrivateKey, privateDecrypt } from 'node:crypto'
import { fail, ok, open, type Area, type World } from './core.ts'
import { people } from './personal/people.ts'
import { users, type SampleUser } from './users.ts'

/** Who holds which token. */
export const sessions = (_world: World) => new Map<string, SampleUser>()

/** Passwords arrive encrypted for the sample key pair, padded as 00 02 … 00 before the text. */
export function readPassword(text: string): string {
  try {
    const der = Buffer.from(process.env.VITE_PASSWORD_PRIVATE_KEY ?? '', 'base64')
    const key = createPrivateKey({ key: der, format: 'der', type: 'pkcs8' })
    // Node no longer takes this padding off by itself
    const block = privateDecrypt({ key, padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64'))
    return block.subarray(block.indexOf(0, 2) + 1).toString()
  } catch {
    return ''
  }
}

export const loginRecord = (user: SampleUser, token: string) => ({
  access_token: token,
  uid: user.uid,
  uname: user.phone,
  nickName: user.nickName,
  tenant_id: user.tenant,
  maxRoleKey: user.maxRoleKey,
  roleList: user.roles,
})

export const session: Area = (world) => {
  const tokens = world.use(sessions)
  return {
    'POST /auth/login': open(({ body }) => {
      const { username, password } = body as { username: string; password: string }
      const user = users.find((one) => one.phone === username)
      if (!user || readPassword(password) !== world.use(people)(user).password) return fail('账号或密码错误')
      const token = crypto.randomUUID()
      tokens.set(token, user)
      return ok(loginRecord(user, token))
    }),

    'DELETE /auth/logout': ({ request }) => {
      tokens.delete(request.headers.get('authorization') ?? '')
      return ok()
    },

    /** For trying out an ended session: the next request of that phone number, or of everyone, is refused. */
    'POST /auth/endSession': open(({ query }) => {
      for (const [token, user] of tokens) if (!query.phone || user.phone === query.phone) tokens.delete(token)
      return ok()
    }),
  }
}
