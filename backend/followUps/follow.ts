/*
 * Takes the follow-up of a colleague's order through its steps over HTTP: choose an order, add the
 * follow-up, sign in at the door, score, check out. Orders are looked up afresh by type and id;
 * the later steps go through onFollow, which finds the caller's own record and hands it on. The
 * handlers test status and input, and only then let the book change the record.
 */
import type { FollowCheck } from '../../src/api/modules/workbenchTaskFollow.ts'
import type { FollowOrderQuery } from '../../src/records/followUp/followOrder.ts'
import type { TaskFollow, TaskFollowKpiResult } from '../../src/records/followUp/taskFollow.ts'
import { doorRefusal } from '../atTheDoor.ts'
import { fail, ok, paged, type Area, type Call } from '../core.ts'
import { fileStore } from '../files.ts'
import { followBook, type FollowUp, type NewFollowUp } from './book.ts'
import { isWanted, ordersToFollow } from './orders.ts'

/**
 * Accepts whole numbers from 0 to the item's maximum, as number or text. With a maximum of 10, 7
 * passes but 7.5 and 11 do not; blank is excluded first because Number would read it as 0.
 */
const isScore = ({ actualScore, score }: TaskFollowKpiResult) =>
  String(actualScore ?? '').trim() !== '' &&
  Number.isInteger(Number(actualScore)) &&
  Number(actualScore) >= 0 &&
  Number(actualScore) <= score

/** Follow-ups of colleagues' orders: from the choice of an order to the check-out. */
export const follow: Area = (world) => {
  const book = world.use(followBook)
  // Leaves out the checker and the place, which the client does not get.
  const show = ({ checker: _checker, spot: _spot, ...record }: FollowUp): TaskFollow => record

  const onFollow =
    (answer: (one: FollowUp, call: Call) => unknown) =>
    (call: Call): unknown => {
      const id = (call.body as { taskFollowId?: unknown })?.taskFollowId ?? call.query.taskFollowId
      // Searching only the user's own follow-ups gives another checker's id the same answer as an
      // unknown one.
      const one = book.of(call.user).find(({ taskFollowId }) => taskFollowId === String(id))
      return one ? answer(one, call) : fail('跟单记录不存在或已删除')
    }

  function checkOut(one: FollowUp, check: FollowCheck) {
    if (one.status === '30') return fail('该跟单已签退')
    if (one.status === '10') return fail('请先签到')
    // A follow-up without a template may go straight from 20 to 30; one with a template needs its
    // score first.
    if (one.taskFollowKpiTempId && one.status !== '21') return fail('请先评价打分')
    if (!check.executorSign || !check.followSign) return fail('签名不能为空')
    if (!world.use(fileStore).group(one.attachmentId).length) return fail('请上传跟单照片')
    const refused = doorRefusal(world, one.spot, check.checkoutCoordinates, check.checkoutImage)
    if (refused) return refused
    // Signatures go under the follow-up's own id and not its attachment id, so they do not count
    // as the photos asked for above. Storing them after the last refusal leaves nothing behind
    // when a check-out is turned down.
    const keep = (name: string, sign: string) => world.use(fileStore).addDataUrl(one.taskFollowId, name, sign)
    book.checkOut(one, {
      executorSign: keep('executor', check.executorSign),
      followSign: keep('checker', check.followSign),
    })
    return ok()
  }

  const found = ({ achievementSubtype, orderId }: NewFollowUp) =>
    ordersToFollow(world, achievementSubtype).find(({ row }) => row.orderId === String(orderId))

  return {
    'POST /crm/workbenchTaskFollow/myFollowTask': ({ user, body }) => paged(book.of(user).map(show), body),
    'POST /crm/workbenchTaskFollow/detailById': onFollow((one) => ok(show(one))),
    'POST /crm/workbenchTaskFollow/delete': onFollow((one) => {
      if (one.status === '30') return fail('已完成的跟单不能删除')
      book.remove(one)
      return ok()
    }),

    'POST /crm/workbenchTaskFollow/orderListByQuery': ({ body }) => {
      const query = body as FollowOrderQuery
      if (!query.achievementSubtype) return fail('请选择跟单类型')
      const rows = ordersToFollow(world, query.achievementSubtype)
        .filter(isWanted(query))
        .map(({ row }) => row)
      const page = paged(rows, body)
      return ok(page.rows, { total: page.total })
    },
    'POST /crm/workbenchTaskFollow/checkAdd': ({ user, body }) => {
      const order = body as NewFollowUp
      book.of(user) // the samples come first
      if (!found(order)) return fail('工单不存在或已取消')
      // Only a question to the user: add accepts an order that already has a follow-up.
      return book.isFollowed(order.orderId) ? fail('该工单已有跟单记录，是否继续跟单？') : ok()
    },
    'POST /crm/workbenchTaskFollow/add': ({ user, body }) => {
      const order = found(body as NewFollowUp)
      if (!order) return fail('工单不存在或已取消')
      book.of(user) // the samples come first
      return ok({ taskFollowId: book.add(user.uid, order, body as NewFollowUp).taskFollowId })
    },

    'POST /crm/workbenchTaskFollow/checkPosition': onFollow((one, { body }) => {
      const check = body as FollowCheck
      // One route serves both ends: status 30 in the request asks for the check-out, anything else
      // is a sign-in.
      if (check.status === '30') return checkOut(one, check)
      if (one.status !== '10') return fail('该跟单已签到')
      const refused = doorRefusal(world, one.spot, check.checkinCoordinates, check.checkinImage)
      if (refused) return refused
      book.signIn(one)
      return ok()
    }),

    'POST /crm/workbenchTaskFollow/submit': onFollow((one, { body }) => {
      const { resultList = [] } = body as TaskFollow
      // 21 is allowed too, so points can be corrected until the check-out.
      if (!['20', '21'].includes(one.status)) return fail('该跟单现在不能打分')
      // There must be as many answers as items; a missing list counts as empty and is refused when
      // there are items to score.
      if (resultList.length !== one.resultList?.length || !resultList.every(isScore))
        return fail('请为每项服务指标打分')
      book.score(one, resultList)
      return ok()
    }),
  }
}
