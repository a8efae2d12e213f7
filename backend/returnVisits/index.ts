/*
 * Builds the same follow-up routes for three lines and merges them into one area. A call is saved
 * in one request with its recording. A home visit takes two: signing in opens it with
 * executeStatus '0', and signing out closes it with '1', after pictures were stored under its
 * fileUrl. Customers are looked up for the calling user, and the rows come from the return visit
 * book.
 */
import type { VisitType } from '../../src/records/followUp/customerFollowup.ts'
import { doorRefusal } from '../atTheDoor.ts'
import { fail, missing, ok, type Area, type Call, type Routes } from '../core.ts'
import { fileStore } from '../files.ts'
import { CUSTOMERS, returnVisits, type ReturnVisit, type Visited } from './book.ts'

/** Customers are asked how the service was, by phone or at home; each line has the same endpoints. */
export const returns: Area = (world) => {
  const book = world.use(returnVisits)
  const store = world.use(fileStore)

  function routesOf(line: VisitType): Routes {
    const customerOf = (user: Call['user'], id: unknown) => CUSTOMERS[line](world, user, String(id))

    // Finds the customer named in the query and hands the handler the customer's rows, so the
    // handler runs only for a customer that exists.
    const onCustomer =
      (answer: (rows: ReturnVisit[], customer: Visited, call: Call) => unknown) =>
      (call: Call): unknown => {
        const { customerId } = call.query
        const customer = customerOf(call.user, customerId)
        if (!customer) return fail('客户不存在')
        return answer(book.of(line, customerId!, customer), customer, call)
      }

    function show(visit: ReturnVisit, { name, phone, familyMemberPhone, address }: Visited) {
      return { ...visit, ...name, phone, familyMemberPhone, address }
    }

    function signIn(rows: ReturnVisit[], customer: Visited, sent: Record<string, string>) {
      // A customer can have one open home visit at a time.
      if (rows.some((row) => row.followupType === '1' && row.executeStatus === '0'))
        return fail('该客户还有未签退的上门回访')
      const { signInLnglat, signInAddr, customerId = '' } = sent
      // A refusal is already a complete answer and is returned as it is, before anything is
      // stored.
      const refused = doorRefusal(world, customer.spot, signInLnglat, sent.signInPng)
      if (refused) return refused
      const open = { customerId, followupType: '1', executeStatus: '0', signInLnglat, signInAddr }
      return ok({ followupId: book.add(rows, open).followupId })
    }

    function signOut(visit: ReturnVisit, customer: Visited, sent: Record<string, string>) {
      if (visit.executeStatus === '1') return fail('该回访已签退')
      // Pictures are counted under the visit's fileUrl, so they must be uploaded before signing
      // out. For the place, either an address or a sign-out picture is enough.
      const lack = missing(
        [store.group(visit.fileUrl!).length, '请上传拜访图片'],
        [sent.signInAddr || sent.signOutPng, '签到地址不能为空'],
      )
      if (lack) return fail(lack)
      const refused = doorRefusal(world, customer.spot, sent.signOutLnglat, sent.signOutPng)
      if (refused) return refused
      const { remark = '', customerSign = '' } = sent
      const kept = store.addDataUrl(visit.followupId, 'sign', customerSign)
      Object.assign(visit, { executeStatus: '1', remark, customerSign: kept })
      return ok({ followupId: visit.followupId })
    }

    return {
      [`GET /${line}/customerFollowup/getAppFollowupSignInDetails`]: onCustomer(
        (rows, customer, { query }) => {
          const open = rows.find(
            (row) => row.followupType === query.followupType && row.executeStatus === '0',
          )
          // Having no open visit is not a failure: the answer is ok without data.
          return ok(open && show(open, customer))
        },
      ),
      [`GET /${line}/customerFollowup/getAppFollowupRecordList`]: onCustomer((rows, customer, { query }) => {
        // Pages count from 1: page 2 of size 10 gives rows 10 to 19, while total counts all rows.
        const [pageNum, pageSize] = [Number(query.pageNum), Number(query.pageSize)]
        const list = rows.slice((pageNum - 1) * pageSize, pageNum * pageSize)
        return ok({ list: list.map((row) => show(row, customer)), total: rows.length })
      }),
      [`GET /${line}/customerFollowup/getAppFollowupDetails`]: ({ query, user }) => {
        const visit = book.find(line, query.followupId)
        // The visit is found by id alone, so its customer is looked up for this user; without one
        // the visit is reported as missing.
        const customer = visit && customerOf(user, visit.customerId)
        return customer ? ok(show(visit, customer)) : fail('回访记录不存在')
      },

      [`POST /${line}/customerFollowup/addOrUpdateFollowup`]: async ({ form, user }) => {
        // Files are left out here, so sent holds only the text fields; without a form it is empty.
        const texts = [...(form ?? [])].filter(([, value]) => typeof value === 'string')
        const sent = Object.fromEntries(texts) as Record<string, string>
        const visit = book.find(line, sent.followupId)
        // No followupId means a new visit, but an id that finds nothing is refused and does not
        // start one.
        if (sent.followupId && !visit) return fail('回访记录不存在')
        // A known visit keeps its own customer, whatever the form says.
        const customerId = visit?.customerId ?? sent.customerId
        const customer = customerOf(user, customerId)
        if (!customer) return fail('客户不存在')
        const rows = book.of(line, customerId!, customer)
        // The same request signs in or out, depending on whether it names a known visit.
        if (sent.followupType === '1')
          return visit ? signOut(visit, customer, sent) : signIn(rows, customer, sent)

        const voice = await store.addUpload(form, `voice${customerId}`, 'voiceFile')
        if (!voice) return fail('请上传录音')
        const recording = { fileUrl: voice.url, voiceTime: Number(sent.voiceTime) }
        if (visit) Object.assign(visit, recording)
        const { remark = '', customerSign } = sent
        // A new call takes the defaults of add, type '0' and status '1', and so is finished at
        // once.
        const kept = visit ?? book.add(rows, { customerId: customerId!, remark, customerSign, ...recording })
        return ok({ followupId: kept.followupId })
      },
    }
  }

  // Each path begins with its line, so the three sets do not overwrite one another.
  return { ...routesOf('careorder'), ...routesOf('projectcareorder'), ...routesOf('assistive') }
}
