import { expect, test } from 'vitest'
import {
  clueOf,
  draftOf,
} from '@/pages/assistiveLease/assistiveLeaseManage/assistiveLease-sps/clue/clueDraft'
import type { CustomerClue } from '@/records/customerClue'

test.each<[string, Partial<CustomerClue>, object]>([
  [
    'a birthday that came with a time',
    { birthdate: '1950-03-08 00:00:00' },
    { birthdate: '1950-03-08 00:00:00' },
  ],
  ['a birthday that came as a day', { birthdate: '1950-03-08' }, { birthdate: '1950-03-08 00:00:00' }],
  ['what nobody asked', {}, { birthdate: '', hobby: '', payWay: undefined }],
  ['a code that is offered no more', { payWay: 99 }, { payWay: '99' }],
  ['an age that came as a number', { age: 0 }, { age: '0' }],
])('a corrected clue keeps %s', (_what, loaded, sent) => {
  expect(clueOf(draftOf(loaded))).toMatchObject(sent)
})
