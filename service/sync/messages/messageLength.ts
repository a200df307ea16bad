import type { EntityType } from '../../../src/entities/EntityTypes'
import type { EntityRecord } from '../../entities/records'
import { denied } from '../../http/answers'

/** In characters, with all that belongs to it: far more than anybody types. Each start of each member loads it. */
const LONGEST = 1_000_000

const getLength = (message: EntityRecord | null) => JSON.stringify(message).length

export function checkMessageLength(
  type: EntityType,
  before: EntityRecord | null,
  after: EntityRecord,
): void {
  if (type !== 'DISCUSSION_MESSAGE') return
  const length = getLength(after)
  if (length > LONGEST && length > getLength(before)) throw denied()
}
