import { reactive } from 'vue'
import type { DoorPlatePhoto } from '@/api/modules/execute'
import type { Calm } from '@/platform/calm'
import { masked, notice } from '@/platform/feedback'
import { takePhoto } from '@/platform/camera'
import { readDataUrl } from '@/platform/files'
import { compressPhoto } from '@/platform/photo'
import type { Id } from '@/records/codes'
import type { Verdict } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'

export type Proof = 'position' | 'photo'

export interface SignStep {
  /** The pop-up that offers to locate again or to photograph the door plate (`RelocatePopup`). */
  relocating: boolean
  /** Signs by position; also "locate again". */
  start(): Calm
  /** Signs by a photo of the door plate. */
  photo(): Calm
}

/** A door plate is readable at this size, and the photo travels as text within a normal request. */
const DOOR_PLATE_EDGE = 1280

/**
 * Signing a visit in or out: the back end judges the position, the screen says what comes of it.
 *
 *   const signIn = useSignStep({
 *     maskText: '发起签到中',
 *     check: async () => {
 *       const place = await locate()
 *       return place && api.execute.checkPosition({ … })
 *     },
 *     photo: (base64) => api.execute.addSignInPng(doorPlatePhoto(careOrderId, base64)),
 *     read: readSignIn,
 *     accepted: (by) => …,
 *     refused: (by) => by === 'position' && page.back(),
 *   })
 *   <RelocatePopup :step="signIn" label="门牌拍照签到" />
 */
export function useSignStep(options: {
  maskText: string
  /**
   * Takes the position and sends the check. Undefined without a position that may be sent; a verdict of its own ends
   * the step before the back end is asked.
   */
  check: () => Promise<ApiResult | Verdict | undefined>
  photo: (base64: string) => Promise<ApiResult>
  read: (answer: ApiResult) => Verdict
  accepted: (by: Proof) => void
  /** Runs when the notice that tells why has closed. */
  refused?: (by: Proof) => void
  /** Offers to correct the customer's position; false leads to the pop-up, as does a screen without this. */
  mismatch?: (text: string) => Promise<boolean>
}): SignStep {
  const step = reactive({ relocating: false, start, photo })
  let running = false

  async function send(by: Proof, request: () => Promise<ApiResult | Verdict | undefined>) {
    if (running) return
    running = true
    let verdict: Verdict = { kind: 'far' } // also without a position and without an answer
    try {
      const answer = await masked(options.maskText, request)
      if (answer) verdict = 'kind' in answer ? answer : options.read(answer)
    } catch (error) {
      console.warn('sign step:', error)
    } finally {
      running = false
    }
    await react(by, verdict)
  }

  async function react(by: Proof, verdict: Verdict) {
    if (verdict.kind === 'accepted') {
      step.relocating = false
      options.accepted(by)
    } else if (verdict.kind === 'refused') {
      await notice(verdict.text, { ms: verdict.ms })
      options.refused?.(by)
    } else if (verdict.kind !== 'ended') {
      const corrected =
        verdict.kind === 'mismatch' && by === 'position' && (await options.mismatch?.(verdict.text))
      step.relocating = !corrected
    }
  }

  async function start() {
    step.relocating = false
    await send('position', options.check)
  }

  async function photo() {
    const plate = await takePhoto()
    if (!plate) return
    await send('photo', async () =>
      options.photo(await readDataUrl(await compressPhoto(plate, { longEdge: DOOR_PLATE_EDGE }))),
    )
  }

  return step
}

/** The body of a door-plate photo for a care order. It stands in for a position, so it carries none. */
export const doorPlatePhoto = (careOrderId: Id, base64: string): DoorPlatePhoto => ({
  base64,
  bizId: careOrderId,
  param: JSON.stringify({ lnglat: '0.0,0.0' }),
  positioningSign: true,
})
