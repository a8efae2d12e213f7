import { get, post } from '@/api/endpoint'
import type { AppVersionInfo } from '@/records/appVersionInfo'
import type { LoginRecord } from '@/records/loginRecord'

interface Credentials {
  username: string
  /** Encrypted. */
  password: string
  code: false
  system: 2
}

/** Login, also for added accounts, and the version check. */
export const login = {
  checkUpdate: get<AppVersionInfo, { platform: string; version: string }>(
    '/app/v1/version/verifyAppVersion',
    { quiet: true },
  ),
  login: post<LoginRecord, Credentials>('/auth/login'),
}
