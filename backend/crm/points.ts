/*
 * Works out a user's points afresh on each request from the customers they recommended; no balance
 * is kept. Each customer is turned into one or two dated entries, and both routes filter and add
 * up that same list, one for the current month and one for a chosen period and page.
 */
import { fail, ok, timeText, type Area } from '../core.ts'
import type { SampleUser } from '../users.ts'
import { crmBooks } from './book.ts'

const FOR_A_RECOMMENDATION = 5

interface Ask {
  startTime: string | null
  endTime: string | null
  typeList?: string[]
  pageNum?: number
  pageSize?: number
}

/** Points for recommended customers, and for those who were won. */
export const crmPoints: Area = (world) => {
  const book = world.use(crmBooks.crm)

  // One entry for the recommendation, dated at the customer's entry, and a second once the
  // customer is won. A customer won for 50 points thus brings 5 + 50 = 55, possibly in different
  // months. Newest entries come first.
  const entriesOf = (user: SampleUser) =>
    book
      .recommendedBy(user)
      .flatMap(({ custName, createTime, conversion, conversionTime, conversionScore }) => [
        { type: '10', custName, createTime, conversionTime: createTime, score: FOR_A_RECOMMENDATION },
        ...(conversion && conversionTime
          ? [{ type: conversion, custName, createTime, conversionTime, score: conversionScore! }]
          : []),
      ])
      .sort((one, other) => other.conversionTime.localeCompare(one.conversionTime))
  const sum = (entries: { score: number }[]) => entries.reduce((total, { score }) => total + score, 0)

  return {
    'POST /crm/crmScoreBalance/statisticsByQuery': ({ user }) => {
      const month = timeText().slice(0, 7)
      const isNow = ({ conversionTime }: { conversionTime: string }) => conversionTime.startsWith(month)
      return ok({ total: sum(entriesOf(user).filter(isNow)) })
    },
    'POST /crm/crmScoreBalance/appListByQuery': ({ user, body }) => {
      const { startTime, endTime, typeList, pageNum, pageSize } = body as Ask
      // Zero is refused as well as a missing value, so pages count from 1.
      if (!pageNum || !pageSize) return fail('分页参数不能为空')
      const found = entriesOf(user).filter(
        ({ type, conversionTime }) =>
          (!startTime || conversionTime >= startTime) &&
          (!endTime || conversionTime <= endTime) &&
          (!typeList || typeList.includes(type)),
      )
      // Page 3 with 20 a page starts at index 40; a page past the end is simply empty.
      const from = (pageNum - 1) * pageSize
      // The total is the points of all entries found, not their number and not the sum of this
      // page.
      return ok({ total: sum(found), balanceList: found.slice(from, from + pageSize) })
    },
  }
}
