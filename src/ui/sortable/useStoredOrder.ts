import { useMemo, useState } from 'react'
import { nextTurn } from '../../platform/turn'

/**
 * A list keeps the order in which its rows were dropped until it gets new ones. Where that isn't always
 * the one that is stored, the list asks for the stored order again after a drop.
 */
export function useStoredOrder<Row>(stored: readonly Row[]) {
  const [drops, setDrops] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another array after each drop
  const rows = useMemo(() => [...stored], [stored, drops])
  return { rows, showStored: () => nextTurn(() => setDrops((count) => count + 1)) }
}
