import { trendOf, type TrendPoint } from '@/records/trend'
import type { FigureNode } from '@/records/figures'

/** Figures with what lies below them. */
export const figures = (data: { children?: FigureNode[] | null } | null) => ({
  totals: data ?? {},
  rows: data?.children ?? [],
})

/** A figure's history; an answer without one changes nothing. */
export const line = (name: string) => (data: { baseLineDtoList?: TrendPoint[] | null } | null) => ({
  chart: data?.baseLineDtoList ? trendOf(name, data.baseLineDtoList) : undefined,
})
