/*
 * Serves a user's own profile status, avatar, signature and feedback. Pictures go into the shared
 * file store, while the personal record keeps what the store returns for them. Feedback photos are
 * uploaded first and then named by URL in the report, which is refused if one of them is no longer
 * stored.
 */
import { fail, ok, type Area } from '../core.ts'
import { fileIdOf, fileStore } from '../files.ts'
import { people, phoneOf } from './people.ts'

/** The personal tab, the signature and the feedback. */
export const centre: Area = (world) => {
  const personal = world.use(people)
  const store = world.use(fileStore)
  // Lives only as long as this area: a restart empties it.
  const feedback: object[] = []

  return {
    'GET /assistive/center/getInfo': ({ user }) => {
      const { avatar, faceAuthStatus, voiceprint, personalIntro, details } = personal(user)
      // The profile counts as complete only with both an introduction and at least one detail.
      return ok({
        userId: user.uid,
        nickName: user.nickName,
        phonenumber: phoneOf(user),
        avatar,
        faceAuthStatus,
        voiceprintAuthStatus: voiceprint ? '1' : '0',
        profileStatus: personalIntro && details.length ? '1' : '0',
      })
    },
    'GET /system/sysUserProfile/checkProfile': ({ user }) => {
      const { faceAuthStatus, voiceprint } = personal(user)
      return ok({ faceAuthStatus, voiceprintAuthStatus: voiceprint ? '1' : '0' })
    },
    'POST /assistive/center/uploadAvatar': ({ body, user }) => {
      const { avatar = '', userId } = body as { avatar?: string; userId?: string }
      // The id in the body must be that of the signed-in user, so nobody replaces another's
      // picture. A missing avatar becomes an empty text and fails the same test.
      if (userId !== user.uid || !avatar.startsWith('data:image/')) return fail('头像格式不正确')
      personal(user).avatar = store.addDataUrl(`avatar-${user.uid}`, 'avatar', avatar)
      return ok()
    },
    'PUT /assistive/center/addSign': ({ body, user }) => {
      const { sign = '', userId } = body as { sign?: string; userId?: string }
      // Stricter than the avatar: only a JPEG data URL is taken, so a PNG signature is refused.
      if (userId !== user.uid || !sign.startsWith('data:image/jpeg')) return fail('签名不能为空')
      personal(user).sign = store.addDataUrl(`sign-${user.uid}`, 'sign', sign)
      return ok()
    },

    'POST /assistive/center/uploadPhoto': async ({ form, user }) => {
      const file = await store.addUpload(form, `feedback-${user.uid}`, 'files')
      return file ? ok([file.url]) : fail('没有收到文件')
    },
    'DELETE /assistive/center/deletePhotoByUrl': ({ query }) =>
      store.remove(fileIdOf(query.url)) ? ok() : fail('照片不存在'),
    'POST /assistive/center/addFeedback': ({ body }) => {
      const { problemType, concats, urls } = body as {
        problemType?: string
        concats?: string
        urls?: string[]
      }
      // The type must be text, as a number 1 would not match. An empty list of photos is fine, a
      // missing one is not.
      if (!['1', '2', '3'].includes(problemType ?? '') || !concats || !Array.isArray(urls))
        return fail('反馈信息不完整')
      // Checked before anything is kept, so one deleted photo refuses the whole report.
      if (urls.some((url) => !store.get(fileIdOf(url)))) return fail('照片不存在')
      feedback.push(Object(body))
      return ok()
    },
    /** To look at: what has been reported. */
    'POST /assistive/center/feedback': () => ok(feedback),
  }
}
