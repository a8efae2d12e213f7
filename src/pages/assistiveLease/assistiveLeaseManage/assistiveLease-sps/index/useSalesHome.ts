/*
 * Loads what a sales home shows into one shallow reactive state: figures with urgent rows,
 * ownership and menu. Each loader asks one endpoint and shapes its answer into the fields of
 * `shown` that it fills, and the panel gets the list of loaders that apply at the time.
 */
import { shallowReactive } from 'vue'
import { api } from '@/api'
import { part, usePanel } from '@/flows/usePanel'
import { usePage } from '@/platform/pages'
import type { MenuItem } from '@/records/menuItem'
import type { SalesHome, Urgent, UrgentList } from '@/records/leasing/salesHome'
import { PERIODS } from '@/records/periodQuery'
import { roleKey } from '@/utils/role'
import { maskName } from '@/utils/texts'

const THIS_MONTH = { dateType: PERIODS.本月, startTime: '', endTime: '' }

/**
 * Copies each row, so the answer itself keeps the full names; a missing list becomes an empty one.
 */
const masked = (rows: Urgent[] | null | undefined) =>
  (rows ?? []).map((row) => ({ ...row, custName: maskName(row.custName) }))

interface Shown {
  /** None before the first answer. */
  figures?: Partial<SalesHome>
  urgent: Record<UrgentList, Urgent[]>
  menu: MenuItem[]
  /** Whose home it is may go on from it; others only look. */
  isOwn?: boolean
}

/** What the sales person's home shows, anew with each show; whose it is, until that is known. */
export function useSalesHome() {
  const { menuId, userId = null, roleKey: shownRole = null } = usePage().query
  // Only the top fields are reactive: replace `urgent` or `menu` whole, for a change inside them
  // goes unnoticed.
  const shown = shallowReactive<Shown>({
    menu: [],
    urgent: { followUpList: [], overdueList: [], leaseTermList: [] },
  })
  const loginRoleKey = roleKey()

  // An empty answer still sets `figures` to an empty object, which tells it apart from the time
  // before the first answer.
  const loadFigures = () =>
    part(
      api.spsHomePage.getData({ loginRoleKey, roleKey: shownRole, userId, ...THIS_MONTH }),
      (data): Partial<Shown> => ({
        figures: data ?? {},
        urgent: {
          followUpList: masked(data?.followUpList),
          overdueList: masked(data?.overdueList),
          leaseTermList: masked(data?.leaseTermList),
        },
      }),
    )
  // Only an answer that reads as 0 denies ownership; null counts as 1, hence as one's own.
  const checkOwner = () =>
    part(api.astCommon.checkIsSelf({ loginRoleKey, roleKey: shownRole }), (answer): Partial<Shown> => ({
      isOwn: Number(answer ?? 1) !== 0,
    }))
  const loadMenu = () =>
    part(api.home.getChildSystemInfo({ menuId: menuId!, roleKey: loginRoleKey }), (menu): Partial<Shown> => ({
      menu: menu ?? [],
    }))

  // Ownership is asked until it is known, and the menu only with a `menuId`, on which the
  // assertion in `loadMenu` relies.
  const panel = usePanel(shown, () => [
    loadFigures(),
    ...(shown.isOwn === undefined ? [checkOwner()] : []),
    ...(menuId ? [loadMenu()] : []),
  ])
  return { shown, panel }
}
