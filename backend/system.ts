/*
 * Answers the app's general requests: version checks, package downloads, dictionaries, zones and
 * stores. One version record links three routes: an offer changes it, the check reports it, and a
 * package sent whole switches its prompt off through a callback handed to the download. Packages
 * are made up in memory and sent slowly in pieces, some with a deliberate fault. The remaining
 * routes keep nothing between requests.
 */
import { fail, ok, open, type Area } from './core.ts'
import { chosenStores, stores, storesFor, zones } from './regions.ts'
import { users } from './users.ts'

/** Dictionaries: type to "value label" entries. */
const dictionaries: Record<string, string> = {
  sys_proficiency_leve: '1 初级, 2 中级, 3 高级, 4 技师, 5 高级技师',
  sys_insured_type: '1 城乡居民, 2 城镇职工',
  ass_nation_type: '1 汉族, 2 回族, 3 满族, 4 蒙古族, 5 壮族, 6 其他',
  sys_user_sex: '0 男, 1 女',
  sys_disability_grade: '1 中度失能, 2 重度失能Ⅰ级, 3 重度失能Ⅱ级, 4 重度失能Ⅲ级',
  sys_follow_status: '20 待跟进, 30 已联系待回复, 31 需后续跟进, 32 已申请, 40 已关闭',
  sys_watch_roles: 'care_hly 护理员, sps 适配师, ast_dz 站长',
  sys_overdue_reason: '1 客户暂不需要, 2 客户住院, 3 联系不上客户, 4 其他',
  workbench_standardtype_priority: '10 紧急, 20 高, 30 中, 40 低',
  workbench_standardtype: '10 客户数量, 20 CRM任务, 30 跟单, 40 服务单量, 50 结算金额',
  workbench_executionfrequency: '10 一次, 20 每天, 30 每个工作日, 40 每周, 50 每月',
  workbench_follow_type: '3000 不限, 3010 辅具工单, 3020 长护工单, 3030 居家上门工单',
  workbench_task_status: '00 未完成, 01 已关闭, 10 待执行, 20 已提交, 30 审核中, 31 审核驳回, 40 审核通过',
}

/** Packages to download: their size, and what is wrong with some of them. */
const packages: Record<string, { size: number; fault?: 'breaks off' | 'incomplete' }> = {
  'orvanta.wgt': { size: 2_400_000 },
  'orvanta.apk': { size: 9_600_000 },
  'broken.wgt': { size: 2_400_000, fault: 'breaks off' },
  'incomplete.wgt': { size: 2_400_000, fault: 'incomplete' },
}

/**
 * Bytes sent by one pull: 2,400,000 bytes leave in 20 pieces, each after a wait of 40 ms, so in
 * 0.8 seconds or more.
 */
const PIECE = 120_000
/** An archive without files is this record of its contents; all before it is padding. */
const ARCHIVE_END = Buffer.concat([Buffer.from('PK\x05\x06', 'latin1'), Buffer.alloc(18)])

function download(name: string, arrived: () => void): Response {
  const file = packages[name]
  if (!file) return new Response('', { status: 404 })
  const content = new Uint8Array(file.size)
  // A package with a fault stays all zeros, so 'incomplete' arrives at its full declared length
  // and still is no archive.
  if (!file.fault) content.set(ARCHIVE_END, file.size - ARCHIVE_END.length)
  let sent = 0
  const stream = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise((resolve) => setTimeout(resolve, 40))
      // Of 2,400,000 bytes, ten pieces are exactly half and still pass; the eleventh makes
      // 1,320,000, and the pull after it breaks the stream.
      if (file.fault === 'breaks off' && sent > file.size / 2) {
        return controller.error(new Error('transfer broken off'))
      }
      // `Math.min` below lands exactly on the size, so equality finds the end. A faulty package
      // never calls `arrived`, which leaves the offer standing.
      if (sent === file.size) {
        if (!file.fault) arrived()
        return controller.close()
      }
      // Arguments are evaluated from left to right: the old `sent` is taken as the start before
      // the second argument moves it on.
      controller.enqueue(content.subarray(sent, (sent = Math.min(file.size, sent + PIECE))))
    },
  })
  return new Response(stream, { headers: { 'content-length': String(file.size) } })
}

