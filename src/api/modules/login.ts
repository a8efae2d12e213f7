import { get, post } from '@/api/endpoint'

/** Login, also for added accounts, and the version check. */
export const login = {
  checkUpdate: get<unknown, object>('/app/v1/version/verifyAppVersion'),
  login: post<unknown, object>('/auth/login'),
}
