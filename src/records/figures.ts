import type { Id } from './codes'

/** The figures of a region, a store or a staff member, by the names that the back end gives them. */
export type Figures = Record<string, unknown>

/** A region, or a store below it. */
export interface FigureNode extends Figures {
  showName?: string | null
  /** Only stores have one. */
  storeId?: Id | null
  children?: FigureNode[] | null
}

/** A column of figures. */
export interface FigureColumn {
  label: string
  /** The field that it shows. */
  field: string
  unit?: string
  /** A completion such as "87.5%": green from 100, otherwise red. */
  rate?: boolean
}

export const figureText = (value: unknown) => (value == null ? '' : String(value))

/** What stands for a figure that is not to be seen: a star for each character, nothing for 0 and for what is missing. */
export const hiddenFigure = (value: unknown) =>
  value && value !== '0' ? '*'.repeat(String(value).length) : ''

/** The number of a completion such as "87.5%". */
const percentOf = (rate: unknown) => Number(figureText(rate).split('%')[0])

/** A figure as a table shows it. */
export interface Cell {
  text: string
  tone?: 'good' | 'bad'
}

/** A row's figures under these columns. */
export const cellsOf = (columns: readonly FigureColumn[], row: Figures, hidden = false): Cell[] =>
  columns.map(({ field, unit = '', rate }) => ({
    text: hidden ? hiddenFigure(row[field]) : figureText(row[field]) + (row[field] == null ? '' : unit),
    tone: rate && !hidden ? (percentOf(row[field]) >= 100 ? 'good' : 'bad') : undefined,
  }))
