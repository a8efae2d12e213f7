import { createHmac } from 'node:crypto'
import { beforeEach, expect, test } from 'vitest'
import { readUpdate } from '@/pages/login/update'
import type { AppVersionInfo } from '@/records/appVersionInfo'
import { decrypt, encrypt, generateSignature } from '@/utils/credentials'
import { $storage } from '@/platform/storage'
import { forgetUser, startSession } from '@/utils/session'
import { deleteAccount, getAccountManagement, setAccountManagement } from '@/utils/editAccount'

beforeEach(() => localStorage.clear())

test('passwords are encrypted anew each time and come back', async () => {
  const [first, second] = await Promise.all([encrypt('Orvanta2027'), encrypt('Orvanta2027')])
  expect(first).not.toBe(second)
  expect(await decrypt(first)).toBe('Orvanta2027')
  expect(await decrypt(second)).toBe('Orvanta2027')
  expect(await encrypt('x'.repeat(54))).toBeUndefined()
  expect(await decrypt(undefined)).toBeUndefined()
  expect(await decrypt('bm90IG91cnM=')).toBeUndefined()
})

test('a signature covers the sorted parameters that carry a value, and never an older signature', async () => {
  const expected = createHmac('sha256', 'K').update('B=0&appId=A&imei=I&key=K').digest('hex').toUpperCase()
  expect(
    await generateSignature({ imei: 'I', appId: 'A', B: 0, empty: '', none: null, sign: 'old' }, 'K'),
  ).toBe(expected)
})

test('accounts are stored by user, the newest record of each', () => {
  const record = { uid: 7, uname: 'a', nickName: '', tenant_id: 5, maxRoleKey: '', roleList: [] }
  deleteAccount(7)
  expect(getAccountManagement()).toBeUndefined()
  setAccountManagement({ ...record, access_token: 'old' })
  setAccountManagement({ ...record, access_token: 'new' })
  setAccountManagement({ ...record, uid: 8, access_token: 'other' })
  expect(Object.values(getAccountManagement()!).map((one) => one.access_token)).toEqual(['new', 'other'])
  deleteAccount(7)
  expect(Object.keys(getAccountManagement()!)).toEqual(['8'])
})

test('an update within the version line is a hot one, and each edition has its packages', () => {
  const offer = (androidVersion: string, showPrompt = true) =>
    ({
      androidVersion,
      showPrompt,
      androidForceUpdate: true,
      hostUrl: 'hot',
      hostUrl4: 'hot 4',
      androidDownloadUrl4: 'full 4',
    }) as AppVersionInfo
  expect(readUpdate(offer('1.7.12'), '1.7.9', 'vuq')?.address).toBe('hot')
  expect(readUpdate(offer('1.7.12'), '1.7.9', 'orvt')?.address).toBe('hot 4')
  expect(readUpdate(offer('1.8.0'), '1.7.9', 'orvt')).toMatchObject({ address: 'full 4', forced: true })
  expect(readUpdate(offer('1.8.0'), '1.7.9', 'brel')).toMatchObject({ address: '', forced: false })
  expect(readUpdate(offer('1.8.0', false), '1.7.9', 'orvt')).toBeUndefined()
})

test('what is typed of customers waits for its author, and nobody else finds it', () => {
  const record = { uname: '', nickName: '', tenant_id: 5, maxRoleKey: '', roleList: [], access_token: 'a' }
  startSession({ ...record, uid: 7 })
  $storage.set('lifeData', '{"temperature":"36.5","name":"陈桂芳"}')
  $storage.set('addClueInfo', { phone: '13912345678' })
  $storage.set('projectId', '9002')
  $storage.set('70001', '{"pulse":"72"}')
  const entries = () =>
    ['lifeData', 'addClueInfo', 'projectId', '70001'].filter((key) => localStorage.getItem(key))
  forgetUser()
  expect($storage.get('lifeData')).toBe('{"temperature":"36.5"}')
  startSession({ ...record, uid: 7 })
  expect(entries()).toHaveLength(4)
  startSession({ ...record, uid: 8 })
  expect(entries()).toEqual([])
})
