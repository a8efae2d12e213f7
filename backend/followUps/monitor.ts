/*
 * Answers two requests about the staff in the field: a filtered list with positions, and the
 * profile of one person. The list of colleagues is built once, when the module loads, from sample
 * users with a single field role followed by made-up names. Both answers rest on servedOf, which
 * reads the real books for those with an account and computes one visit for the others. Its first
 * entry decides what somebody is doing now, so the status filter and the flags on the map agree.
 */
import type { OnlineUser } from '../../src/records/followUp/onlineUser.ts'
import type { StaffMonitorProfile } from '../../src/records/followUp/staffProfile.ts'
import { photo } from '../care/samplePictures.ts'
import { after, at, fail, ok, type Area } from '../core.ts'
import { fileStore } from '../files.ts'
import { places, type Spot } from '../map.ts'
import { people } from '../personal/people.ts'
import { users, type SampleUser } from '../users.ts'
import { DEVICES, HOME_VISIT, lineOf, LONG_CARE, servedBy, type Served, type ServiceLine } from './served.ts'

/** Entries of a personal file. */
const SKILL = '10' as const
const WORK = '20' as const
const CERTIFICATE = '30' as const

interface Colleague {
  userId: string
  name: string
  phonenumber: string
  /**
   * Decides the line of service through lineOf, and with it which flag and which order count can
   * differ from zero.
   */
  roleKey: string
  /** Those who can log in have customers and a personal file of their own. */
  account?: SampleUser
  /** None for those whose phone has told no position. */
  spot?: Spot
}

const FIELD_ROLES = ['care_hly', 'care_hlpxs', 'project_hly', 'project_hlpxs', 'sps', 'ast_dz']
const NAMES =
  '白晓梅 蔡志强 戴秀云 范建新 葛小红 侯文斌 贾丽娟 康永平 黎春燕 毛建华 聂美玲 欧阳婷 潘国栋 齐雪梅 任志刚 史桂英 谭小军 温玉洁 邢海波 颜素芬'.split(
    ' ',
  )
/** Whom the others serve, one after another; every third of them serves nobody now. */
const ELDERS = '郁金宝 计凤仙 庞阿发 闵月娥 费根生 褚惠芬'.split(' ')

/** The first dozen stand together, so that a map shows them as one; the others are one to five kilometres away. */
function spotOf(index: number): Spot {
  const turn = index * 2.4
  // Indexes 0 to 11 stand at 8, 17, 26 or 35 metres; index 12 is 1000 metres away and index 20 is
  // 2840. The angle grows by 2.4 radians each time, so neighbours in the list lie in different
  // directions.
  const away = index < 12 ? 8 + (index % 4) * 9 : 1000 + (index - 12) * 230
  return [Math.round(away * Math.cos(turn)), Math.round(away * Math.sin(turn))]
}

/**
 * Users with several roles are left out, because roles[0] alone decides the line here and in
 * servedBy.
 */
const staff = users.filter(({ roles }) => roles.length === 1 && FIELD_ROLES.includes(roles[0]!.roleKey))

/**
 * The order matters: an index fixes the spot, and the last two of the joined list get none, so
 * their coordinates are sent as empty strings.
 */
const colleagues: Colleague[] = [
  ...staff.map((account) => ({
    userId: account.uid,
    name: account.nickName,
    phonenumber: account.phone,
    roleKey: account.roles[0]!.roleKey,
    account,
  })),
  ...NAMES.map((name, index) => ({
    userId: String(4000 + index),
    name,
    phonenumber: `1350031${1000 + index * 37}`,
    roleKey: ['care_hly', 'sps'][index % 2]!,
  })),
].map((one, index, all) => ({ ...one, spot: index < all.length - 2 ? spotOf(index) : undefined }))

interface Filter {
  userNames?: string[]
  status?: string
  roleKey?: string
}

