import type { ColumnModel, ItemModel, Place, SectionModel, SortReport, Way } from './types'

type Columns = readonly ColumnModel[]

/** Every section is shown as its header, its items and its footer. */
function countCells(column: ColumnModel): number {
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

/** Where the keyboard takes an item: up and down by a row, to the sides into the next section. */
export function findNextPlace(columns: Columns, from: Place, way: Way): Place | null {
  const by = way === 'up' || way === 'left' ? -1 : 1
  const isSideways = way === 'left' || way === 'right'
  /** The end of each section. */
  const ends: Place[] = columns.flatMap(({ sections }, column) =>
    sections.map(({ data }, section) => ({ column, section, item: data.length })),
  )
  const at = ends.findIndex(
    ({ column, section }) => column === from.column && section === from.section,
  )
  const [end, next] = [ends[at], ends[at + by]]
  const item = from.item + by
  if (!isSideways && end && item >= 0 && item < end.item) return { ...from, item }
  if (!next) return null
  if (isSideways) return { ...next, item: Math.min(from.item, next.item) }
  return by > 0 ? { ...next, item: 0 } : next
}

export const isSamePlace = (one: Place, other: Place): boolean =>
  one.column === other.column && one.section === other.section && one.item === other.item

/** Copies only what changes, so that everything else needn't be drawn again. */
export function moveRow(columns: Columns, from: Place, to: Place): Columns {
  const moved = columns[from.column]?.sections[from.section]?.data[from.item]
  if (!moved) return columns
  const without = changeItems(columns, from, (items) => items.splice(from.item, 1))
  return changeItems(without, to, (items) => items.splice(to.item, 0, moved))
}

/** In the first section that there is: a column may have none. */
export function addFirst(columns: Columns, item: ItemModel): Columns {
  const column = columns.findIndex(({ sections }) => sections.length > 0)
  return changeItems(columns, { column, section: 0, item: 0 }, (items) => items.unshift(item))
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

/** What the owner hears of a drop. The neighbours are those in its section. */
export function reportItem(
  { data }: SectionModel,
  position: number,
  getId: (item: ItemModel) => string,
): SortReport | null {
  const [previous, item, next] = [data[position - 1], data[position], data[position + 1]]
  if (!item) return null
  return {
    activeItemId: getId(item),
    previousItemId: previous ? getId(previous) : null,
    nextItemId: next ? getId(next) : null,
  }
}
