import type { Figure, FigureCell } from './FigureCells.vue'

export interface Column extends Figure {
  unit?: string
  /** The place of the cell that it belongs to. */
  cell: number
}

/** Cells as columns of a table: what a figure is made of follows it. */
export const columnsOf = (cells: FigureCell[]): Column[] =>
  cells.flatMap(({ parts = [], ...whole }, cell) => [whole, ...parts].map((figure) => ({ ...figure, cell })))
