import { expect, test } from 'vitest'
import { useSignStep } from '@/flows/sign/useSignStep'
import { topPage } from '@/platform/pages'
import { lossOf } from '@/platform/pages/page'
import { readSignOut } from '@/records/signAnswers'
import { back, book, bookings, cut, held, pass, send } from './phone'

test('whoever leaves a record that may be stored already is not told that it will be lost', async () => {
  const page = topPage()!
  page.losses.add(() => '录音还没有提交')
  const signOut = useSignStep({
    maskText: '发起签退中',
    locate: async () => ({}),
    check: () => send({ time: '9:00' }),
    photo: () => send({}),
    read: readSignOut,
    carriesRecord: true,
    holds: async () => Boolean((await bookings()).data?.length),
    accepted: () => page.losses.clear(),
  })
  back.onBooking = (one) => (book(one), cut())
  back.onQuestion = cut
  await pass(signOut.start())
  expect(lossOf(page)).toContain('还不知道是否提交成功')

  back.onQuestion = held
  await pass(signOut.start())
  expect(lossOf(page)).toBeUndefined()
})
