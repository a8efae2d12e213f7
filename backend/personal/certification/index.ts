/*
 * Serves real-name certification: it reads and uploads ID card photos, and hands out a small page
 * whose verdict is posted back to the result route. That route writes the status and the photo
 * addresses into the personal record of the calling user, which is the record the query route
 * reads.
 */
import { readFileSync } from 'node:fs'
import { fail, ok, open, type Area } from '../../core.ts'
import { bizFile, fileStore } from '../../files.ts'
import { people } from '../people.ts'

/** The back office's page stands within the application's, which can have another address. */
const POLICY =
  "default-src 'none'; script-src 'self'; style-src 'unsafe-inline'; img-src 'self' data:; connect-src 'self'"

/**
 * The file is read anew for each request, so an edited page shows without a restart.
 */
const page = (name: string, type: string) =>
  open(
    () =>
      new Response(readFileSync(new URL(`./${name}`, import.meta.url)), {
        headers: { 'content-type': `${type}; charset=utf-8`, 'content-security-policy': POLICY },
      }),
  )

/** Real-name certification: photos of the ID card, and the back office's page that judges them. */
export const certification: Area = (world) => {
  const personal = world.use(people)
  return {
    'GET /system/sysUserProfile/queryMyIdCardInfo': ({ user }) => {
      const { idcardPhotoFront, idcardPhotoBack } = personal(user)
      // Empty strings, which stand for no photo, become null in the answer.
      return ok({ idcardPhotoFront: idcardPhotoFront || null, idcardPhotoBack: idcardPhotoBack || null })
    },
    'POST /file/uploadCertificate': async ({ form, user }) => {
      const file = await world.use(fileStore).addUpload(form, `idcard-${user.uid}`)
      return file ? ok(bizFile(file)) : fail('没有收到文件')
    },
    'GET /darnex-certification/': page('page.html', 'text/html'),
    'GET /darnex-certification/page.js': page('page.js', 'text/javascript'),
    'POST /darnex-certification/result': ({ body, user }) => {
      const { passed, frontPhoto, backPhoto } = body as {
        passed?: boolean
        frontPhoto?: string
        backPhoto?: string
      }
      if (!frontPhoto || !backPhoto) return fail('缺少证件照片')
      const person = personal(user)
      person.faceAuthStatus = passed ? '1' : '0'
      // A refusal sets the status to '0' but leaves photos accepted earlier in place.
      if (passed) Object.assign(person, { idcardPhotoFront: frontPhoto, idcardPhotoBack: backPhoto })
      return ok()
    },
  }
}
