import { isOwed, isSettled, isUploading, type PhotoGroup, type PhotoItem } from '@/records/photoItem'

/** What keeps a record from being sent: the notice, and in short what the head of its section says. */
interface Fault {
  text: string
  state: string
}

export interface Check<Section extends string = string> {
  section: Section
  fault: () => Fault | undefined
  /** Judges what is there, and asks for nothing. */
  optional?: boolean
}

/** The back end may hold enough of them: to photograph everything again would be wrong advice. */
const UNREAD: Fault = { text: '已存照片加载失败，请点击重试', state: '加载失败' }

/** A value that is asked for. */
export const filled = <Section extends string>(
  section: Section,
  value: () => unknown,
  text: string,
): Check<Section> => ({ section, fault: () => (value() ? undefined : { text, state: '待完成' }) })

/** The checks of a photo queue, whose groups are sections. */
export function photoChecks<Key extends string>(queue: { groups: Record<Key, PhotoGroup> }) {
  const none =
    (is: (photo: PhotoItem) => boolean, state: string, text: string) =>
    <Section extends Key>(section: Section): Check<Section> => ({
      section,
      fault: () => (queue.groups[section].items.some(is) ? { text, state } : undefined),
      optional: true,
    })

  /** Every photo has arrived at the back end. */
  const stored = <Section extends Key>(
    sections: Section[],
    uploading = '照片还在上传，还不能提交！',
    failed = '有照片上传失败，不能提交，请删除！',
  ): Check<Section>[] => [
    ...sections.map((section) => none(isUploading, '上传中', uploading)(section)),
    ...sections.map((section) => none(isOwed, '上传失败', failed)(section)),
  ]

  return {
    stored,

    atLeast: <Section extends Key>(count: number, section: Section, text: string): Check<Section> => ({
      section,
      fault() {
        const { items, unread } = queue.groups[section]
        const missing = count - items.length
        if (missing <= 0) return undefined
        return unread ? UNREAD : { text, state: `还差${missing}张` }
      },
    }),

    /** A photo has arrived, and none is on its way or has failed. Without a text the group may stay empty. */
    ready: <Section extends Key>(section: Section, missing?: string): Check<Section>[] => [
      {
        section,
        fault() {
          const { items, unread } = queue.groups[section]
          if (!missing || items.some(isSettled)) return undefined
          if (unread) return UNREAD
          return { text: missing, state: items.length ? '未上传完' : '待上传' }
        },
        optional: !missing,
      },
      ...stored([section]),
    ],
  }
}
