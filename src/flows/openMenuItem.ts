import { toUrl, type Page } from '@/platform/pages'
import { readUrl } from '@/platform/query'
import { $storage } from '@/platform/storage'
import type { MenuItem } from '@/records/menuItem'

interface Ways {
  /** Keep the care-order line that the entry stands for. */
  storeOrderType?: boolean
  /** A folder opens a page of its entries. */
  folders?: boolean
}

/** Opens an entry of a menu, under the role that it stands for. */
export function openMenuItem(page: Page, item: MenuItem, { storeOrderType, folders }: Ways = {}) {
  const { path = '', menuId, menuType, perms, children = [], query } = item
  const { careOrderType } = readUrl(`?${query ?? ''}`).query
  if (storeOrderType && careOrderType !== undefined) $storage.set('careOrderType', careOrderType)
  if (perms) $storage.set('roleKey', perms)
  if (folders && menuType === 'M' && children.length) return page.openUrl(toUrl(path, { menu: children }))
  return page.openUrl(toUrl(path, { menuId }) + (query ? `&${query}` : ''))
}
