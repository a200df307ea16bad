/**
 * How many of these records, which stand in the order of their times, make a page. Those of the same
 * moment stay together: the next page begins after it.
 */
export function getPageLength<R>(
  records: readonly R[],
  wanted: number,
  getTime: (record: R) => unknown,
): number {
  let length = Math.min(wanted, records.length)
  const last = records[length - 1]
  if (last === undefined) return 0
  while (length < records.length && getTime(records[length] as R) === getTime(last)) length += 1
  return length
}
