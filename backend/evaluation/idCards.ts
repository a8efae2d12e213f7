/*
 * Finds project members by ID card and claims them for the user. Recognition hands out sample
 * cards in turn, whatever the picture shows; the app then sends the project and ID number back to
 * check or claim that person. Checking and claiming share the same lookup and the same refusals,
 * so a claim cannot pass where the check would fail.
 */
import { sexName, type CardCheck } from '../../src/records/evaluation/customer.ts'
import type { IdCardInfo } from '../../src/records/idCard.ts'
import { fail, ok, type Area } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { evaluationBook, type Person } from './book.ts'
import { sampleId } from './sample.ts'

/** Whom the photos show, in turn: one to claim, one taken by a colleague, one who is in no project, and nobody. */
const PEOPLE = ['钱桂珍', '严秀兰', '蓝玉芬', '']

const stranger = {
  name: '蓝玉芬',
  sex: '1',
  documentNum: sampleId(88, 1, 82),
  address: '上海市静安区福康里28号',
}

/**
 * Characters 6 to 13 of the ID number are the birth date, so the number made for person 88, born
 * on 0817, gives a date ending in -08-17.
 */
const cardOf = ({ name, sex, documentNum: id, address }: typeof stranger): IdCardInfo => ({
  name,
  gender: sexName(sex),
  nationality: '汉',
  birthDate: `${id.slice(6, 10)}-${id.slice(10, 12)}-${id.slice(12, 14)}`,
  address,
  idnumber: id,
})

/** People found by a photo of their ID card. */
export const idCards: Area = (world) => {
  const book = world.use(evaluationBook)
  let photos = 0

  // People outside projects are not found, because their undefined projectId never equals a
  // string.
  function find({ projectId, documentNum }: Partial<CardCheck>): Person | undefined {
    return [...book.people.values()].find(
      (person) => person.projectId === String(projectId) && person.documentNum === documentNum,
    )
  }

  /** Undefined for a person whom the user may evaluate. */
  function refusal(person: Person | undefined, user: SampleUser) {
    if (!person) return fail('该人员不在项目中', 0)
    if (person.abandonReason) return fail('该人员已终止评估')
    const order = book.orderFor(person.custId)
    // An order of the user's own passes, so claiming twice is no error.
    if (order?.valuerId && !book.isOwn(order, user)) return fail('该用户已被其他用户领用！', 201)
  }

  return {
    'POST /valuation/valuationIdCard/recognizeIdCard': ({ body }) => {
      const { base64 = '', side } = body as { base64?: string; side?: string }
      if (!base64.startsWith('data:image/') || side !== 'face') return fail('没有收到身份证照片')
      // The counter moves on with each accepted photo and wraps round: the fourth matches nobody
      // and fails, the fifth shows the first person again.
      const name = PEOPLE[photos++ % PEOPLE.length]
      const person = [stranger, ...book.people.values()].find((one) => one.name === name)
      return person ? ok(cardOf(person)) : fail('未识别到身份证，请将人像面放平后重新拍照')
    },
    'POST /valuation/valuationCustomer/checkCustomerGrabOrder': ({ body, user }) =>
      refusal(find(body), user) ?? ok(),

    /** Claims the person at once. */
    'POST /valuation/valuationCustomer/addValuationCustomerGrabOrderAPP': ({ body, user }) => {
      const person = find(body)
      const refused = refusal(person, user)
      if (refused) return refused
      const { custId, projectId } = person!
      const known = book.orderFor(custId)
      if (known?.completeTime) return fail('该人员已完成评估')
      // After the refusals, an order that has a valuer is the user's own and is returned
      // unchanged; otherwise the person is assigned now.
      const order = known?.valuerId ? known : book.assign(person!, user.uid)
      return ok({
        projectId,
        custId,
        workOrderId: order.workOrderId,
        groupId: order.groupId,
        templateId: order.templateIds[0],
      })
    },
  }
}
