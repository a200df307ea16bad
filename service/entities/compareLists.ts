interface Differences<T> {
  added: T[]
  removed: T[]
  kept: { old: T; now: T }[]
}

/** What has changed between two lists whose elements are known by an id. */
export function compareLists<T>(
  before: readonly T[],
  after: readonly T[],
  getId: (element: T) => unknown,
): Differences<T> {
  const old = new Map(before.map((element) => [getId(element), element]))
  const present = new Set(after.map(getId))
  return {
    added: after.filter((element) => !old.has(getId(element))),
    removed: before.filter((element) => !present.has(getId(element))),
    kept: after.flatMap((now) => {
      const held = old.get(getId(now))
      return held === undefined ? [] : [{ old: held, now }]
    }),
  }
}
