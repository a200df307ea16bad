import type { Context } from '../../context'
import type { BranchRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'
import { amend } from '../amend'
import type { Change } from '../changes'

/*
 * A cut deletes branches for everybody, and the paste restores them. What others hang there without having heard of
 * it waits in the idea bank, and comes along with the paste.
 */

export function leaveInBank(context: Context, id: string, parentId: string): void {
  amend(context, 'PAPER_ITEM', id, { parentId: null })
  context.store.put('LEFT_BRANCH', { _id: id, parentId })
}

/**
 * Where a branch was to hang on what hangs on itself, since two people have moved both at once, it goes back to where
 * it was.
 */
export function rejoinBranches(context: Context, { type, before, after }: Change): void {
  if (type !== 'PAPER_ITEM' || !before) return
  const { store } = context
  const hasMoved = before.parentId !== after.parentId || after.deleted
  if (hasMoved && store.get('LEFT_BRANCH', after._id)) store.remove('LEFT_BRANCH', after._id)
  if (!before.deleted || after.deleted) return
  const leftIds = store.find(indexes.branchesLeftBy, after._id).map(({ _id }) => _id)
  if (leftIds.length === 0) return
  const above = listAbove(store, after as BranchRecord)
  if (leftIds.some((id) => above.has(id))) {
    amend(context, type, after._id, { parentId: before.parentId })
  }
  for (const id of leftIds) amend(context, type, id, { parentId: after._id })
}

function listAbove(store: Store, { parentId }: BranchRecord): Set<string> {
  const ids = new Set<string>()
  for (let id = parentId; id && !ids.has(id); id = store.get('PAPER_ITEM', id)?.parentId ?? null) {
    ids.add(id)
  }
  return ids
}
