import { api } from '@/api'
import { usePage } from '@/platform/pages'
import { SIGNED_OUT } from '@/records/care/careOrder'
import type { Id } from '@/records/codes'
import { tellFault } from '@/utils/request'
import { hasReached as careHasReached, hasTrainingReached } from '../care/hasReached'
import { hasReached } from '../leasing/hasReached'
import { doubtAbout, doubtsOf } from '../steps/doubts'
import { askForSurvey } from './askForSurvey'

const IS_SIGNED_OUT = {
  care: (orderId: Id) => careHasReached(orderId, SIGNED_OUT),
  training: (orderId: Id) => hasTrainingReached(orderId, SIGNED_OUT),
  configuration: (orderId: Id) => hasReached('configuration', orderId, SIGNED_OUT),
}

/** A visit whose sign-out leads to the needs survey. */
export interface SurveyedVisit {
  kind: keyof typeof IS_SIGNED_OUT
  orderId: Id
  custId: Id
}

const NAME = 'survey/'
const debt = ({ kind, orderId, custId }: SurveyedVisit) => doubtAbout(`${NAME}${kind}/${orderId}/${custId}`)

/** Noted before a sign-out goes out: its answer can come when the page has been left, or never. */
export const oweSurvey = (visit: SurveyedVisit) => debt(visit).note()

/** The survey has been asked for, or need not be. */
export const settleSurvey = (visit: SurveyedVisit) => debt(visit).write()

/** So long a sign-out can still arrive that the phone has given up. */
const LATEST = 60_000

let isLooking = false

/**
 * For lists from which visits are opened: who has left a visit while its sign-out was in doubt is asked for the needs
 * survey here, once the back end tells that it was signed out.
 */
export function useOwedSurveys() {
  const page = usePage()

  /** True once the question shows: one at a time. */
  async function look(name: string, since: number) {
    const [kind, orderId, custId] = name.slice(NAME.length).split('/') as [
      SurveyedVisit['kind'],
      string,
      string,
    ]
    const visit = { kind, orderId, custId }
    const isSignedOut = await IS_SIGNED_OUT[kind](orderId)
    if (isSignedOut === false && Date.now() - since > LATEST) settleSurvey(visit)
    if (!isSignedOut) return false
    const answer = await api.common.getCustSurveyStatus({ custId })
    if (answer.code !== 200 || !page.isTop()) return false
    settleSurvey(visit)
    if (!answer.data) void askForSurvey(page, custId, '上一次服务已签退')
    return !answer.data
  }

  async function lookAll() {
    if (isLooking || !page.isTop()) return
    isLooking = true
    for (const [name, { tries }] of doubtsOf(NAME)) if (await look(name, tries[0]!.at).catch(tellFault)) break
    isLooking = false
  }
  page.onShow(lookAll)
  void lookAll()
}
