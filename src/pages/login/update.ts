import { ref } from 'vue'
import type { Edition } from '@/config'
import { restartApplication } from '@/platform/device'
import { announce, notice } from '@/platform/feedback'
import type { Page } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import { downloadPackage, isComplete, isHotUpdate, openPackage, type Progress } from '@/platform/updater'
import type { AppVersionInfo } from '@/records/appVersionInfo'

export interface Update {
  version: string
  notes: string
  forced: boolean
  address: string
}

/** The fields that hold an edition's packages: within a version line, and for a new one. */
const PACKAGES: Record<Edition, [keyof AppVersionInfo, keyof AppVersionInfo]> = {
  vuq: ['hostUrl', 'androidDownloadUrl'],
  tosk: ['hostUrl2', 'androidDownloadUrl2'],
  brel: ['hostUrl3', 'androidDownloadUrl3'],
  orvt: ['hostUrl4', 'androidDownloadUrl4'],
}

const line = (version = '') => version.split('.').slice(0, 2).join('.')

/** The update that a version check offers, if any. */
export function readUpdate(info: AppVersionInfo, running: string, edition: Edition): Update | undefined {
  if (!info.showPrompt) return undefined
  const [hot, full] = PACKAGES[edition] ?? []
  const field = line(info.androidVersion) === line(running) ? hot : full
  const address = String((field && info[field]) || '')
  return {
    version: info.androidVersion ?? '',
    notes: info.androidContent ?? '',
    forced: info.androidForceUpdate && address !== '', // what is not there can be asked for, but not insisted on
    address,
  }
}

/** Asks, downloads, installs and restarts. `progress` holds what has arrived while a download runs. */
export function useUpdate(page: Page) {
  const progress = ref<Progress>()

  async function download(address: string): Promise<Blob | undefined> {
    progress.value = { loaded: 0, total: 0 }
    try {
      if (!address) throw new Error('no package for this edition')
      return await downloadPackage(address, (state) => (progress.value = state))
    } catch (error) {
      console.error('the download failed', error)
      return undefined
    } finally {
      progress.value = undefined
    }
  }

  /** False when the package could not be installed: what is offered should be asked for again. */
  async function offer({ version, notes, address, forced }: Update): Promise<boolean> {
    // restarted with it once, and the server still has the old application: nobody is held up by that
    const insists = forced && $storage.get('installedUpdate') !== version
    const question = { title: `发现新版本 ${version}`, message: notes, only: insists, insists }
    if (!(await page.ask(question))) return true
    const isHot = isHotUpdate(address)
    if (address && !isHot) openPackage(address)
    else {
      const file = await download(address)
      if (!file) {
        void notice('下载失败') // a browser may never reach its host: nobody is held up by that either
        return true
      }
      if (!(await isComplete(file))) {
        console.error('the package is not complete')
        return false
      }
    }
    $storage.set('installedUpdate', version)
    await announce(isHot ? '更新完成请重新打开app' : '正在拉取安装包')
    restartApplication()
    return true
  }

  return { progress, offer }
}
