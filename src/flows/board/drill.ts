import { reactive, shallowReactive } from 'vue'
import type { Code } from '@/records/codes'
import type { Option } from '@/records/options'
import type { ChartData } from '@/records/trend'
import { formatDate } from '@/utils/date'
import { outdate, usePanel, type Panel, type Part } from '@/flows/usePanel'

/** What the user can choose on drill-down pages. A page offers what its table names; the rest stays as it is here. */
const nothingChosen = () => ({
  /** As a period field tells it: "本周", "本月", "本年", a month or a year. */
  period: '本月',
  month: formatDate(new Date(), 'yyyy-MM'),
  grade: '' as string,
  insuredType: '' as Code,
  /** The event that ended a service, or keeps a customer away. */
  reportType: '' as Code,
  /** Whether a customer buys continuously. */
  customerType: '' as Code,
  text: '',
  /** A device category, by its name. */
  product: '',
})
export type Chosen = ReturnType<typeof nothingChosen>

/** Something that only some of a page's openings show: a line's own figures. */
export interface ForSome<Scope> {
  when?: (scope: Scope) => boolean
}
export const shownIn = <Scope, Entry extends ForSome<Scope>>(scope: Scope, entries: readonly Entry[]) =>
  entries.filter(({ when }) => !when || when(scope))

/** A field of a drill-down page. */
export interface DrillField<Scope> extends ForSome<Scope> {
  kind: 'period' | 'month' | 'select' | 'search'
  sets: keyof Chosen
  /** Before the field, or within it while nothing is chosen. */
  label?: string
  placeholder?: string
  options?: readonly Option[] | ((scope: Scope) => Promise<Option[] | undefined>)
  /** It can be emptied. */
  clearable?: boolean
  /** It tells a choice that it was opened with as soon as its options have come. */
  tellsFirst?: boolean
  /** The first year of a period. */
  since?: string
  /** A period of the user's own stands ready at the next opening. */
  remembers?: boolean
  /** It stands above the chart and governs that as well. */
  aboveChart?: boolean
}

/** What a drill-down page shows. */
export interface Shown<Row> {
  place: string
  chart: ChartData
  totals: object
  rows: Row[]
}

/** A drill-down page: what it asks for and shows. `Scope` is the region or store that it was opened for. */
export interface DrillTable<Scope, Row> {
  title: string
  chart?: {
    title?: string
    /** Bars of several figures for each category, instead of a history. */
    bars?: boolean
    /** More points than this have their names turned. */
    turnAbove?: number
    load: (scope: Scope, chosen: Chosen) => Part<Shown<Row>>
  }
  fields: readonly DrillField<Scope>[]
  /** Requests that leave together, at the opening and after each choice. */
  load: (scope: Scope, chosen: Chosen) => Part<Shown<Row>>[]
  /** Nothing is asked for before the user has chosen. */
  waits?: boolean
  /** Without a `field` the label is a heading. */
  totals: readonly (ForSome<Scope> & { label: string; field?: string; unit?: string })[]
  note?: string
}

/** The state of a drill-down page. */
export function useDrill<Scope, Row>(
  table: DrillTable<Scope, Row>,
  scope: Scope,
  opened: Partial<Chosen> = {},
) {
  const chosen = reactive({ ...nothingChosen(), ...opened })
  const shown: Shown<Row> = shallowReactive({
    place: '',
    chart: { categories: [], series: [] },
    totals: {},
    rows: [],
  })
  const chart = usePanel(shown, () => (table.chart ? [table.chart.load(scope, chosen)] : []))
  const figures = usePanel(shown, () => table.load(scope, chosen))

  /** Something else has been chosen. */
  function renew(...panels: Panel[]) {
    outdate(...panels)
    panels.forEach((panel) => void panel.load())
  }
  const set = (field: DrillField<Scope>, value: Code) => Object.assign(chosen, { [field.sets]: value })
  function choose(field: DrillField<Scope>, value: Code) {
    set(field, value)
    renew(...(field.aboveChart ? [chart, figures] : [figures]))
  }

  void chart.load()
  if (!table.waits) void figures.load()
  return {
    chosen,
    shown,
    chart,
    figures,
    set,
    choose,
    renew: () => renew(figures),
    /** What shows is older than today. */
    renewAll: () => renew(...[chart, figures].filter(({ stale }) => !stale)),
  }
}
