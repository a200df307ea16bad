type Written = { _id: string; createdAt: string }

/** Oldest first; those of one moment by their ids, so that they stand in the same order everywhere. */
export function inChatOrder(a: Written, b: Written): number {
  if (a.createdAt !== b.createdAt) return a.createdAt < b.createdAt ? -1 : 1
  return Number(a._id > b._id) - Number(a._id < b._id)
}
