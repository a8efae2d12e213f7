import { trendOf, type TrendPoint } from '@/records/trend'
import type { FigureNode } from '@/records/figures'

/** Figures with what lies below them. */
export const figures = (data: { children?: FigureNode[] | null } | null) => ({
  totals: data ?? {},
  rows: data?.children ?? [],
})

/** A figure's history. */
export const line = (name: string) => (data: { baseLineDtoList?: TrendPoint[] | null } | null) => ({
  chart: trendOf(name, data?.baseLineDtoList),
})
