/** A form whose last submission is in doubt is opened again. */
import { beforeEach, expect, test, vi } from 'vitest'
import { listTells } from '@/flows/listTells'
import { usePagedList } from '@/flows/usePagedList'
import { useStep } from '@/flows/steps/useStep'
import { lossOf, questions } from '@/platform/pages/page'
import { startSession } from '@/utils/session'
import { inPage } from '../inPage'
import { back, book, bookings, cut, held, pass, send } from './phone'

beforeEach(() => questions.clear())

const openForm = () =>
  inPage(() =>
    useStep({
      about: 'visit/17',
      holds: (isSent) => listTells(bookings(), (rows) => rows.some(({ time }) => isSent({ time }))),
    }),
  )

const submit = (form: ReturnType<typeof openForm>, time: string) =>
  pass(form.result.run({ form: { time }, send: () => send({ time }), text: '提交成功' }))

async function leaveInDoubt(booking: typeof back.onBooking) {
  Object.assign(back, { onBooking: booking, onQuestion: cut })
  const form = openForm()
  form.page.losses.add(() => '还没有提交')
  await submit(form, '9:00')
  expect(lossOf(form.page)).toContain('还不知道是否提交成功')
  form.leave()
  Object.assign(back, { onBooking: book, onQuestion: held })
}

test('what was stored is said before anything is typed', async () => {
  await leaveInDoubt((one) => (book(one), cut()))
  const { page, leave } = openForm()
  await vi.advanceTimersByTimeAsync(100)
  expect(questions.get(page.id)?.message).toContain('已经提交成功')
  leave()
})

test('what was not stored can be sent again, once', async () => {
  await leaveInDoubt(cut)
  const form = openForm()
  expect((await pass(Promise.resolve(), 2)).notices).toEqual(['上一次没有提交成功，请重新提交'])
  await submit(form, '9:00')
  expect(back.rows).toMatchObject([{ time: '9:00' }])
  form.leave()
})

test('another user hears nothing of it', async () => {
  await leaveInDoubt((one) => (book(one), cut()))
  startSession({ access_token: 'x', uid: 2, uname: '', nickName: '' } as Parameters<typeof startSession>[0])
  const { page, leave } = openForm()
  await vi.advanceTimersByTimeAsync(100)
  expect(questions.has(page.id)).toBe(false)
  leave()
})

test('the list below a form comes anew once it shows again', async () => {
  const list = () => usePagedList({ fetch: bookings, pageSize: 5 })
  const below = inPage(list)
  await pass(below.result.reset(), 1)
  const form = openForm()
  await submit(form, '9:00')
  expect(below.result.rows).toHaveLength(0)
  form.leave()
  below.page.hooks.show.forEach((hook) => hook())
  await vi.advanceTimersByTimeAsync(100)
  expect(below.result.rows).toHaveLength(1)
  below.leave()
})
