/** Stands above what the user had seen before. */
export const UNSEEN_MARKER = 'UNSEEN_MARKER'

/**
 * An entry of the list: the mark, or the ids of what happened to one task without a break, newest first.
 * What happened to the board itself stands alone.
 */
export type FeedBlock = typeof UNSEEN_MARKER | readonly [string, ...string[]]

interface GroupedPage {
  blocks: readonly FeedBlock[]
  /** The first id of the lowest block with something new. */
  lastNewId: string | null
}

interface Entry {
  id: string
  taskId?: string | null
}

/** Ids grow with time. `lastSeenId` is the newest that the user has seen before. */
export function groupFeedItems(items: readonly Entry[], lastSeenId: string | null): GroupedPage {
  const blocks: (typeof UNSEEN_MARKER | [string, ...string[]])[] = []
  let lastNewId: string | null = null
  let previous: string | null = null
  for (const { id, taskId = null } of items) {
    const isLastSeen = id === lastSeenId
    if (isLastSeen && blocks.length > 0) blocks.push(UNSEEN_MARKER)
    const open = blocks.at(-1)
    if (isLastSeen || !taskId || taskId !== previous || !open || open === UNSEEN_MARKER) {
      blocks.push([id])
    } else {
      open.push(id)
    }
    previous = taskId
    const block = blocks.at(-1)
    if (lastSeenId && id > lastSeenId && block) lastNewId = block[0] ?? null
  }
  return { blocks, lastNewId }
}
