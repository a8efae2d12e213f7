import type { Grades } from '../../src/records/evaluation/grades.ts'
import { at, timeText } from '../core.ts'
import type { SampleUser } from '../users.ts'

export interface Person {
  custId: string
  /** Missing outside projects. */
  projectId?: string
  name: string
  phone: string
  /** "0" for men. */
  sex: string
  documentNum: string
  address: string
  serviceCommunityName: string
  /** Two kinds of evaluation: 10 begins with the questionnaire in four steps, 20 with the general one. */
  templateType: 10 | 20
  /** There will be no evaluation. */
  abandonReason?: string
}

/** The evaluation of one person: who does it, and how far it is. */
export interface EvaluationOrder {
  workOrderId: string
  custId: string
  /** The group of evaluators; every answer names it. */
  groupId: string
  /** Missing outside projects. */
  projectId?: string
  /** The questionnaires to fill, in the order of their tiles; `templates.ts` has them. */
  templateIds: string[]
  /** The `uid` of who carries it out; missing while nobody does. */
  valuerId?: string
  /** Another group of evaluators is at it. */
  isLocked?: boolean
  executeTime: string
  executeTip?: string
  signInTime?: string
  /** Missing until the evaluator has signed in; empty without a position. */
  signInAddress?: string
  /** Missing until the evaluation is complete: from then on no answer changes. */
  completeTime?: string
  /** What it came to. */
  grades?: Grades
}

/** The questionnaires of both kinds of evaluation. */
const TEMPLATES = { 10: ['6102', '6103', '6104', '6105'], 20: ['6101', '6103', '6104', '6105'] }

/** The account that has every role sees what all evaluators do. */
const SEES_ALL = '1000'

/** The people to be evaluated, and who evaluates them. */
export function tables() {
  const people = new Map<string, Person>()
  const orders = new Map<string, EvaluationOrder>()
  const orderFor = (custId: string) => [...orders.values()].find((order) => order.custId === custId)

  return {
    people,
    orders,
    orderOf: (workOrderId: unknown) => orders.get(String(workOrderId)),
    orderFor,
    personOf: ({ custId }: Pick<EvaluationOrder, 'custId'>) => people.get(custId)!,
    isOwn: ({ valuerId }: EvaluationOrder, { uid }: SampleUser) => valuerId === uid || uid === SEES_ALL,

    addPerson(person: Omit<Person, 'custId'>): Person {
      const custId = String(70001 + people.size)
      people.set(custId, { ...person, custId })
      return people.get(custId)!
    },

    /** Gives the evaluation of a person to somebody, or to nobody; whoever takes it over signs in anew. */
    assign({ custId, projectId, templateType }: Person, valuerId?: string): EvaluationOrder {
      const order: EvaluationOrder = orderFor(custId) ?? {
        workOrderId: String(76001 + orders.size),
        custId,
        projectId,
        groupId: '610',
        templateIds: TEMPLATES[templateType],
        executeTime: at(0, '09:00:00'),
      }
      Object.assign(order, { valuerId, signInTime: undefined, signInAddress: undefined })
      orders.set(order.workOrderId, order)
      return order
    },

    signIn(order: EvaluationOrder, address: string) {
      Object.assign(order, { signInAddress: address, signInTime: timeText() })
    },
  }
}

export type Tables = ReturnType<typeof tables>
