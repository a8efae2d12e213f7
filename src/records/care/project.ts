import type { Id } from '@/records/codes'
import type { CareOrderCounts, NurseHomeCounts } from './nurseHome'

/** A care project, whose customers are visited at home. */
export interface CareProject {
  projectId: Id
  projectCareName: string
}

/** The figures of a project on the home of its nurses and trainers. */
export interface ProjectBoard
  extends
    Pick<NurseHomeCounts, 'allCustomerCount' | 'abnormalCustomerCount' | 'zoneId'>,
    Omit<CareOrderCounts, 'thisMonthFinishedCount'> {
  points: number
  newlyAssignedCustomerCount: number
  canAppointmentCustomerCount: number
}

/** A visit that earned points. */
export interface ProjectPoints {
  custId: Id
  custName: string
  signInTime: string
  signOutTime: string
  points: number
}
