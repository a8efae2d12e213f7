import { expect, test } from 'vitest'
import { photoChecks } from '@/flows/form/checks'
import {
  replacementFault,
  type Exchange,
  type Returned,
} from '@/pages/configurationManage/workOder/changeAssistive/replacement'
import type { PhotoItem } from '@/records/photoItem'
import { listChecked } from '@/records/leasing/productCard'
import { productCard } from '../../../backend/leasing/products'

const returned = (number: string, open = true) =>
  ({ astProductId: '10111', astName: '成人纸尿裤', index: 1, open, number }) as Returned
const exchange = (spec?: string, number = '2'): Exchange => ({
  ...listChecked(productCard('101', spec)!),
  astProductId: '10111',
  index: 1,
  number,
})

test.each([
  [returned(''), exchange(), '退货数量不能为空'],
  [returned('0'), exchange(), '退货数量必须大于0'],
  [returned('2'), exchange(), '1—成人纸尿裤还没有选择规格'],
  [returned('2'), exchange('10112', ''), '换货数量不能为空'],
  [returned('2'), exchange('10112', '0'), '换货数量必须大于0'],
  [returned('2'), exchange('10111'), '第1个卡片更换辅具与之前配送辅具相同，请核实后操作！'],
  [returned('2'), exchange('10112'), undefined],
  [returned('', false), undefined, '无数据，不能提交'],
])('an exchange is refused until it is complete: %#', (item, card, fault) => {
  expect(replacementFault([item], card ? [card] : [])).toBe(fault)
})

test('a group is ready once one photo has arrived and no other is on its way', () => {
  const stored: PhotoItem = { url: 'a' }
  const underWay: PhotoItem = { url: '', status: 'uploading' }
  const lost: PhotoItem = { url: '', status: 'failed' }
  const told = (items: PhotoItem[], missing?: string) =>
    photoChecks({ groups: { photos: { items } } })
      .ready('photos', missing)
      .flatMap(({ fault }) => fault()?.text.slice(0, 8) ?? [])[0]
  expect(told([], '缺照片')).toBe('缺照片')
  expect(told([underWay], '缺照片')).toBe('缺照片')
  expect(told([stored, lost, underWay], '缺照片')).toBe('照片还在上传，还')
  expect(told([stored, lost])).toBe('有照片上传失败，')
  expect(told([])).toBeUndefined()
})

test('where the stored photos could not be loaded, nobody is told to take them again', () => {
  const told = (items: PhotoItem[], unread: boolean) => {
    const checks = photoChecks({ groups: { photos: { items, unread } } })
    return [checks.atLeast(1, 'photos', '缺照片'), ...checks.ready('photos', '缺照片')].map(
      ({ fault }) => fault()?.text,
    )
  }
  const again = '已存照片加载失败，请点击重试'
  expect(told([], true)).toEqual([again, again, undefined, undefined])
  expect(told([], false)).toEqual(['缺照片', '缺照片', undefined, undefined])
  expect(told([{ url: 'a' }], true).filter(Boolean)).toEqual([])
})
