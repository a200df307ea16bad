import { useContext, useEffect, useState } from 'react'
import { ListPanResponderContext } from '../sortable/ListPanResponderContext'

/** Whether a row is being dragged in a list around or inside this view. */
export function useIsDragging(): boolean {
  const events = useContext(ListPanResponderContext)?.eventEmitter
  const [isDragging, setDragging] = useState(false)
  useEffect(() => {
    if (!events) return
    const start = () => setDragging(true)
    const end = () => setDragging(false)
    events.addListener('draggable:start', start)
    events.addListener('draggable:end', end)
    return () => {
      events.removeListener('draggable:start', start)
      events.removeListener('draggable:end', end)
    }
  }, [events])
  return isDragging
}
