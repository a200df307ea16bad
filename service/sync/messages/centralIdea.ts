import type { EntityType } from '../../../src/entities/EntityTypes'
import type { EntityRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'

const CENTRE = 'mainidea'

/** A map shows what hangs on its central idea: a second one, or one that hangs on something, could hide it all. */
export function checkCentralIdea(
  store: Store,
  type: EntityType,
  before: EntityRecord | null,
  after: EntityRecord,
): void {
  if (type !== 'PAPER_ITEM' || after.type !== CENTRE || after.deleted) return
  const isNew = !before || before.deleted
  const others = isNew ? store.find(indexes.branchesOfPaper, after.paperId as string) : []
  const hasOther = others.some((each) => each.type === CENTRE && !each.deleted)
  if (hasOther || (after.parentId && after.parentId !== before?.parentId)) throw denied()
}
