import { fail, ok, open, type Area } from './core.ts'
import { users } from './users.ts'

/** Dictionaries: type to "value label" entries. */
const dictionaries: Record<string, string> = {
  sys_proficiency_leve: '1 初级, 2 中级, 3 高级, 4 技师, 5 高级技师',
  sys_insured_type: '1 城乡居民, 2 城镇职工',
  ass_nation_type: '1 汉族, 2 回族, 3 满族, 4 蒙古族, 5 壮族, 6 其他',
  sys_user_sex: '0 男, 1 女',
  sys_disability_grade: '1 中度失能, 2 重度失能Ⅰ级, 3 重度失能Ⅱ级, 4 重度失能Ⅲ级',
  sys_follow_status: '0 待跟进, 1 跟进中, 2 已完成',
  sys_watch_roles: 'care_hly 护理员, sps 适配师, ast_dz 站长',
  sys_overdue_reason: '1 客户暂不需要, 2 客户住院, 3 联系不上客户, 4 其他',
}

type ZoneRow = [zoneId: string, zoneName: string, zoneGrade: number, parentId: string]

const zones = (
  [
    ['310000', '上海市', 1, '0'],
    ['310100', '市辖区', 2, '310000'],
    ['310106', '静安区', 3, '310100'],
    ['310105', '长宁区', 3, '310100'],
    ['310106001', '康宁街道', 4, '310106'],
    ['310106001001', '康宁一村', 5, '310106001'],
    ['320000', '江苏省', 1, '0'],
    ['320500', '苏州市', 2, '320000'],
    ['320508', '姑苏区', 3, '320500'],
  ] satisfies ZoneRow[]
).map(([zoneId, zoneName, zoneGrade, parentId]) => ({ zoneId, zoneName, zoneGrade, parentId }))

const stores = [
  { storeId: '501', storeName: '静安康宁站', zoneId: '310106' },
  { storeId: '502', storeName: '长宁安泰站', zoneId: '310105' },
  { storeId: '503', storeName: '姑苏平江站', zoneId: '320508' },
]

/** A package to download: its size and whether its transfer breaks off. */
const packages: Record<string, { size: number; breaks?: boolean }> = {
  'orvanta.wgt': { size: 2_400_000 },
  'orvanta.apk': { size: 9_600_000 },
  'broken.wgt': { size: 2_400_000, breaks: true },
}

const PIECE = 120_000

function download(name: string): Response {
  const file = packages[name]
  if (!file) return new Response('', { status: 404 })
  let sent = 0
  const stream = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise((resolve) => setTimeout(resolve, 40))
      if (file.breaks && sent > file.size / 2) return controller.error(new Error('transfer broken off'))
      const piece = Math.min(PIECE, file.size - sent)
      if (!piece) return controller.close()
      sent += piece
      controller.enqueue(new Uint8Array(piece))
    },
  })
  return new Response(stream, { headers: { 'content-length': String(file.size) } })
}

export const system: Area = () => {
  /** What the version check answers; `POST /app/v1/version/offer` changes it to try the update out. */
  const version = {
    androidVersion: '1.7.9',
    androidContent: '',
    showPrompt: false,
    androidForceUpdate: false,
    hostUrl4: '/api/app/package/orvanta.wgt',
    androidDownloadUrl4: '/api/app/package/orvanta.apk',
  }
  return {
    'GET /app/v1/version/verifyAppVersion': open(() => ok(version)),
    'POST /app/v1/version/offer': open(({ body }) => ok(Object.assign(version, body))),
    'GET /app/package/:name': open(({ params }) => download(params.name!)),
    'GET /app/v1/version/getEternalUserIds': () => ok(users.slice(0, 3).map((user) => user.uid)),
    'GET /app/v1/version/getAppConfig': () => ok({}),
    'POST /app/appLog/loggingInfo': ({ body }) => {
      console.log('app log:', (body as { message: string }).message)
      return ok()
    },

    'GET /system/dict/data/type/:type': ({ params }) => {
      const entries = dictionaries[params.type!]
      if (!entries) return fail(`没有字典 ${params.type}`)
      return ok(
        entries.split(', ').map((entry) => {
          const [dictValue, ...label] = entry.split(' ')
          return { dictValue, dictLabel: label.join(' ') }
        }),
      )
    },

    'POST /system/zone/listAll': () => ok(zones),
    'POST /system/zone/listZoneByParent': ({ body }) =>
      ok(zones.filter((zone) => zone.parentId === ((body as { parentId?: string }).parentId || '0'))),
    'POST /system/zone/listAllByGrade': ({ body }) => {
      const { parentId, zoneGrade } = body as { parentId: string; zoneGrade: number }
      return ok(zones.filter((zone) => zone.parentId === parentId && zone.zoneGrade === Number(zoneGrade)))
    },

    'GET /system/sysStore/getStores': () => ok(stores),
    'POST /system/sysStore/getStoreListNoAuth': () => ok(stores),
    'POST /assistive/bizCustomerClue/queryStoreByUserId': () => ok(stores),

    'GET /system/medicalDevice/getUserDeviceByUserId/:uid': ({ params }) => ok(`86520000000${params.uid}`),

    'GET /assistive/center/getInfo': ({ user }) =>
      ok({
        userId: user.uid,
        nickName: user.nickName,
        phonenumber: user.phone,
        avatar: '',
        faceAuthStatus: '0',
        voiceprintAuthStatus: '0',
        profileStatus: '0',
      }),
    'GET /system/sysUserProfile/checkProfile': () => ok({ faceAuthStatus: '0', voiceprintAuthStatus: '0' }),
  }
}
