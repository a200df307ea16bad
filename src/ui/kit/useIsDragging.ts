import { useSyncExternalStore } from 'react'

/** The areas where something is held: one at most, unless somebody has two hands on the screen. */
const areas = new Set<object>()
const listeners = new Set<() => void>()

export function setDragging(area: object, isDragging: boolean): void {
  if (isDragging) areas.add(area)
  else areas.delete(area)
  for (const listener of listeners) listener()
}

export const isDragging = (): boolean => areas.size > 0

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Whether something is being dragged. What can be swiped or scrolled around it has to rest then. */
export const useIsDragging = (): boolean => useSyncExternalStore(subscribe, isDragging)
