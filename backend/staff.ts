import { ok, type Area } from './core.ts'
import { users, type SampleUser } from './users.ts'

/** The first character in the order of sounds that begins with each letter; no word begins with I, U or V. */
const FIRST_OF =
  'A阿 B八 C嚓 D哒 E妸 F发 G旮 H哈 J讥 K咔 L垃 M妈 N拏 O噢 P妑 Q七 R呥 S仨 T他 W穵 X夕 Y丫 Z帀'.split(' ')
const bySound = new Intl.Collator('zh-CN-u-co-pinyin')

/** The letter with which a name begins when it is spoken. */
const initialOf = (name: string) =>
  FIRST_OF.findLast(([, first]) => bySound.compare(name[0]!, first!) >= 0)?.[0] ?? ''

/** Everybody who can log in, as lists of colleagues show them. */
export const colleague = ({ uid, nickName, phone }: SampleUser) => ({
  userId: uid,
  nickName,
  userName: phone,
  phonenumber: phone,
})

export const staff: Area = () => ({
  'POST /system/user/queryGroupUserList': ({ body }) => {
    const { nickName = '' } = body as { nickName?: string }
    const found = users.filter((user) => user.nickName.includes(nickName))
    const letters = [...new Set(found.map((user) => initialOf(user.nickName)))].sort()
    return ok(
      letters.map((groupName) => ({
        groupName,
        userList: found.filter((user) => initialOf(user.nickName) === groupName).map(colleague),
      })),
    )
  },

  /** By their roles, and a part of the name. */
  'GET /system/role/authUser/getUserByRoleKey/0/:roleKeys/:name': ({ params }) => {
    const roleKeys = params.roleKeys!.split(',')
    const isWanted = ({ nickName, roles }: SampleUser) =>
      nickName.includes(params.name!) && roles.some(({ roleKey }) => roleKeys.includes(roleKey))
    return ok(users.filter(isWanted).map(colleague))
  },
})
