/** An item that hangs, or hung, on a parent, and has come, gone or moved. */
type TreeChange = { item: object; parentId: string }

/** With more, it is quicker to go through all items again. */
const MOST_KEPT = 200

let version = 0

/** The latest changes, the last one at `version`. */
let latest: TreeChange[] = []

/**
 * Which items have come, gone or got another parent, so that what was worked out from the tree can be
 * brought up to date.
 */
export const treeChanges = {
  /** Goes up with every change. */
  get version(): number {
    return version
  },

  add(item: object, parentId: string | null): void {
    version += 1
    if (latest.length >= MOST_KEPT) latest = []
    latest.push({ item, parentId: parentId ?? '' })
  },

  /** What has changed after a version; null when there was too much. */
  getSince(earlier: number): readonly TreeChange[] | null {
    const count = version - earlier
    return count > latest.length ? null : latest.slice(latest.length - count)
  },
}
