import type { Id } from './codes'

/** An entry of the menus that the back end grants a user. */
export interface MenuItem {
  menuId: Id
  menuName: string
  icon?: string
  /** Route of the page to open. */
  path?: string
  /** More of the page's query, as in "careOrderType=1". */
  query?: string
  /** The role under which the page is opened. */
  perms?: string
  /** "M" marks a folder. */
  menuType?: string
  children?: MenuItem[]
  /** Number of pending items. */
  undoNum?: number
  /** Tells the entries of one grid apart. */
  title?: string
}
