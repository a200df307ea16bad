import { getTouch } from '../kit/press/lifting'
import type { Touch } from '../kit/press/types'
import type { ColumnItem } from './ColumnItem'

type GroupId = string | null

/** So long a list may go on after its last step: by its momentum, or under a phone's finger. */
const SCROLL_TIME = 2000

/**
 * The keys that columns are drawn with. Ids are positions: a category that others come before stays the
 * same view. A list stops under the finger when its view is moved on the page, so the one that is being
 * scrolled stays, and the columns that have gone past it are drawn anew.
 */
export class ColumnKeys {
  private groupIds: readonly GroupId[] = []
  private readonly editions = new Map<GroupId, number>()
  private scrolled = {
    id: null as GroupId,
    at: Number.NEGATIVE_INFINITY,
    touch: null as Touch | null,
  }

  noteScroll(column: ColumnItem): void {
    const id = column.data().group?.id ?? null
    this.scrolled = { id, at: performance.now(), touch: getTouch() }
  }

  /** Before each picture. */
  follow(groupIds: readonly GroupId[]): void {
    const { groupIds: before, editions, scrolled } = this
    this.groupIds = groupIds
    const isTouched = scrolled.touch !== null && scrolled.touch === getTouch()
    const isScrolling = isTouched || performance.now() - scrolled.at < SCROLL_TIME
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
