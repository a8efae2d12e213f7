import { beforeEach, expect, test, vi } from 'vitest'
import { openMenuItem } from '@/flows/openMenuItem'
import { toUrl, type Page } from '@/platform/pages'
import { $storage } from '@/platform/storage'
import type { MenuItem } from '@/records/menuItem'

const page = { openUrl: vi.fn() }
const open = (item: Partial<MenuItem>, ways = {}) =>
  openMenuItem(
    page as unknown as Page,
    { menuId: 7, menuName: '', icon: '', path: '/pages/a', ...item },
    ways,
  )

beforeEach(() => {
  localStorage.clear()
  vi.clearAllMocks()
})

test('an entry opens under its role and care-order line', () => {
  const item = { query: 'from=menu&careOrderType=2', perms: 'care_hlpxs' }
  void open(item)
  expect($storage.get('careOrderType')).toBeUndefined()
  void open(item, { storeOrderType: true })
  expect([$storage.get('careOrderType'), $storage.get('roleKey')]).toEqual(['2', 'care_hlpxs'])
  expect(page.openUrl).toHaveBeenLastCalledWith('/pages/a?menuId=7&from=menu&careOrderType=2')
})

test('a folder opens with its entries, an empty one like any other entry', () => {
  const children = [{ menuId: 8 } as MenuItem]
  void open({ menuType: 'M', children }, { folders: true })
  expect(page.openUrl).toHaveBeenCalledWith(toUrl('/pages/a', { menu: children }))
  void open({ menuType: 'M', children: [] }, { folders: true })
  expect(page.openUrl).toHaveBeenCalledWith('/pages/a?menuId=7')
})
