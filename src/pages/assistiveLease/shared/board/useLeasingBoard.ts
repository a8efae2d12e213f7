import { reactive, shallowReactive } from 'vue'
import { api } from '@/api'
import { outdate, part, usePanel } from '@/flows/usePanel'
import { useIdGate } from '@/flows/board/useIdGate'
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
  /** What the manager's ID check opens. */
  onPass: () => void
}

/** The state of a leasing board. Nothing is asked for before its gate has been passed; a filter reloads its own panel. */
export function useLeasingBoard({ place, ofStore, wholeLastDay, onPass }: Ways) {
  const gate = useIdGate('assistive', onPass)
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
      part(api.astCommon.getLeaderData(ofStore || storeId ? { ...query, storeId } : query), (data) => ({
        month: data ?? {},
        chart: trendOf('积分', data?.lineChartList),
      })),
    ]
  })
  const panels = {
    composition: usePanel(shown, () => [
      part(board.getLeaderHomePageCompose(all()), (data) => ({ composition: data ?? {} })),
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
      return [part(board.getLeaderHomePoints(query), (data) => ({ points: data ?? {} }))]
    }),
    grades: usePanel(shown, () => [
      part(board.getLeaderHomePageComposeDisabilityGrade(all()), (data) => ({ grades: data ?? [] })),
    ]),
  }

  const everything = [home, ...Object.values(panels)]
  const wait = () => everything.forEach((panel) => panel.wait())
  let newest = 0
  /** After `before`, which may change the place, the month's counts; then everything else at once. */
  async function load(before?: () => Promise<void>) {
    const call = ++newest
    wait()
    await before?.()
    if (call !== newest) return
    wait()
    await home.load()
    if (call === newest) Object.values(panels).forEach((panel) => void panel.load())
  }

  function choose(change: Partial<typeof chosen>, panel: keyof typeof panels) {
    Object.assign(chosen, change)
    if (!gate.passed) return void gate.ask()
    outdate(panels[panel])
    void panels[panel].load()
  }
  return {
    gate,
    shown,
    chosen,
    home,
    panels,
    load,
    choose,
    /** Another place has been chosen; its figures come with the next load. */
    leavePlace: () => outdate(...everything),
  }
}

export type LeasingBoardState = ReturnType<typeof useLeasingBoard>
