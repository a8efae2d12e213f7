import { reactive } from 'vue'
import type { DoorPlatePhoto } from '@/api/modules/execute'
import { stepSent } from '@/flows/steps/afterSteps'
import { attempt } from '@/flows/steps/attempt'
import { whileUnknown } from '@/flows/steps/takeStep'
import type { Calm } from '@/platform/calm'
import { takePhoto } from '@/platform/camera'
import { masked, notice } from '@/platform/feedback'
import { topPage } from '@/platform/pages'
import { isPositionRefused } from '@/platform/position'
import type { Id } from '@/records/codes'
import { problemIn, type Problem, type Verdict } from '@/records/signAnswers'
import type { ApiResult } from '@/utils/request'
import { storedToken } from '@/utils/session'
import { doorPlateText, UNREADABLE } from './doorPlate'
import { NoPlace, NOT_ALLOWED } from './locate'
import { oweSurvey, settleSurvey, type SurveyedVisit } from './owedSurveys'

export type Proof = 'position' | 'photo'

export interface SignStep {
  /** The pop-up that offers to locate again or to photograph the door plate (`RelocatePopup`). */
  relocating: boolean
  /** Why it shows, where that is known. */
  reason: string
  problem: Problem
  /** Signs by position; also "locate again". */
  start(): Calm
  /** Signs by a photo of the door plate. */
  photo(): Calm
}

/** Steps begun so far, on all pages: what an older one still had in mind for the page is over. */
let begun = 0

/**
 * Signing a visit in or out, and every other step that the back end allows at one place only: it judges the position,
 * the screen says what comes of it.
 *
 *   const signIn = useSignStep({
 *     maskText: '发起签到中',
 *     locate: findPlace,
 *     check: (place) => api.execute.checkPosition({ … }),
 *     photo: (base64) => api.execute.addSignInPng(doorPlatePhoto(careOrderId, base64)),
 *     read: readSignIn,
 *     holds: () => hasReached(careOrderId, SIGNED_IN),
 *     accepted: (by) => …,
 *     refused: (by) => by === 'position' && page.back(),
 *   })
 *   <RelocatePopup :step="signIn" label="门牌拍照签到" />
 */
export function useSignStep<Place extends object>(options: {
  maskText: string
  /** Shows instead while a door-plate photo is sent. */
  photoText?: string
  /** What the user reads who takes no photo. */
  noPhoto?: string
  /** Where the user is. Rejects with the reason when nothing can be sent; a verdict of its own ends the step. */
  locate: () => Promise<Place | Verdict>
  /** For a place that is sent though nothing told it: refused, it is not "too far away". */
  isStandIn?: (place: Place) => boolean | undefined
  check: (place: Place) => Promise<ApiResult>
  /** `place` is the one that the last check was sent with. */
  photo: (base64: string, place?: Place) => Promise<ApiResult>
  read: (answer: ApiResult) => Verdict
  /** The request carries what has been entered: it may be stored while its answer is missing, and leaving asks so. */
  carriesRecord?: true
  /** The sign-out after which the needs survey is asked for, by `surveyAfterSignOut` or later by a list of visits. */
  surveyed?: () => SurveyedVisit | undefined
  /** Whether the back end holds the step; undefined when nobody can tell. */
  holds?: () => Promise<boolean | undefined>
  /** The same of the photo, where it is a proof only and the step comes after it. */
  holdsPhoto?: () => Promise<boolean | undefined>
  /** Without an answer only its state tells that it is done: another phone may have signed it, with another record. */
  accepted: (by: Proof, isAnswered: boolean) => void
  /** It cannot be signed now, and the user has read why. Skipped when another step has begun by then. */
  refused?: (by: Proof) => void
  /**
   * Offers to correct the customer's position; true when that is done, and the order has to be opened again. False leads
   * to the pop-up, as does a screen without this.
   */
  mismatch?: (text: string, place: Place) => Promise<boolean>
}): SignStep {
  const step = reactive({ relocating: false, reason: '', problem: 'far' as Problem, start, photo })
  let running = false
  /** After a lost answer every refusal can mean that it is signed already. */
  let isDoubtful = false
  let place: Place | undefined

  async function send(request: () => Promise<ApiResult>, holds = options.holds): Promise<Verdict> {
    const surveyed = options.surveyed?.()
    if (surveyed) oweSurvey(surveyed)
    const { outcome, answer, failure } = await attempt({
      send: request,
      holds,
      isDoubtful,
    })
    isDoubtful = Boolean(failure) || outcome === 'unknown'
    if (surveyed && outcome === 'refused') settleSurvey(surveyed)
    const doubts = options.carriesRecord && topPage()?.doubts
    if (outcome === 'unknown') doubts?.set(options.maskText, whileUnknown(options).leaving)
    else doubts?.delete(options.maskText)
    stepSent(outcome === 'done' ? topPage() : undefined)
    if (outcome === 'done') return { kind: 'accepted', isAnswered: Boolean(answer) }
    return answer ? options.read(answer) : { kind: 'far', reason: failure?.message, problem: 'unheard' }
  }

  async function run(by: Proof, judge: () => Promise<Verdict>) {
    if (running) return
    running = true
    const own = ++begun
    const token = storedToken()
    const verdict = await masked((by === 'photo' && options.photoText) || options.maskText, judge)
      .catch((error): Verdict => {
        if (token !== storedToken()) return { kind: 'ended' } // the map service is asked in the user's name too
        if (error instanceof NoPlace) return { kind: 'far', reason: error.message, problem: 'lost' }
        console.warn('sign step:', error)
        return { kind: 'far', problem: 'lost' }
      })
      .finally(() => (running = false))

    if (verdict.kind === 'accepted') {
      step.relocating = false
      options.accepted(by, verdict.isAnswered !== false)
    } else if (verdict.kind === 'refused') {
      await notice(verdict.text, { ms: verdict.ms })
      if (own === begun) options.refused?.(by)
    } else if (verdict.kind !== 'ended') {
      const asks = verdict.kind === 'mismatch' && by === 'position' && place && options.mismatch
      if (asks && (await asks(verdict.text, place!))) return own === begun && options.refused?.(by)
      const standsIn = Boolean(place && options.isStandIn?.(place))
      const { reason = '', problem = standsIn ? 'lost' : problemIn(reason) } =
        verdict.kind === 'far' ? verdict : {}
      // the phone's own reason: whoever reads that nothing was found would only try again
      const isShut = by === 'position' && problem === 'lost' && isPositionRefused()
      step.reason = isShut ? NOT_ALLOWED : reason
      if (by === 'position' || problem === 'unheard') step.problem = problem // a photo that fails tells nothing new of the place
      step.relocating = true
    }
  }

  async function start() {
    step.relocating = false
    place = undefined
    await run('position', async () => {
      const found = await options.locate()
      if ('kind' in found) return found
      place = found
      return send(() => options.check(found))
    })
  }

  async function photo() {
    const plate = await takePhoto()
    if (!plate) return void notice(options.noPhoto)
    await run('photo', async () => {
      const base64 = await doorPlateText(plate)
      if (!base64) return { kind: 'far', reason: UNREADABLE }
      return send(() => options.photo(base64, place), options.holdsPhoto)
    })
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
