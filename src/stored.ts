import type { Code, Id } from '@/records/codes'
import type { CustomerClue } from '@/records/customerClue'
import type { DocumentCheckRecord } from '@/records/documentCheck'
import type { Doubt } from '@/records/doubt'
import type { LoginRecord } from '@/records/loginRecord'

/** What the phone keeps, by its key: all that `$storage` takes and gives. */
export interface Stored {
  // the session
  token: string
  uid: Id
  uname: string
  nickName: string
  tenantId: Code
  maxRoleKey: string
  /** The role under which the home menu opened an area. */
  roleKey: string
  /** The line of care that the home menu opened: "1" nursing, "2" training. */
  careOrderType: string
  /** The care project that the home visits show. */
  projectId: Id

  /** Every account that has logged in here, by user id. */
  accountManagement: Record<string, LoginRecord> | null

  // the login form's memory
  userId: string
  /** Encrypted. */
  password: string
  isRemember: boolean
  isAgree: boolean

  /** The user has read how a phone records its calls. */
  isRemindRecording: boolean

  /** The version of the last update that was installed here. */
  installedUpdate: string

  /** Steps that were sent and never answered, by user id and by what they are about. */
  doubts: Record<string, Record<string, Doubt>>

  // what the home tells other pages
  SETSHOWAIQA: boolean
  SHOWCRM: boolean
  SHOWRANKING: boolean
  /** Who may switch accounts. */
  appConfig: Id[]
  /** The day on which the user was last reminded to certify, as "Sun Dec 20 2026". */
  certificationCheckDate: string

  /** The priorities of tasks as they were told last, as JSON text. */
  workbench_standardtype_priority: string

  /** The last position, as JSON text: a `PositionSample`. */
  lonLat: string

  // what has been entered and not sent yet, as JSON text
  /** Who has entered it: nobody else finds it here. */
  enteredBy: Id
  lifeData: string
  /** The clue that is being handed to a consultant. */
  addClueInfo: Partial<CustomerClue>
  actualContentList: string
  /** The number of the new sale request that is being prepared: no list has it yet. */
  saleRequest: string
  /** Colleagues who have just been chosen for a task: a list of `StaffPick`. */
  executor: string
  /** An order's vital signs, by its id. */
  [order: `${number}`]: string

  /** Until when a manager passes the gate of an area, by area and user. */
  [gate: `longCare${string}` | `assistive${string}`]: DocumentCheckRecord

  /** What a page has chosen for the one below it. */
  selectedCompany: { companyId: Id; companyName: string }

  // removed with the user
  roleName: string
  lifeDataInfo: string
  AiChatData: string
}
