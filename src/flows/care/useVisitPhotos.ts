import { watch } from 'vue'
import { config } from '@/config'
import type { PhotoRequests } from '@/flows/photoGroup'
import { usePhotoQueue } from '@/flows/usePhotoQueue'
import { usePhotoPlace } from '@/flows/usePhotoPlace'
import type { Id } from '@/records/codes'
import { ALBUM, CAMERA, type StoredPhoto } from '@/records/photoItem'
import type { CareVisit } from './careVisit'

/** A photo group of a visit. Its key is the order's field with the file group's id. */
export interface VisitPhotoGroup<Key extends string> {
  key: Key
  title: string
  max: number
}

/** The photos of a visit, each with its place. */
export function useVisitPhotos<Key extends string>(
  visit: CareVisit,
  {
    groups,
    order,
    person,
    known,
    files,
    isShut = () => visit.closed,
    ...requests
  }: {
    /** In the order of the screen. */
    groups: readonly VisitPhotoGroup<Key>[]
    order: () => Partial<Record<Key, Id>> | undefined
    person: () => string | undefined
    /** The address that stands in where the phone finds none. */
    known?: () => string | undefined
    /** What the order itself tells of a group's photos; the others are asked for. */
    files?: (key: Key) => StoredPhoto[] | undefined
    /** The group shows its photos only. */
    isShut?: (key: Key) => boolean
  } & Required<Pick<PhotoRequests, 'upload' | 'list' | 'remove'>>,
) {
  const place = usePhotoPlace({ known })
  const photos = usePhotoQueue(
    groups.map(({ key }) => key),
    {
      ...requests,
      ready: (source) => place.ready(!(visit.appeals && source === ALBUM)),
      watermark: () => ({ person: person(), location: place.text() }),
      keepCopy: ({ stored, source }) =>
        visit.appeals ? source === CAMERA : !stored || config.IS_SAVE_CAMERA,
    },
  )

  // the file groups belong to the order; some may come with its sign-in
  groups.forEach(({ key }) =>
    watch(
      () => order()?.[key],
      (bizId) => photos.load(key, bizId, files?.(key)),
    ),
  )

  const maxOf = ({ key, max }: VisitPhotoGroup<Key>) => (isShut(key) ? 0 : max)

  return Object.assign(photos, { place, shown: groups, maxOf })
}

export type VisitPhotos<Key extends string> = ReturnType<typeof useVisitPhotos<Key>>
