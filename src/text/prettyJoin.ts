/** Joins texts as an English list: "a, b and c". */
export function prettyJoin(list: readonly string[]): string {
  return [...list.slice(0, -2), list.slice(-2).join(' and ')].join(', ')
}
