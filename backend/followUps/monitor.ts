import type { OnlineUser } from '../../src/records/followUp/onlineUser.ts'
import type { StaffMonitorProfile } from '../../src/records/followUp/staffProfile.ts'
import { photo } from '../care/samplePictures.ts'
import { at, fail, ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { places, type Spot } from '../map.ts'
import { users } from '../users.ts'

/** 1 a home visit, 2 long-term care, 3 assistive devices */
type Service = 0 | 1 | 2 | 3

/** Entries of a personal file. */
const SKILL = '10' as const
const WORK = '20' as const
const CERTIFICATE = '30' as const

interface Colleague {
  userId: string
  name: string
  phonenumber: string
  roleKey: string
  serves: Service
  /** None for those whose phone has told no position. */
  spot?: Spot
}

const FIELD_ROLES = ['care_hly', 'care_hlpxs', 'project_hly', 'project_hlpxs', 'sps', 'ast_dz']
const NAMES =
  '白晓梅 蔡志强 戴秀云 范建新 葛小红 侯文斌 贾丽娟 康永平 黎春燕 毛建华 聂美玲 欧阳婷 潘国栋 齐雪梅 任志刚 史桂英 谭小军 温玉洁 邢海波 颜素芬'.split(
    ' ',
  )
const SERVICES: Service[] = [2, 0, 1, 3, 2, 0]

/** The first dozen stand together, so that a map shows them as one; the others are one to five kilometres away. */
function spotOf(index: number): Spot {
  const turn = index * 2.4
  const away = index < 12 ? 8 + (index % 4) * 9 : 1000 + (index - 12) * 230
  return [Math.round(away * Math.cos(turn)), Math.round(away * Math.sin(turn))]
}

const staff = users.filter(({ roles }) => roles.length === 1 && FIELD_ROLES.includes(roles[0]!.roleKey))

const colleagues: Colleague[] = [
  ...staff.map(({ uid, nickName, phone, roles }) => ({
    userId: uid,
    name: nickName,
    phonenumber: phone,
    roleKey: roles[0]!.roleKey,
  })),
  ...NAMES.map((name, index) => ({
    userId: String(4000 + index),
    name,
    phonenumber: `1350031${1000 + index * 37}`,
    roleKey: ['care_hly', 'sps'][index % 2]!,
  })),
].map((one, index, all) => ({
  ...one,
  serves: SERVICES[index % SERVICES.length]!,
  spot: index < all.length - 2 ? spotOf(index) : undefined,
}))

const now = (one: Colleague, service: Service) => (one.serves === service ? 1 : 0)

interface Filter {
  userNames?: string[]
  status?: string
  roleKey?: string
}

/** Where the staff in the field is, and who they are. */
export const monitor: Area = (world) => {
  const store = world.use(fileStore)

  function show(one: Colleague): OnlineUser {
    const point = one.spot && world.use(places).pointOf(one.spot)
    return {
      userId: one.userId,
      name: one.name,
      phonenumber: one.phonenumber,
      lat: point?.lat.toFixed(6) ?? '',
      lng: point?.lng.toFixed(6) ?? '',
      homeStatus: now(one, 1),
      careStatus: now(one, 2),
      assistiveStatus: now(one, 3),
    }
  }

  function profile(one: Colleague): StaffMonitorProfile {
    const group = `certificate${one.userId}`
    if (!store.group(group).length)
      store.add(group, 'certificate.svg', photo('护理员职业资格证书', [one.name], 35))
    return {
      avatar: '',
      nickName: one.name,
      userName: one.phonenumber,
      phonenumber: one.phonenumber,
      deptName: '静安康宁站',
      sysUserProfileVo: {
        assistiveOrderCount: one.roleKey === 'sps' ? 36 : 0,
        longTermCareOrderCount: one.roleKey === 'sps' ? 0 : 128,
        homeCareOrderCount: one.serves === 1 ? 17 : 0,
        servicePeopleCount: 42,
        personalIntro: '从事养老护理8年，擅长失能老人的日常照护',
        sysUserProfileDetails: [
          { type: SKILL, name: '压疮护理', content: '3' },
          { type: SKILL, name: '康复训练', content: '2' },
          {
            type: WORK,
            name: '康宁护理院',
            content: '病区护理员',
            startTime: at(-3000),
            endTime: at(-1200),
          },
          { type: WORK, name: '静安康宁站', content: '上门护理', startTime: at(-1190) },
          { type: CERTIFICATE, name: '养老护理员（高级）', content: '证书有效期内', attachmentId: group },
        ].map((detail, index) => ({ ...detail, userProfileDetailId: `${one.userId}${index}` })),
      },
      ...(one.serves && {
        orderInfo: {
          custName: '陈桂芳',
          custAddress: '上海市静安区康宁路18号501室',
          signInTime: at(0, '00:20:00'),
          status: 1,
          orderType: ['', '30', '20', '10'][one.serves],
        },
      }),
    }
  }

  return {
    'POST /system/sysUserMonitor/listOnlineUsers': async ({ body }) => {
      await world.use(places).settled()
      const { userNames = [], status = '', roleKey = '' } = body as Filter
      const isWanted = ({ name, serves, roleKey: own }: Colleague) =>
        userNames.every((text) => name.includes(text)) &&
        (!status || Boolean(serves) === (status === '1')) &&
        (!roleKey || own === roleKey)
      return ok(colleagues.filter(isWanted).map(show))
    },
    'GET /system/sysUserMonitor/queryUserOrderByUserId': ({ query }) => {
      const one = colleagues.find(({ userId }) => userId === query.userId)
      return one ? ok(profile(one)) : fail('没有该员工的资料')
    },
  }
}