/** Where the staff in the field is, and who they are. */
export const monitor: Area = (world) => {
  const store = world.use(fileStore)
  const personal = world.use(people)

  function servedOf({ userId, account }: Colleague): Served[] {
    if (account) return servedBy(world, account)
    const number = Number(userId)
    // Only people without an account get here, and their ids are numbers from 4000 on. For 4000
    // the remainder by 6 is 4, which gives the fifth elder and house number 34; the remainder by 3
    // is 1, so the visit is under way. For 4002 it is 0, so the visit is over.
    const custName = ELDERS[number % ELDERS.length]!
    const custAddress = `上海市静安区长寿路${10 + (number % ELDERS.length) * 6}号`
    const isUnderWay = number % 3 > 0
    const signInTime = after(at(0, '08:00:00'), 10)
    return [{ custId: custName, custName, custAddress, signInTime, isUnderWay }]
  }

  // Looks at the first entry only, which is the newest because servedBy sorts that way. Undefined
  // stands both for nothing served and for a newest order that is signed out.
  const lineNow = (one: Colleague) => (servedOf(one)[0]?.isUnderWay ? lineOf(one.roleKey) : undefined)

  function show(one: Colleague): OnlineUser {
    const point = one.spot && world.use(places).pointOf(one.spot)
    // One value feeds all three flags, so at most one of them is 1.
    const now = lineNow(one)
    return {
      userId: one.userId,
      name: one.name,
      phonenumber: one.phonenumber,
      lat: point?.lat.toFixed(6) ?? '',
      lng: point?.lng.toFixed(6) ?? '',
      homeStatus: Number(now === HOME_VISIT),
      careStatus: Number(now === LONG_CARE),
      assistiveStatus: Number(now === DEVICES),
    }
  }

  /** The personal file of those who have none of their own. */
  function fileOf({ userId, name }: Colleague) {
    const group = `certificate${userId}`
    // Without this check every look at the profile would add the picture to the group again.
    if (!store.group(group).length)
      store.add(group, 'certificate.svg', photo('护理员职业资格证书', [name], 35))
    const details = [
      { type: SKILL, name: '压疮护理', content: '3' },
      { type: SKILL, name: '康复训练', content: '2' },
      { type: WORK, name: '康宁护理院', content: '病区护理员', startTime: at(-3000), endTime: at(-1200) },
      { type: WORK, name: '静安康宁站', content: '上门护理', startTime: at(-1190) },
      { type: CERTIFICATE, name: '养老护理员（高级）', content: '证书有效期内', attachmentId: group },
    ].map((detail, index) => ({ ...detail, userProfileDetailId: `${userId}${index}` }))
    return { avatar: '', personalIntro: '从事养老护理8年，擅长失能老人的日常照护', details }
  }

  function profile(one: Colleague): StaffMonitorProfile {
    const served = servedOf(one)
    const line = lineOf(one.roleKey)
    const { avatar, personalIntro, details } = one.account ? personal(one.account) : fileOf(one)
    // A person works for one line, so two of the three counts are zero. Finished orders count too:
    // three signed orders of a care role give 3, 0 and 0.
    const countOf = (wanted: ServiceLine) => (wanted === line ? served.length : 0)
    // The newest entry, or undefined if nothing was served; orderInfo then drops out of the JSON.
    const [last] = served
    return {
      avatar,
      nickName: one.name,
      userName: one.phonenumber,
      phonenumber: one.phonenumber,
      deptName: '静安康宁站',
      sysUserProfileVo: {
        assistiveOrderCount: countOf(DEVICES),
        longTermCareOrderCount: countOf(LONG_CARE),
        homeCareOrderCount: countOf(HOME_VISIT),
        servicePeopleCount: new Set(served.map(({ custId }) => custId)).size,
        personalIntro,
        sysUserProfileDetails: details,
      },
      orderInfo: last && {
        custName: last.custName,
        custAddress: last.custAddress,
        signInTime: last.signInTime,
        status: Number(last.isUnderWay),
        orderType: line,
      },
    }
  }

  return {
    'POST /system/sysUserMonitor/listOnlineUsers': async ({ body }) => {
      // show asks the same places object for points, so this wait has to come before the mapping.
      await world.use(places).settled()
      const { userNames = [], status = '', roleKey = '' } = body as Filter
      // An absent or empty condition lets everybody pass. Each text in userNames must occur in the
      // name; status "1" keeps those with an order under way, and another non-empty status keeps
      // the rest.
      const isWanted = (one: Colleague) =>
        userNames.every((text) => one.name.includes(text)) &&
        (!status || Boolean(lineNow(one)) === (status === '1')) &&
        (!roleKey || one.roleKey === roleKey)
      return ok(colleagues.filter(isWanted).map(show))
    },
    'GET /system/sysUserMonitor/queryUserOrderByUserId': ({ query }) => {
      const one = colleagues.find(({ userId }) => userId === query.userId)
      return one ? ok(profile(one)) : fail('没有该员工的资料')
    },
  }
}
