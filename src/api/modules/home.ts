import { get, post } from '@/api/endpoint'
import type { Id } from '@/records/codes'

/** The home tab and the pages of an area's entries. */
export const home = {
  getChildSystemInfo: post<unknown, { menuId: Id; roleKey: string }>('/app/menu/getChildMenuList'),
  getSwiper: get('/assistive/bizFile/getCarouselPng'),
  getSystemInfo: post<unknown, object>('/app/menu/homePage'),
}
