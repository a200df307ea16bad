interface Created {
  id: string
  get(name: 'createdAt'): string
}

const compare = (a: string, b: string): number => (a < b ? -1 : a > b ? 1 : 0)

/**
 * Oldest first, and those of the same moment by their ids, which are the same on every device. The times are
 * text in one form, so that comparing text compares times.
 */
export const byCreatedAt = (a: Created, b: Created): number =>
  compare(a.get('createdAt'), b.get('createdAt')) || compare(a.id, b.id)
