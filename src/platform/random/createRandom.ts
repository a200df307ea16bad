import { uuidFromBytes } from './uuid'

const BYTES_PER_ID = 16
const IDS_PER_DRAW = 64

/**
 * Chance, and new ids. Ids come from the system's secure source: the plain generator of some
 * engines has so few seeds that two devices would sooner or later make the same ids, and the
 * server applies each id once.
 */
export function createRandom(fill: (bytes: Uint8Array) => void) {
  const pool = new Uint8Array(BYTES_PER_ID * IDS_PER_DRAW)
  let used = pool.length
  let chance = Math.random

  return {
    /** A number from 0 up to, not including, 1. */
    random: (): number => chance(),

    /** Tests: fixes what `random` gives; without an argument it goes back to chance. */
    setRandom(source: () => number = Math.random): void {
      chance = source
    },

    /** A new UUID of version 4. */
    newId(): string {
      if (used === pool.length) {
        fill(pool)
        used = 0
      }
      used += BYTES_PER_ID
      return uuidFromBytes(pool.subarray(used - BYTES_PER_ID, used))
    },
  }
}
