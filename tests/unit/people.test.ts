import { expect, test } from 'vitest'
import { inOrder, matching } from '@/records/staffUser'

const groups = inOrder([
  { groupName: '', userList: [{ userId: 1, phonenumber: '13800000001' }] },
  { groupName: 's', userList: [{ userId: 2, nickName: ' 宋敏 ', userName: 'songmin' }] },
  { groupName: 'C', userList: [{ userId: 3, nickName: '陈立' }] },
  { groupName: 'X' },
])
const found = (text: string) =>
  matching(groups, text).map(({ groupName, userList }) => [groupName, ...userList.map((user) => user.userId)])

test('colleagues stand by their letters, those without one last', () =>
  expect(found('  ')).toEqual([['C', 3], ['S', 2], ['X'], ['#', 1]]))

test.each([
  ['敏', [['S', 2]]],
  ['song', [['S', 2]]],
  ['Song', []],
  ['0001', [['#', 1]]],
])('"%s" is looked for in names, accounts and phone numbers', (text, expected) =>
  expect(found(text)).toEqual(expected),
)
