import type { ColumnItem } from './ColumnItem'

type GroupId = string | null

/** After its last step, a list may still be under the finger. */
const TOUCH_TIME = 2000

/**
 * The keys that columns are drawn with. Ids are positions: a category that others come before stays the
 * same view. A list stops under the finger when its view is moved on the page, so the one that is being
 * scrolled stays, and the columns that have gone past it are drawn anew.
 */
export class ColumnKeys {
  private groupIds: readonly GroupId[] = []
  private readonly editions = new Map<GroupId, number>()
  private scrolled = { id: null as GroupId, at: Number.NEGATIVE_INFINITY }

  noteScroll(column: ColumnItem): void {
    this.scrolled = { id: column.data().group?.id ?? null, at: performance.now() }
  }

  /** Before each picture. */
  follow(groupIds: readonly GroupId[]): void {
    const { groupIds: before, editions, scrolled } = this
    this.groupIds = groupIds
    const isScrolling = performance.now() - scrolled.at < TOUCH_TIME
    if (before === groupIds || !isScrolling || !groupIds.includes(scrolled.id)) return
    const isBefore = (ids: readonly GroupId[], id: GroupId) =>
      ids.indexOf(id) < ids.indexOf(scrolled.id)
    for (const id of groupIds) {
      const hasPassed = before.includes(id) && isBefore(before, id) !== isBefore(groupIds, id)
      if (hasPassed) editions.set(id, (editions.get(id) ?? 0) + 1)
    }
  }

  get(column: ColumnItem): string {
    const { group } = column.data()
    if (group === undefined) return String(column.id())
    return `group ${group?.id} ${this.editions.get(group?.id ?? null) ?? 0}`
  }
}
