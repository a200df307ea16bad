import type { EntityType } from '../../../src/entities/EntityTypes'
import type { BranchRecord, EntityRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import type { Store } from '../../store/Store'

/** Nothing shows what hangs on a line, or on a category: that lists its members itself. */
const CHILDLESS = ['relationship', 'category']

export function checkParentBranch(
  store: Store,
  type: EntityType,
  before: EntityRecord | null,
  after: EntityRecord,
): void {
  if (type !== 'PAPER_ITEM' || before?.parentId === after.parentId) return
  const parent = store.get(type, (after as BranchRecord).parentId)
  if (parent && CHILDLESS.includes(parent.type)) throw denied()
}
