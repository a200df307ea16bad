/** Joins texts as a list: "a, b and c". `joinLast` writes the "and" of another language. */
export function prettyJoin(
  list: readonly string[],
  joinLast = (one: string, two: string) => `${one} and ${two}`,
): string {
  const last = list.slice(-2)
  const [one = '', two] = last
  return [...list.slice(0, -2), two === undefined ? one : joinLast(one, two)].join(', ')
}
