/*
 * Keeps a list of possible customers in memory, filled with samples, and lets staff search it, add
 * to it, edit it and record follow-ups. All routes work on the one array `all` and change it in
 * place, so it must not be replaced by a copy. Reading one clue, editing and following up go
 * through `find`, which also reaches the clues of `careData`; the lists and the check for a known
 * phone look at `all` alone.
 */
import type { CustomerClue } from '../../src/records/customerClue.ts'
import { careData } from '../care/data.ts'
import { at, fail, ok, paged, timeText, type Area, type Call } from '../core.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { stores, storesFor } from '../regions.ts'
import { users, type SampleUser } from '../users.ts'
import { adaptersOf } from './adapters.ts'

/** A clue, and who entered it. */
type Clue = CustomerClue & { clueId: string; createUserId: string }

/**
 * Each name makes one clue. The space that ends the first part keeps the two names at the seam
 * apart when the string is split.
 */
const NAMES =
  '纪秀云 卞长海 阮玉芳 蓝志明 单桂兰 洪宝根 匡美珍 殷国良 乐凤英 管永康 米惠芬 戎大卫 ' +
  '贝月琴 尚福生 古淑贞 邢建平 岳兰娣 齐德明 文彩霞 梅有才 庄阿妹 左金宝 鲁翠珍 牛广田'
const FIRST = 83001
/**
 * Both are picked by position, so reordering `users` changes who owns the samples.
 */
const [ADAPTER, MANAGER] = [users[5]!, users[6]!]

/** What was said on the last visits, and what is to be said on the next. */
const TALKS = [
  ['对护理床感兴趣，等子女商量', '带护理床报价'],
  ['电话无人接听', ''],
  ['已介绍坐便椅，想先试用', '带样品上门'],
]

/** The sample adapter's clues, the newest first; every sixth was handed to somebody else, the third came from the manager. */
const samples = (): Clue[] =>
  NAMES.split(' ').map((custName, index) => {
    // This holds for the indexes 5, 11, 17 and 23; `isSelf` below repeats the condition and must
    // change with it.
    const performer =
      index % 6 === 5 ? adaptersOf(stores[0]!)[0]! : { id: ADAPTER.uid, name: ADAPTER.nickName }
    // `TALKS` has three entries, so the indexes 3, 7, 11 and so on find none and become clues
    // without any follow-up.
    const [followUpMark, nextFollowUpMark] = TALKS[index % 4] ?? []
    // Values derive from the index and so are the same on each start: index 7 gives age 68 + 35 %
    // 25 = 78, phone ending 0259 and a birthdate 78 × 365 days back. Creation moves back a day per
    // index, which keeps the newest first.
    return {
      clueId: String(FIRST + index),
      custName,
      sex: String((index + 1) % 2),
      age: 68 + ((index * 5) % 25),
      phone: `1370018${String(index * 37).padStart(4, '0')}`,
      birthdate: index % 3 ? at(-365 * (68 + ((index * 5) % 25))) : null,
      liveAddress: `上海市静安区福寿路${index * 2 + 1}号`,
      children: index % 2 ? '1' : null,
      income: index % 2 ? '4' : null,
      isSelf: index % 6 === 5 ? '1' : '0',
      storeId: stores[0]!.storeId,
      performerUserId: performer.id,
      performerUserName: performer.name,
      intention: String(index % 7),
      conversion: index % 8 === 7 ? '0' : '1',
      createTime: at(-1 - index, '10:20:00'),
      createUserId: index === 2 ? MANAGER.uid : ADAPTER.uid,
      followUpTime: followUpMark ? at(-1 - index, '16:40:00') : null,
      followUpMark: followUpMark ?? null,
      nextFollowUpTime: nextFollowUpMark ? at(index % 5) : null,
      nextFollowUpMark: nextFollowUpMark || null,
    }
  })

interface Filter {
  intention?: string
  custName?: string
  phone?: string
}
interface Visit extends Pick<
  CustomerClue,
  'intention' | 'followUpMark' | 'nextFollowUpTime' | 'nextFollowUpMark'
> {
  /**
   * Holds the id of a clue: `followUpAdd` looks it up with `find`.
   */
  custId: string
  urls: string[]
}

