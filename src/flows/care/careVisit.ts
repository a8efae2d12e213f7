/** A visit at the customer's home as its page needs it; each line of care has a record of its own behind it. */
export interface CareVisit {
  /** Only looked at. */
  viewOnly: boolean
  /** Its record has been refused, and is mended for an appeal. */
  appeals: boolean
  /** Photos and recording stay as they are. */
  closed: boolean
  /** The list that has opened the page knows that the visit is only booked: the sign-in does not wait for its record. */
  isBooked?: boolean
  /** BOOKED, SIGNED_IN, SERVED or SIGNED_OUT, as the back end knows it. */
  status: number
  entries: {
    remark: string
    stars: number
    /** Empty, an address, or new as a data URL; the signature as well. */
    voice: string
    signature: string
    reason: string
  }
  failed: boolean
  load(): unknown
}

/** What comes next on the page. Nothing is recorded before the services are chosen. */
export type VisitStep = 'choose' | 'appeal' | 'submit' | 'signOut'

/** What the page sends, once nothing is missing. */
export interface VisitSubmission {
  next: VisitStep | undefined
  form: { busy: boolean; missing: string[]; stateOf(section: string): object }
  /** Only where services are chosen on the visit. */
  choose?(): unknown
  submit(): unknown
  appeal(): unknown
}

/** What the pages of nurses and trainers call things. */
export interface VisitWords {
  /** Who the recorded question names. */
  trade: string
  /** The title of the remark; without it the visit needs neither remark nor photos. */
  remark?: string
  /** The title of the recording while it can be made. */
  voice: string
  /** The way to sign out where the position is not accepted. */
  platePhoto: string
}

/** The sections that every line asks for, named in short. */
export const SECTION_NAMES = {
  signature: '签名',
  voice: '语音评价',
  reason: '申述理由',
  abnormalExplainPicture: '异常照片',
  preServicePicture: '服务前照片',
  inServicePicture: '服务中照片',
  afterServicePicture: '服务后照片',
}
