type MaybeList<T> = readonly T[] | null | undefined

/** The elements whose key none of the others has. An absent list counts as empty. */
export function subtract<T>(
  list: MaybeList<T>,
  others: MaybeList<T>,
  getKey: (element: T) => unknown,
): T[] {
  const keys = new Set(others?.map(getKey))
  return list?.filter((element) => !keys.has(getKey(element))) ?? []
}
