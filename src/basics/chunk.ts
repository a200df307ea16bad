/** Cuts a list into consecutive rows; the last one may be shorter. */
export function chunk<T>(list: readonly T[] | null | undefined, size = 1): T[][] {
  if (!list || size < 1) return []
  const rows: T[][] = []
  for (let start = 0; start < list.length; start += size) rows.push(list.slice(start, start + size))
  return rows
}