/**
 * Compared with the last two digits of the phone number.
 */
const SWITCHERS = ['00', '01', '02', '16', '17']

export const system: Area = () => {
  // Changed in place by the offer and by a finished download, so the object must stay the same one
  // for all three routes.
  const version = {
    androidVersion: '1.7.9',
    androidContent: '1. 上门签到更快\n2. 修复已知问题',
    showPrompt: false,
    androidForceUpdate: false,
    hostUrl4: '',
    androidDownloadUrl4: '',
  }
  return {
    'GET /app/v1/version/verifyAppVersion': open(() => ok(version)),
    /** For trying out an update: offers a version until its package has been fetched. */
    'POST /app/v1/version/offer': open(({ query }) => {
      // A named package is used for both addresses; without a name each gets its own default. The
      // mere presence of `force` counts, so even `force=false` forces the update.
      const { version: androidVersion = '1.7.12', package: name, force } = query
      return ok(
        Object.assign(version, {
          androidVersion,
          showPrompt: true,
          androidForceUpdate: force !== undefined,
          hostUrl4: `/api/app/package/${name ?? 'orvanta.wgt'}`,
          androidDownloadUrl4: `/api/app/package/${name ?? 'orvanta.apk'}`,
        }),
      )
    }),
    'GET /app/package/:name': open(({ params }) =>
      download(params.name!, () => (version.showPrompt = false)),
    ),
    /** Who may switch between the accounts of a phone. */
    'GET /app/v1/version/getEternalUserIds': () =>
      ok(users.filter((user) => SWITCHERS.includes(user.phone.slice(-2))).map((user) => user.uid)),
    'GET /app/v1/version/getAppConfig': () => ok({}),
    'POST /app/appLog/loggingInfo': ({ body }) => {
      // As JSON, a message of several lines stays on one line of the log.
      console.log('app log:', JSON.stringify((body as { message: string }).message))
      return ok()
    },

    'GET /system/dict/data/type/:type': ({ params }) => {
      const entries = dictionaries[params.type!]
      if (!entries) return fail(`没有字典 ${params.type}`)
      return ok(
        entries.split(', ').map((entry) => {
          // Only the first space separates: '20 CRM任务' gives value '20' and label 'CRM任务', and a
          // label with spaces is joined again. A label must not contain a comma followed by a
          // space, which separates entries.
          const [dictValue, ...label] = entry.split(' ')
          return { dictValue, dictLabel: label.join(' ') }
        }),
      )
    },

    'POST /system/zone/listAll': () => ok(zones),
    'POST /system/zone/listZoneByParent': ({ body }) =>
      ok(zones.filter((zone) => zone.parentId === ((body as { parentId?: string }).parentId || '0'))),
    'POST /system/zone/listAllByGrade': ({ body }) => {
      // Here a missing parent does not fall back to '0' as in the listing by parent. The grade may
      // come as text.
      const { parentId, zoneGrade } = body as { parentId: string; zoneGrade: number }
      return ok(zones.filter((zone) => zone.parentId === parentId && zone.zoneGrade === Number(zoneGrade)))
    },

    'GET /system/sysStore/getStores': ({ user }) => ok(storesFor(user)),
    'POST /system/sysStore/getStoreListNoAuth': ({ body }) =>
      ok(chosenStores(stores, (body as { zoneIdList?: string[] }).zoneIdList)),
    'POST /assistive/bizCustomerClue/queryStoreByUserId': ({ user }) => ok(storesFor(user)),
    'POST /system/zone/getDirectAccessToTheEntrance': ({ body }) =>
      ok(zones.filter((zone) => zone.parentId === ((body as { parentId?: string }).parentId || '0'))),
    'POST /assistive/store/get-simple-list': ({ body }) => {
      // The list inside `params` wins over `zoneIds`, even when it is empty.
      const { params, zoneIds } = body as { params?: { zoneIdList?: string[] }; zoneIds?: string[] }
      return ok(chosenStores(stores, params?.zoneIdList ?? zoneIds))
    },

    'GET /system/medicalDevice/getUserDeviceByUserId/:uid': ({ params }) => ok(`86520000000${params.uid}`),
  }
}
