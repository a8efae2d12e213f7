import { reactive, shallowReactive } from 'vue'
import { api } from '@/api'
import { outdate, part, usePanel } from '@/flows/usePanel'
import { useIdGate } from '@/flows/board/useIdGate'
import {
  boardPeriod,
  NURSING,
  pointsChart,
  type BoardFigures,
  type BoardPoints,
  type Zones,
} from '@/records/care/board'
import type { Code } from '@/records/codes'
import type { ChartData } from '@/records/trend'

/** What a care board shows: counts and a chart above, the points of a period below. */
interface Shown {
  regionName: string
  regionId: string
  figures: Partial<BoardFigures>
  chart: ChartData
  points: Partial<BoardPoints>
}

/**
 * The state of a care board. `place` tells whose figures it asks for, nothing as long as there is no store. A line
 * (nursing or training) reloads both halves, a period the lower one alone.
 */
export function useCareBoard(type: Code, place: () => Zones | undefined) {
  const shown: Shown = shallowReactive({
    regionName: '',
    regionId: '',
    figures: {},
    chart: { categories: [], series: [] },
    points: {},
  })
  const chosen = reactive({ line: NURSING as Code, period: '本月' })
  const query = (where: Zones) => ({ type, serviceType: chosen.line, ...where })

  const upper = usePanel(shown, () => {
    const where = place()
    if (!where) return []
    const isNursing = chosen.line === NURSING
    return [
      part(api.zjlHomePage.getTopData(query(where)), (data) => ({
        regionName: data?.queryRegionName ?? undefined,
        regionId: data?.queryRegionId ?? undefined,
        figures: data?.topSummary ?? {},
        chart: pointsChart(data ?? {}, isNursing),
      })),
    ]
  })
  const lower = usePanel(shown, () => {
    const where = place()
    if (!where) return []
    const request = api.zjlHomePage.getBottomData({ ...query(where), ...boardPeriod(chosen.period) })
    return [part(request, (data) => ({ points: data?.points ?? {} }))]
  })

  function load() {
    void upper.load()
    void lower.load()
  }
  function change() {
    outdate(upper, lower)
    load()
  }
  return {
    shown,
    chosen,
    upper,
    lower,
    gate: useIdGate('longCare'),
    load,
    /** Loads for another place. */
    change,
    /** Another region was picked, for the next load. It has its name and pages also where its counts do not come. */
    pickRegion(regionName: string, regionId: string) {
      Object.assign(shown, { regionName, regionId })
      outdate(upper, lower)
    },
    chooseLine(line: Code) {
      chosen.line = line
      // one line's figures say nothing under the labels of the other, where no gate would hide them
      Object.assign(shown, { figures: {}, chart: { categories: [], series: [] } })
      change()
    },
    choosePeriod(period: string) {
      chosen.period = period
      outdate(lower)
      void lower.load()
    },
  }
}

export type CareBoardState = ReturnType<typeof useCareBoard>
