/*
 * Holds all follow-ups in one list, the latest added first, and moves each through its statuses:
 * add gives 10, signIn 20, score 21 and checkOut 30. These functions change the record in place
 * without testing its status, so callers must do that before. A user's first call of the reading
 * method also creates samples, through the same functions.
 */
import type { TaskFollow, TaskFollowKpiResult } from '../../src/records/followUp/taskFollow.ts'
import { keepsakes, photo } from '../care/samplePictures.ts'
import { at, earlierToday, timeText, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import type { Spot } from '../map.ts'
import type { SampleUser } from '../users.ts'
import { ordersToFollow, type ColleagueOrder } from './orders.ts'
import { templateFor } from './templates.ts'

export interface FollowUp extends TaskFollow {
  taskFollowId: string
  status: string
  achievementSubtype: string
  attachmentId: string
  /** Who checks. */
  checker: string
  spot: Spot
}

export interface NewFollowUp extends Partial<ColleagueOrder> {
  achievementSubtype?: string
  taskId?: string
}

/**
 * Scores may be texts, so they are converted before adding; a missing one counts as 0.
 */
const sumOf = (results: TaskFollowKpiResult[]) =>
  results.reduce((sum, { actualScore }) => sum + Number(actualScore ?? 0), 0)

/** The follow-ups of all checkers. */
export const followBook = (world: World) => {
  const all: FollowUp[] = []
  const begun = new Set<string>()
  // The first follow-up gets 40001, and 400019 as its attachment group.
  let lastNumber = 40_000

  function add(
    checker: string,
    { row, spot }: { row: ColleagueOrder; spot: Spot },
    { achievementSubtype = '', taskId }: NewFollowUp,
    createTime = timeText(),
  ): FollowUp {
    const taskFollowId = String(++lastNumber)
    // The order's row comes first so that the follow-up's own status and createTime win over equal
    // fields; the template's fields come last and win over both.
    const follow: FollowUp = {
      ...row,
      taskFollowId,
      taskId,
      achievementSubtype,
      status: '10',
      createTime,
      attachmentId: `${taskFollowId}9`,
      checker,
      spot,
      ...templateFor(achievementSubtype, taskFollowId),
    }
    all.unshift(follow)
    return follow
  }

  function signIn(follow: FollowUp, checkinTime = timeText()) {
    Object.assign(follow, { status: '20', checkinTime })
  }

  // Scoring again replaces the results and the total; nothing is added up across attempts.
  function score(follow: FollowUp, results: TaskFollowKpiResult[]) {
    const actualScore = sumOf(results)
    Object.assign(follow, { status: '21', resultList: results, actualScore, score: actualScore })
  }

  function checkOut(follow: FollowUp, signs: Pick<TaskFollow, 'executorSign' | 'followSign'>) {
    const { actualScore = 0, targetScore } = follow
    const isGood = targetScore === undefined || Number(actualScore) > Number(targetScore)
    Object.assign(follow, { ...signs, status: '30', followResult: isGood ? '合格' : '不合格，需要整改' })
  }

  /** One follow-up at each step, all of them on nurses' and adapters' orders. */
  function begin({ uid }: SampleUser) {
    // Marked before anything else, so a user for whom there are too few orders gets no samples
    // later either.
    begun.add(uid)
    const care = ordersToFollow(world, '3020')
    const leasing = ordersToFollow(world, '3010')
    // Needs at least six orders of 3020 and one of 3010; otherwise there are no samples at all.
    const [waiting, signedIn, scored, over] = [care[0], care[5], leasing[0], care[4]]
    if (!waiting || !signedIn || !scored || !over) return
    // Full marks except on the first item: if that is worth 20 and 5 are lost, it gets the text
    // 15.
    const judged = (follow: FollowUp, lost: number) =>
      follow.resultList!.map((item, index) => ({
        ...item,
        actualScore: String(item.score - (index ? 0 : lost)),
        remark: index ? '' : '到达晚了几分钟',
      }))

    // The samples are added from oldest to newest, since add puts each on top.
    const done = add(uid, over, { achievementSubtype: '3020' }, at(-2, '09:05:00'))
    signIn(done, at(-2, '09:20:00'))
    score(done, judged(done, 5))
    const { sign } = world.use(keepsakes)
    checkOut(done, { executorSign: sign, followSign: sign })
    for (const [title, hue] of [
      ['服务过程', 150],
      ['工作服与工牌', 205],
    ] as const)
      world.use(fileStore).add(done.attachmentId, 'photo.svg', photo(title, [done.custName!], hue))

    const open = add(uid, scored, { achievementSubtype: '3010' }, earlierToday(120))
    signIn(open, earlierToday(115))
    score(open, judged(open, 20))
    signIn(add(uid, signedIn, { achievementSubtype: '3020' }, earlierToday(60)), earlierToday(55))
    add(uid, waiting, { achievementSubtype: '3020' }, earlierToday(30))
  }

  return {
    add,
    signIn,
    score,
    checkOut,
    of(user: SampleUser) {
      if (!begun.has(user.uid)) begin(user)
      return all.filter(({ checker }) => checker === user.uid)
    },
    isFollowed: (orderId: unknown) => all.some((follow) => follow.orderId === orderId),
    // Needs the very object from the list, not a copy: indexOf would give -1 for a copy, and
    // splice would then cut off the last entry.
    remove: (follow: FollowUp) => void all.splice(all.indexOf(follow), 1),
  }
}
