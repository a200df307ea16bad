/**
 * Holds columns of cards in memory and tells subscribers whenever they change. Drops by the user
 * and edits by others take the same path: the card is filtered out of all columns, put into its
 * new one if it has one, and the listeners are called. Each change builds new column objects
 * instead of altering the old ones, so a subscriber can notice it by identity.
 */
export interface Card {
  id: string
  name: string
  height: number
}

interface Drop {
  activeItemId: string
  /**
   * Null means the front: findIndex gives -1, and the card goes in at -1 + 1 = 0.
   */
  previousItemId: string | null
  newSectionId: string
}

/** Cards of all heights. */
const makeCard = (name: string, number: number): Card => ({
  id: name,
  name,
  height: 52 + ((number * 37) % 120),
})

const COUNTS = { Many: 60, Few: 4, None: 0, Some: 12 }

/** The cards of a board that several people edit at once. */
export class SharedCards {
  columns = Object.entries(COUNTS).map(([id, count]) => {
    const data = Array.from({ length: count }, (_, at) => makeCard(`${id} ${at + 1}`, at))
    return { id, sections: [{ id, data }] }
  })
  private readonly listeners = new Set<() => void>()
  private added = 0

  /**
   * An arrow field, like getColumns, because both are handed over as bare functions and would lose
   * `this` as methods.
   */
  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  readonly getColumns = () => this.columns

  /** Stores what the user drops. */
  readonly sort = ({ activeItemId, previousItemId, newSectionId }: Drop) =>
    this.put(newSectionId, activeItemId, (others) =>
      others.findIndex(({ id }) => id === previousItemId),
    )

  /** What somebody else does: puts a card, which may be new, behind the first ones of a column. */
  move(column: string, position: number, id?: string): void {
    // Position 2 gives 1 as the last index before the card, so it lands at index 2, behind two
    // others.
    this.put(column, id, () => position - 1)
  }

  remove(id: string): void {
    this.change((others) => others, id)
  }

  private put(column: string, id: string | undefined, findLast: (others: Card[]) => number): void {
    const cards = this.columns.flatMap(({ sections }) => sections.flatMap(({ data }) => data))
    // Counts up just for cards without an id, which keeps the names "New 1", "New 2" and so their
    // ids distinct.
    this.added += id ? 0 : 1
    const card = id
      ? cards.find((each) => each.id === id)
      : makeCard(`New ${this.added}`, this.added)
    // An id that no column holds, such as that of a card removed meanwhile, changes nothing and
    // wakes no listener.
    if (!card) return
    this.change(
      (others, to) => (to === column ? others.toSpliced(findLast(others) + 1, 0, card) : others),
      card.id,
    )
  }

  /**
   * The edit gets each list without the card, so indexes refer to the list after removal and a
   * move can't leave a duplicate.
   */
  private change(edit: (others: Card[], column: string) => Card[], cardId: string): void {
    this.columns = this.columns.map(({ id, sections }) => ({
      id,
      sections: sections.map((section) => ({
        ...section,
        data: edit(
          section.data.filter((card) => card.id !== cardId),
          id,
        ),
      })),
    }))
    for (const listener of this.listeners) listener()
  }
}
