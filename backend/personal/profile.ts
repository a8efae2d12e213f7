/*
 * Lets users read and edit their personal file: the introduction and a list of detail entries.
 * Both live in the record that people keeps by user id, and the handlers change that record in
 * place, so the next queryMyProfile shows the result. Writes to the introduction and the entries
 * must name the caller's own userId.
 */
import type { UserProfileDetail } from '../../src/records/personal/userProfile.ts'
import { fail, ok, type Area } from '../core.ts'
import { bizFile, fileStore } from '../files.ts'
import { people, phoneOf } from './people.ts'

const MONTH = /^\d{4}-\d{2}$/

/** Personal files: the introduction, and entries of four kinds. */
export const profile: Area = (world) => {
  const personal = world.use(people)
  const store = world.use(fileStore)
  // New entries count from 1001, clear of the sample ids 901 and 902.
  let lastId = 1000
  // Returns the reason for refusing an entry, or undefined when it can be saved.
  const refusal = ({ type, name, startTime, endTime }: Partial<UserProfileDetail>) => {
    if (!name) return '名称不能为空'
    if (!['10', '20', '30', '40'].includes(String(type))) return '类型不正确'
    if (type === '20' && !MONTH.test(startTime ?? '')) return '开始时间不能为空'
    // Months in the form YYYY-MM sort as text in order of time: '2018-12' is less than '2019-03'
    // and is refused. An empty end is accepted.
    if (type === '20' && endTime && endTime < startTime!) return '结束时间不能早于开始时间'
  }

  return {
    'GET /system/sysUserProfile/queryMyProfile': ({ user }) => {
      const { avatar, personalIntro, details } = personal(user)
      const { uid: userId, nickName } = user
      const ids = { userProfileId: `7${userId}`, userId, nickName, phonenumber: phoneOf(user) }
      return ok({ ...ids, avatar, personalIntro, sysUserProfileDetails: details })
    },
    'POST /system/sysUserProfile/updateIntro': ({ body, user }) => {
      const { personalIntro, userId } = body as { personalIntro?: string; userId?: string }
      if (userId !== user.uid || personalIntro === undefined) return fail('档案不存在')
      personal(user).personalIntro = personalIntro
      return ok()
    },
    'POST /system/sysUserProfileDetail/saveOrUpdate': ({ body, user }) => {
      const detail = body as UserProfileDetail & { userId?: string }
      const reason = detail.userId === user.uid ? refusal(detail) : '档案不存在'
      if (reason) return fail(reason)
      const { details } = personal(user)
      const known = details.find(({ userProfileDetailId: id }) => id === detail.userProfileDetailId)
      // A known id merges the sent fields into the entry, and fields left out keep their values.
      // An id that is not found means the entry is gone, and no id at all adds a new one.
      if (known) Object.assign(known, detail)
      else if (detail.userProfileDetailId) return fail('该条目已删除')
      else details.push({ ...detail, userProfileDetailId: String(++lastId) })
      return ok()
    },
    'POST /system/sysUserProfileDetail/deleteById': ({ body, user }) => {
      const { details } = personal(user)
      const { userProfileDetailId } = body as { userProfileDetailId?: string }
      const index = details.findIndex((detail) => detail.userProfileDetailId === userProfileDetailId)
      if (index < 0) return fail('该条目已删除')
      details.splice(index, 1)
      return ok()
    },
    'POST /file/uploadFileWithBizCertificate': async ({ form }) => {
      const file = await store.addUpload(form, String(form?.get('bizId') ?? ''))
      return file ? ok(bizFile(file)) : fail('没有收到文件')
    },
  }
}
