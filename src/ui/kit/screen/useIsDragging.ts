import { useEffect, useState, useSyncExternalStore } from 'react'

/** The areas where something is held: one at most, unless somebody has two hands on the screen. */
const areas = new Set<object>()
const listeners = new Set<() => void>()

export function setDragging(area: object, isDragging: boolean): void {
  if (isDragging) areas.add(area)
  else areas.delete(area)
  for (const listener of listeners) listener()
}

/** For areas that know by themselves whether something is held there. */
export function useDraggingIn(area: object, isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld) return
    setDragging(area, true)
    return () => setDragging(area, false)
  }, [area, isHeld])
}

export const isDragging = (): boolean => areas.size > 0

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Whether something is being dragged. What can be swiped or scrolled around it has to rest then. */
export const useIsDragging = (): boolean => useSyncExternalStore(subscribe, isDragging)

/** For a notice that comes by itself: it waits until nothing is held that it would push away. */
export function useWaitForDrop(): boolean {
  const isFree = !useIsDragging()
  const [isShown, show] = useState(isFree)
  if (isFree && !isShown) show(true)
  return isShown
}
