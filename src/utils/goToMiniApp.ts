import { openApp } from '@/platform/apps'
import { notice } from '@/platform/feedback'
import { $storage } from '@/platform/storage'

/** Opens the WeChat mini program "gh_" + suffix, in its released version, for the signed-in user. */
export async function goToMiniApp(suffix: string) {
  const program = new URLSearchParams({
    appid: `gh_${suffix}`,
    query: `id=${$storage.get('uid') ?? ''}&platform=orvt`,
    env_version: 'release',
  })
  if (!(await openApp(`weixin://dl/business/?${program}`))) notice('请检查手机是否有微信应用')
}
