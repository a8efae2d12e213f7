import { ref } from 'vue'
import { api } from '@/api'
import type { SavedDetail } from '@/api/modules/myFiles'
import { takeStep } from '@/flows/steps/takeStep'
import { useStep } from '@/flows/steps/useStep'
import { usePage } from '@/platform/pages'
import { sameCode, type Id } from '@/records/codes'
import type { UserProfileDetail } from '@/records/personal/userProfile'

/**
 * Saving and deleting an entry of the personal file. A new one has no `id` yet: what it is called when it is first sent
 * tells it from the next new one, also when it is written again later.
 */
export function useDetailSteps(id: Id | undefined, nameOf: () => string) {
  const page = usePage()
  const sentAs = ref<string>()

  async function ask<Answer>(read: (details: UserProfileDetail[]) => Answer): Promise<Answer | undefined> {
    const { code, data } = await api.myFiles.getMyProfile()
    return code === 200 ? read(data?.sysUserProfileDetails ?? []) : undefined
  }
  /** What tells one entry from another. Months may be stored with a day and a time. */
  const traceOf = ({ type, name, content, startTime, endTime }: UserProfileDetail | SavedDetail) => ({
    type,
    name,
    content,
    startTime: startTime?.slice(0, 7),
    endTime: endTime?.slice(0, 7),
  })
  const isThis = ({ userProfileDetailId }: UserProfileDetail) => sameCode(userProfileDetailId, id)

  const step = useStep(() => ({
    about: `profileDetail/${id ?? `new/${sentAs.value ?? nameOf()}`}`,
    holds: (isSent) =>
      ask((details) => details.some((one) => (id === undefined || isThis(one)) && isSent(traceOf(one)))),
  }))

  return {
    step,
    save(detail: SavedDetail) {
      sentAs.value ??= nameOf()
      return step.run({
        form: traceOf(detail),
        send: () => api.myFiles.saveOrUpdateProfileDetail(detail),
        maskText: '保存中...',
        text: '保存成功',
        refusal: '保存失败',
        pause: 0,
        done: () => page.back(),
      })
    },
    async remove(label: string) {
      const message = `确定要删除该${label}吗？`
      if (!(await page.ask({ title: `删除${label}`, message, confirm: '删除', warn: true }))) return
      await takeStep({
        about: `profileDetail/${id}/deletion`,
        send: () => api.myFiles.deleteProfileDetail({ userProfileDetailId: id! }),
        holds: () => ask((details) => !details.some(isThis)),
        maskText: '删除中...',
        text: '已删除',
        refusal: '删除失败',
        pause: 0,
        done: () => page.back(),
      })
    },
  }
}
