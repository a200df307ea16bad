import type { ColumnModel, ItemModel, Place, SortReport } from './types'

type Columns = readonly ColumnModel[]

/** Every section is shown as its header, its items and its footer. */
export function countCells(column: ColumnModel): number {
  return column.sections.reduce((count, { data }) => count + data.length + 2, 0)
}

/** The cell of an item, or of a section's header at the position -1. */
export function findCellIndex(columns: Columns, { column, section, item }: Place): number {
  const sections = columns[column]?.sections.slice(0, section) ?? []
  return countCells({ sections }) + item + 1
}

export function findItem(
  columns: Columns,
  id: string,
  getId: (item: ItemModel) => string,
): Place | null {
  for (const [column, { sections }] of columns.entries()) {
    for (const [section, { data }] of sections.entries()) {
      const item = data.findIndex((each) => getId(each) === id)
      if (item >= 0) return { column, section, item }
    }
  }
  return null
}

/** The place that an item takes when it is dropped on a cell. Above the first header there is none. */
export function findPlaceOfCell(
  { sections }: ColumnModel,
  cell: number,
): Pick<Place, 'section' | 'item'> | null {
  if (cell <= 0 || sections.length === 0) return null
  let first = 0
  for (const [section, { data }] of sections.entries()) {
    const next = first + data.length + 2
    if (cell <= next || section === sections.length - 1) {
      return { section, item: Math.min(cell, next) - first - 1 }
    }
    first = next
  }
  return null
}

/** Copies only what changes, so that everything else needn't be drawn again. */
export function moveItem(columns: Columns, from: Place, to: Place): Columns {
  const moved = columns[from.column]?.sections[from.section]?.data[from.item]
  if (!moved) return columns
  const without = changeItems(columns, from, (items) => items.splice(from.item, 1))
  return changeItems(without, to, (items) => items.splice(to.item, 0, moved))
}

function changeItems(
  columns: Columns,
  place: Place,
  change: (items: ItemModel[]) => void,
): Columns {
  const changeColumn = (column: ColumnModel) => ({
    ...column,
    sections: replace(column.sections, place.section, ({ data, ...section }) => {
      const items = [...data]
      change(items)
      return { ...section, data: items }
    }),
  })
  return replace(columns, place.column, changeColumn)
}

const replace = <Value>(values: readonly Value[], at: number, change: (value: Value) => Value) =>
  values.map((value, index) => (index === at ? change(value) : value))

export const showHeadersOnly = (columns: Columns): Columns =>
  columns.map((column) => ({
    ...column,
    sections: column.sections.map((section) => ({ ...section, data: [] })),
  }))

/** What the owner hears of a drop. The neighbours are those of the whole list, across sections. */
export function reportItem(
  columns: Columns,
  activeItemId: string,
  getId: (item: ItemModel) => string,
): SortReport | null {
  const items = columns.flatMap(({ sections }) => sections.flatMap(({ data }) => data))
  const ids = items.map(getId)
  const position = ids.indexOf(activeItemId)
  if (position < 0) return null
  return {
    activeItemId,
    previousItemId: ids[position - 1] || null,
    nextItemId: ids[position + 1] || null,
  }
}
