/*
 * Registers, checks and deletes the recording by which a user is known. The client uploads the
 * audio first and then sends its address as voiceprintFile; the file is looked up in the store by
 * the id within that address.
 */
import { fail, ok, type Area } from '../core.ts'
import { bizFile, fileIdOf, fileStore } from '../files.ts'
import { people } from './people.ts'

/** Recordings have 2000 bytes a second, and a voice is known after three. */
const ENOUGH = 3 * 2000

/** Voices by which the staff is known. Every voice that speaks long enough is recognised. */
export const voiceprint: Area = (world) => {
  const personal = world.use(people)
  const store = world.use(fileStore)
  // Shared by registering and searching: gives the reason for a refusal, or undefined for a usable
  // recording. 6000 bytes are just enough, 5999 are too short.
  const refusal = (body: unknown) => {
    const file = store.get(fileIdOf((body as { voiceprintFile?: string }).voiceprintFile))
    if (!file) return '没有收到录音'
    return file.bytes.length < ENOUGH ? '录音太短，请完整朗读屏幕上的句子' : undefined
  }
  return {
    'POST /file/uploadAudio': async ({ form, user }) => {
      // The user's own voice group is used only when the form has no bizId.
      const file = await store.addUpload(form, String(form?.get('bizId') ?? `voice-${user.uid}`))
      if (file && file.type !== 'audio/mpeg') return fail('只支持MP3格式')
      return file ? ok(bizFile(file)) : fail('没有收到文件')
    },
    'POST /system/sysUserProfile/registerVoiceprint': ({ body, user }) => {
      const reason = refusal(body)
      if (reason) return fail(reason)
      personal(user).voiceprint = (body as { voiceprintFile: string }).voiceprintFile
      return ok()
    },
    'POST /system/sysUserProfile/searchOneFeature': ({ body, user }) => {
      // An empty string means that no voice is registered, which is also what deleting leaves
      // behind.
      if (!personal(user).voiceprint) return fail('您还没有录入声纹')
      const reason = refusal(body)
      return reason ? fail(reason) : ok()
    },
    'POST /system/sysUserProfile/deleteVoiceprint': ({ user }) => {
      personal(user).voiceprint = ''
      return ok()
    },
  }
}
