/** Where a column is in a list that scrolls sideways. */
interface Stretch {
  start: number
  width: number
}

/** The nearest offset at which a column is seen whole. Each column begins a page. */
export function findPageWith(
  { start, width }: Stretch,
  columns: readonly Stretch[],
  seen: { offset: number; width: number },
): number {
  const end = Math.max(0, ...columns.map((column) => column.start + column.width - seen.width))
  const distance = (page: number) => Math.abs(page - seen.offset)
  return columns
    .map((column) => Math.min(column.start, end))
    .filter((page) => page <= start && page + seen.width >= start + width)
    .reduce((nearest, page) => (distance(page) < distance(nearest) ? page : nearest), start)
}
