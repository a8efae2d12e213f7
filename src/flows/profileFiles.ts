import { api } from '@/api'
import type { UserProfileDetail } from '@/records/personal/userProfile'
import { sameCode } from '@/records/codes'
import { accepted } from './accepted'

/** The entries of a personal file with the photos of those that have some; without photos where these did not come. */
export async function withFiles(details: UserProfileDetail[] = []): Promise<UserProfileDetail[]> {
  const groups = details.flatMap(({ attachmentId }) => attachmentId || [])
  const answer = groups.length ? await accepted(() => api.common.findBizFileByBizIdList(groups)) : undefined
  const filesOf = (group: unknown) =>
    answer?.data
      ?.filter(({ bizId }) => sameCode(bizId, group))
      .flatMap(({ bizFileList }) => bizFileList ?? [])
  return details.map((detail) =>
    detail.attachmentId ? { ...detail, fileDtoList: filesOf(detail.attachmentId) ?? [] } : detail,
  )
}
