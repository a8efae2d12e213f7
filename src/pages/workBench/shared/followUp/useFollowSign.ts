import type { ShallowRef } from 'vue'
import { api } from '@/api'
import type { FollowCheck } from '@/api/modules/workbenchTaskFollow'
import { findPlace } from '@/flows/sign/locate'
import { useSignStep } from '@/flows/sign/useSignStep'
import { submitted } from '@/flows/steps/takeStep'
import { tellOutcome } from '@/platform/feedback'
import { sameCode, type Id } from '@/records/codes'
import { CHECKED_OUT, SIGNED_IN, WAITING, type TaskFollow } from '@/records/followUp/taskFollow'
import { readDistance } from '@/records/signAnswers'

const WAYS = {
  in: {
    verb: '到',
    status: SIGNED_IN,
    isDone: ({ status }: TaskFollow) => !sameCode(status, WAITING),
    place: ({ lnglat, address }: Where) => ({ checkinCoordinates: lnglat, checkinAddress: address }),
    photo: (checkinImage: string) => ({ checkinImage }),
  },
  out: {
    verb: '退',
    status: CHECKED_OUT,
    isDone: ({ status }: TaskFollow) => sameCode(status, CHECKED_OUT),
    place: ({ lnglat, address }: Where) => ({ checkoutCoordinates: lnglat, checkoutAddress: address }),
    photo: (checkoutImage: string) => ({ checkoutImage }),
  },
}
interface Where {
  lnglat: string
  address: string
}

/** Signs a checker in or out where the customer lives: by position, or by a photo of the door plate. */
export function useFollowSign({
  taskFollowId,
  follow,
  load,
  way,
  proof = () => ({}),
  accepted = load,
}: {
  taskFollowId: Id
  /** The record that the page shows, and what reads it again. */
  follow: ShallowRef<TaskFollow | undefined>
  load: () => unknown
  way: keyof typeof WAYS
  /** What goes with it. */
  proof?: () => Partial<FollowCheck>
  accepted?: () => unknown
}) {
  const { verb, status, isDone, place, photo } = WAYS[way]
  const send = (check: Partial<FollowCheck>) =>
    api.workbenchTaskFollow.checkPosition({ taskFollowId, status, ...check, ...proof() })

  const step = useSignStep({
    maskText: `发起签${verb}中`,
    locate: findPlace,
    check: (found) => send(place(found)),
    photo: (base64) => send(photo(base64)),
    read: readDistance,
    carriesRecord: way === 'out' || undefined,
    async holds() {
      const { code, data } = await api.workbenchTaskFollow.getTaskFollowDetailById(taskFollowId)
      return code === 200 && data?.status ? isDone(data) : undefined
    },
    accepted(_, isAnswered) {
      void tellOutcome(isAnswered || way === 'in' ? `签${verb}成功` : submitted())
      if (follow.value) follow.value = { ...follow.value, status } // it may not be readable now
      if (isAnswered) accepted()
      else load()
    },
    refused: () => void (step.relocating = false),
  })
  return step
}
