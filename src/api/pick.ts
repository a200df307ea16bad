/** The named members that the record has, in the order of the names. */
export function pick<T extends object, K extends keyof T>(
  record: T,
  names: readonly K[],
): Pick<T, K> {
  const picked = {} as Pick<T, K>
  for (const name of names) if (record[name] !== undefined) picked[name] = record[name]
  return picked
}
