type Data = Record<string, unknown>

/** So many entries of the history a notification names at most; the newest ones stay. */
const MAX_FEED_ITEMS = 50

export function joinFeedItems(held: Data, added: Data): Data {
  const taskFeedItems = [...asList(held.taskFeedItems), ...asList(added.taskFeedItems)]
  return { ...held, ...added, taskFeedItems: taskFeedItems.slice(-MAX_FEED_ITEMS) }
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])
