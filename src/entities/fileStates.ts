import type { FileState } from '../basics/disk/dataFile'
import { Store } from '../basics/disk/store'
import { isEqual } from '../basics/isEqual'
import type { EntityType } from './EntityTypes'
import type { EntityDatabase } from './WriteQueue'

/*
 * A phone that loses power can come back with one file as it was some minutes ago, or empty, and with later
 * changes in the others. So the store keeps how far each database has got.
 */

const keyOf = (type: EntityType) => `file:${type}`

export const readFileState = (type: EntityType): FileState | null => Store.read(keyOf(type))

export function noteFileState(type: EntityType, { state }: EntityDatabase): void {
  if (state && !isEqual(state, readFileState(type))) Store.set(keyOf(type), state)
}
