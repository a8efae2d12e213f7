import { reactive, shallowReactive } from 'vue'
import { api } from '@/api'
import { part, usePanel } from '@/flows/board/parts'
import { $storage } from '@/platform/storage'
import type { Code, Id } from '@/records/codes'
import type { FigureNode, Figures } from '@/records/figures'
import { periodQuery } from '@/records/periodQuery'
import { trendOf, type ChartData } from '@/records/trend'

/** What a leasing board shows, panel by panel. */
interface Shown {
  /** This month's customers: new, stopped, abnormal. */
  month: Figures
  chart: ChartData
  composition: Figures
  grades: Figures[]
  configuration: Figures[]
  steadySales: Figures[]
  onceSales: Figures[]
  points: Figures & { children?: FigureNode[] | null }
}

interface Ways {
  /** The zone and store asked for; empty ones narrow nothing. */
  place: () => { zoneId: Id; storeId: Id }
  /** A store manager's board, by adapters instead of regions. */
  ofStore?: boolean
  /** A month or year of the user's own lasts until the end of its last day. */
  wholeLastDay?: boolean
}

/** The state of a leasing board. A filter or period reloads its own panel alone. */
export function useLeasingBoard({ place, ofStore, wholeLastDay }: Ways) {
  const shown: Shown = shallowReactive({
    month: {},
    chart: { categories: [], series: [] },
    composition: {},
    grades: [],
    configuration: [],
    steadySales: [],
    onceSales: [],
    points: {},
  })
  const chosen = reactive({
    grade: '' as Code,
    insuredType: '' as Code,
    salesPeriod: '本月',
    pointsPeriod: '本月',
  })
  const all = () => ({ ...place(), disabilityGrade: '', insuredType: '' })
  const board = api.zjlHomePage

  const home = usePanel(shown, () => {
    const { zoneId, storeId } = place()
    const query = { loginRoleKey: $storage.get('roleKey') ?? '', roleKey: null, zoneId }
    return [
      part(api.astCommon.getLeaderData(ofStore ? { ...query, storeId } : query), (data) => ({
        month: data ?? undefined,
        chart: data?.lineChartList ? trendOf('积分', data.lineChartList) : undefined,
      })),
    ]
  })
  const panels = {
    composition: usePanel(shown, () => [
      part(board.getLeaderHomePageCompose(all()), (data) => ({ composition: data ?? undefined })),
    ]),
    configuration: usePanel(shown, () => [
      part(
        board.getLeaderHomeOneTime({
          ...place(),
          disabilityGrade: chosen.grade,
          insuredType: chosen.insuredType,
        }),
        (data) => ({ configuration: data ?? [] }),
      ),
    ]),
    sales: usePanel<Shown>(shown, () => {
      const query = { ...all(), ...periodQuery(chosen.salesPeriod, wholeLastDay) }
      return [
        part(board.getLeaderHomeContinuous(query), (data) => ({ steadySales: data ?? [] })),
        part(board.getLeaderHomeOneTime(query), (data) => ({ onceSales: data ?? [] })),
      ]
    }),
    points: usePanel(shown, () => {
      const query = { ...place(), ...periodQuery(chosen.pointsPeriod, wholeLastDay), zjlPage: !ofStore }
      return [part(board.getLeaderHomePoints(query), (data) => ({ points: data ?? undefined }))]
    }),
    grades: usePanel(shown, () => [
      part(board.getLeaderHomePageComposeDisabilityGrade(all()), (data) => ({ grades: data ?? [] })),
    ]),
  }

  let newest = 0
  /** The month's counts first, then everything else at once. */
  async function load() {
    const call = ++newest
    await home.load()
    if (call === newest) Object.values(panels).forEach((panel) => void panel.load())
  }

  function choose(change: Partial<typeof chosen>, panel: keyof typeof panels) {
    Object.assign(chosen, change)
    void panels[panel].load()
  }
  return { shown, chosen, home, panels, load, choose }
}

export type LeasingBoardState = ReturnType<typeof useLeasingBoard>