/** People who may become customers: entered, handed to a consultant, followed up. */
export const clues: Area = (world) => {
  const all = world.use(samples)
  const files = world.use(fileStore)
  // Ids of new clues are counted up from here: 24 samples take 83001 to 83024, and the first one
  // added gets 83026.
  let last = FIRST + all.length

  /** A manager sees the clues of the stores, everybody else those to follow up. */
  const isFor = (user: SampleUser) => {
    // The stores are looked up once per request, not once per clue.
    const own = storesFor(user).map(({ storeId }) => storeId)
    return ({ storeId, performerUserId }: Clue) =>
      user.maxRoleKey.startsWith('ast_') ? own.includes(String(storeId)) : performerUserId === user.uid
  }
  /** The clues of long-term care are read and mended here too. */
  const find = (clueId: unknown, user: Call['user']) =>
    all.find((clue) => clue.clueId === String(clueId)) ??
    world
      .use(careData)
      .of(user)
      .clues.find((clue) => clue.clueId === String(clueId))

  return {
    'POST /assistive/bizCustomerClue/queryClueList': ({ body, user }) => {
      // `intention` must be equal, while name and phone need only contain the text; what is empty
      // filters nothing.
      const { intention, custName = '', phone = '' } = body as Filter
      const found = all
        .filter(isFor(user))
        .filter(
          (clue) =>
            (!intention || clue.intention === intention) &&
            clue.custName.includes(custName) &&
            clue.phone.includes(phone),
        )
      return paged(found, body)
    },
    'POST /assistive/bizCustomerClue/queryHistory': ({ body, user }) =>
      paged(
        all.filter(({ createUserId }) => createUserId === user.uid),
        body,
      ),
    'GET /assistive/bizCustomerClue/:clueId': ({ params, user }) => {
      const clue = find(params.clueId, user)
      return clue ? ok(clue) : fail('需求不存在')
    },

    'POST /system/saleStaff/simpleListSaleStaff': ({ body }) => {
      const { storeIds } = body as { storeIds: string[] }
      const staff = stores.filter(({ storeId }) => storeIds.includes(storeId)).flatMap(adaptersOf)
      // The sample adapter is put in front by hand when the first store, to which the samples
      // belong, is among those asked for.
      const isAtFirst = storeIds.includes(stores[0]!.storeId)
      return ok([
        ...(isAtFirst ? [{ userId: ADAPTER.uid, nickName: ADAPTER.nickName }] : []),
        ...staff.map(({ id, name }) => ({ userId: id, nickName: name })),
      ])
    },
    'POST /assistive/bizCustomerClue/add': ({ body, user }) => {
      const clue = body as Partial<CustomerClue>
      if (!clue.custName || !clue.phone || !clue.storeId) return fail('需求信息不完整')
      // One phone stands for one clue, compared as the exact text.
      if (all.some(({ phone }) => phone === clue.phone)) return fail('该电话已登记需求')
      const own = { performerUserId: user.uid, performerUserName: user.nickName }
      // The order of the spreads matters: the request may override `intention` and `conversion`,
      // but not the id, time and creator set after it. With `isSelf` '0' the caller becomes the
      // performer, whatever was sent. Adding at the front keeps the newest first.
      all.unshift({
        intention: '0',
        conversion: '1',
        ...(clue as CustomerClue),
        ...(clue.isSelf === '0' && own),
        clueId: String(++last),
        createTime: timeText(),
        createUserId: user.uid,
      })
      return ok()
    },
    'POST /assistive/bizCustomerClue/edit': ({ body, user }) => {
      // The phone is taken out so that an edit cannot change it and get past the check for
      // duplicates in `add`.
      const { clueId, phone: _phone, ...changes } = body as CustomerClue
      const clue = find(clueId, user)
      if (!clue) return fail('需求不存在')
      if (!changes.custName || !changes.age) return fail('需求信息不完整')
      Object.assign(clue, changes)
      return ok()
    },
    'POST /assistive/bizCustomerClue/followUpAdd': ({ body, user }) => {
      const { custId, urls, ...visit } = body as Visit
      const clue = find(custId, user)
      if (!clue) return fail('需求不存在')
      // Photos are checked before anything is written and are not stored with the clue; an empty
      // list passes.
      if (!urls.every((url) => files.get(fileIdOf(url)))) return fail('照片不存在，请重新上传')
      // The fields after `visit` win: the time of the visit is now, and an empty next date is
      // stored as null.
      Object.assign(clue, visit, {
        followUpTime: timeText(),
        nextFollowUpTime: visit.nextFollowUpTime || null,
      })
      return ok()
    },
  }
}
