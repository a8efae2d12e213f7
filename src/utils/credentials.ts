import { config } from '@/config'
import { notice } from '@/platform/feedback'

/**
 * Passwords neither travel nor rest in plain text: RSA with PKCS#1 v1.5 padding under the key pair of the back end.
 * The libraries are fetched on first use, so that the login form appears without waiting for them.
 */
const rsa = () =>
  import('jsencrypt').catch((error) => {
    notice('网络异常，请检查网络连接')
    throw error
  })

/** What the key's 64 bytes hold beside the padding. */
const LONGEST = 53

/** Base64 text, another one each time; undefined for a text that is too long. */
export async function encrypt(text: string): Promise<string | undefined> {
  if (!config.passwordPublicKey) {
    notice('此版本未配置密码公钥，无法登录，请联系管理员')
    throw new Error('the build has no VITE_PASSWORD_PUBLIC_KEY')
  }
  if (new TextEncoder().encode(text).length > LONGEST) return undefined // the library counts characters
  const { JSEncrypt } = await rsa()
  const key = new JSEncrypt()
  key.setPublicKey(config.passwordPublicKey)
  return key.encrypt(text) || undefined
}

/** Undefined for a missing text and for one of another key. */
export async function decrypt(text: string | undefined): Promise<string | undefined> {
  if (!text || !config.passwordPrivateKey) return undefined
  const { JSEncrypt } = await rsa()
  const key = new JSEncrypt()
  key.setPrivateKey(config.passwordPrivateKey)
  return key.decrypt(text) || undefined
}

/** Signs a request's parameters for the health-device service: 64 upper-case hexadecimal digits. */
export async function generateSignature(parameters: object, key: string): Promise<string> {
  const [{ hmac }, { sha256 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/hmac.js'),
    import('@noble/hashes/sha2.js'),
    import('@noble/hashes/utils.js'),
  ])
  const pairs = Object.entries(parameters)
    .filter(([name, value]) => name !== 'sign' && value !== undefined && value !== null && value !== '')
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `${name}=${value}&`)
  const signed = `${pairs.join('')}key=${key}`
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(signed))).toUpperCase()
}
