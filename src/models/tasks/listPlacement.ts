import { logError } from '../../app/log'

/** The gap after the last item of a list, and before the first. */
export const LIST_POSITION_STEP = 1024

export type ListItem = { id: string; listPosition?: number | null }

type Id = string | null | undefined

/** Where an item goes. The one before it decides when both are named. */
export type Neighbours = { previousItemId?: Id; nextItemId?: Id; ignoreItemId?: Id }

const isPlaced = (item: ListItem): item is { id: string; listPosition: number } =>
  typeof item.listPosition === 'number'

/**
 * The position between two neighbours, or at the end when none is named. `ignoreItemId` is the item
 * that is being moved; when its neighbour has left the list meanwhile, it stays where it is.
 */
export function calculateListPosition(items: readonly ListItem[], neighbours: Neighbours): number {
  const { ignoreItemId } = neighbours
  const others = ignoreItemId ? items.filter(({ id }) => id !== ignoreItemId) : items
  try {
    const index = findIndex(others, neighbours)
    const previous = others.slice(0, index).findLast(isPlaced)
    const next = others.slice(index).find(isPlaced)
    return getPositionBetween(previous?.listPosition, next?.listPosition)
  } catch (error) {
    logError('listPositions: calculateListPosition error', error)
    return items.find(({ id }) => id === ignoreItemId)?.listPosition ?? 0
  }
}

/**
 * Items that people add offline can have one position, and nothing fits between them. Where some that
 * aren't shown are like a neighbour, the place is beyond them: else the item could land on its other side.
 */
export function passHidden(items: readonly ListItem[], neighbours: Neighbours): Neighbours {
  const { previousItemId, nextItemId, ignoreItemId } = neighbours
  const others = items.filter(({ id }) => id !== ignoreItemId)
  const [previous, next] = [previousItemId, nextItemId].map((itemId) =>
    others.find(({ id }) => id === itemId),
  )
  const isLike = (one: ListItem) => (other: ListItem) => one.listPosition === other.listPosition
  if (previous) {
    const above = next ? others.slice(0, others.indexOf(next)) : others
    return { ...neighbours, previousItemId: (above.findLast(isLike(previous)) ?? previous).id }
  }
  if (!next || previousItemId) return neighbours
  return { ...neighbours, nextItemId: others.find(isLike(next))?.id }
}

/**
 * Nothing fits between two neighbours with one position. The item goes past all that have it, the way it
 * was moved: it would stay where it is, and the keyboard could never lead it on.
 */
export function passEqual(items: readonly ListItem[], neighbours: Neighbours): Neighbours {
  const { previousItemId, nextItemId, ignoreItemId } = neighbours
  const find = (itemId: Id) => items.find(({ id }) => id === itemId)
  const [previous, next, moved] = [previousItemId, nextItemId, ignoreItemId].map(find)
  if (!previous || !next || !moved || previous.listPosition !== next.listPosition) return neighbours
  const equal = items.filter((item) => item !== moved && item.listPosition === next.listPosition)
  return items.indexOf(moved) > items.indexOf(next)
    ? { ignoreItemId, nextItemId: equal[0]?.id }
    : { ignoreItemId, previousItemId: equal.at(-1)?.id }
}

/** Whether an item lies between its new neighbours already; others that aren't shown may too. */
export function isInPlace(
  items: readonly { id: string }[],
  { id, previousItemId, nextItemId }: Omit<Neighbours, 'ignoreItemId'> & { id: string },
): boolean {
  const find = (itemId: Id) => items.findIndex((item) => item.id === itemId)
  const index = find(id)
  const previous = previousItemId ? find(previousItemId) : 0
  const next = nextItemId ? find(nextItemId) : items.length
  return previous >= 0 && previous <= index && index <= next
}

function findIndex(items: readonly ListItem[], { previousItemId, nextItemId }: Neighbours): number {
  if (previousItemId) return findItem(items, 'previous', previousItemId) + 1
  if (nextItemId) return findItem(items, 'next', nextItemId)
  return items.length
}

function findItem(items: readonly ListItem[], side: 'previous' | 'next', id: string): number {
  const index = items.findIndex((item) => item.id === id)
  if (index < 0) throw new Error(`Could not get ${side} item by id. ${side}ItemId=${id}.`)
  return index
}

function getPositionBetween(previous?: number, next?: number): number {
  if (previous !== undefined && next !== undefined) return (previous + next) / 2
  if (previous !== undefined) return previous + LIST_POSITION_STEP
  return next !== undefined ? next - LIST_POSITION_STEP : 0
}
