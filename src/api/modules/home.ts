import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'
import type { MenuItem } from '@/records/menuItem'

/** The home tab and the pages of an area's entries. */
export const home = {
  getChildSystemInfo: post<MenuItem[], { menuId: Id; roleKey: string }>('/app/menu/getChildMenuList'),
  getSwiper: get('/assistive/bizFile/getCarouselPng'),
  getSystemInfo: post<MenuItem[], object>('/app/menu/homePage'),
}
