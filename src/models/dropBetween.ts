import type { EntityManager } from '../entities/EntityManager'
import {
  findGap,
  type ListItem,
  type Neighbours,
  type PlacedItem,
} from './tasks/order/listPlacement'

/** A list in which somebody drops something, or adds it between others. */
interface DropList {
  items: readonly ListItem[]
  neighbours: Neighbours
  /** Whether the user may give another item a new place. */
  mayShift: (id: string) => boolean
  shift: (item: PlacedItem, batchId: string) => void
}

/**
 * Makes a change that puts something between two items of a list. Where no number is left between them,
 * the fewest of those beside it get new places first; all of it is sent, or nothing.
 */
export function dropBetween(
  { items, neighbours, mayShift, shift }: DropList,
  entityManager: EntityManager,
  drop: (neighbours: Neighbours, batchId: string) => void,
): void {
  const { shifts, ...gap } = findGap(items, neighbours, mayShift)
  const batchId = entityManager.beginBatch()
  const addItem = () => {
    for (const item of shifts) shift(item, batchId)
    drop(gap, batchId)
    return true
  }
  if (entityManager.addBatchItemOrRollback({ batchId, addItem })) {
    entityManager.commitBatch({ batchId })
  }
}
