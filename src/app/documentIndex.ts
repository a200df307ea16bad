/** Documents that come into a database or leave it. */
export interface Move {
  readonly ids: readonly string[]
  readonly isThere: boolean
}

/** Which documents a database holds, and which it will hold once the changes that wait are on disk. */
export class DocumentIndex {
  private readonly stored = new Set<string>()
  private coming = new Map<string, boolean>()

  /** How many are on disk. */
  get storedCount(): number {
    return this.stored.size
  }

  has(id: string): boolean {
    return this.coming.get(id) ?? this.stored.has(id)
  }

  count(): number {
    let count = this.stored.size
    for (const [id, isThere] of this.coming) count += Number(isThere) - Number(this.stored.has(id))
    return count
  }

  list(): string[] {
    return [...new Set([...this.stored, ...this.coming.keys()])].filter((id) => this.has(id))
  }

  expect({ ids, isThere }: Move): void {
    for (const id of ids) this.coming.set(id, isThere)
  }

  /** Forgets what else was expected: it has happened, or failed. */
  expectOnly(moves: Move[]): void {
    // Clearing a map that has lived for long costs many times as much as a new one.
    this.coming = new Map()
    for (const move of moves) this.expect(move)
  }

  confirm({ ids, isThere }: Move): void {
    for (const id of ids) {
      if (isThere) this.stored.add(id)
      else this.stored.delete(id)
    }
  }

  reset(ids: Iterable<string>): void {
    this.stored.clear()
    for (const id of ids) this.stored.add(id)
  }
}
