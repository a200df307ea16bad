type Created = { get(name: 'createdAt'): string }

/** Oldest first. The times are text in one form, so that comparing text compares times. */
export function byCreatedAt(a: Created, b: Created): number {
  const first = a.get('createdAt')
  const second = b.get('createdAt')
  return first < second ? -1 : first > second ? 1 : 0
}
