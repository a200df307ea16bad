import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { usePutBack } from '../kit/screen/usePutBack'
import { ColumnDrag, type ColumnDragInput, type HeldDrag } from './ColumnDrag'
import { createLogger } from './createLogger'
import { ListPanResponderContext, type ListPanResponderValue } from './ListPanResponderContext'

const logger = createLogger('List2')

interface UsedColumnDrag extends HeldDrag {
  drag: ColumnDrag
  context: ListPanResponderValue | null
}

/** The drags of a list, which takes touches from the `ListPanResponder` around it. */
export function useColumnDrag(given: Omit<ColumnDragInput, 'context'>): UsedColumnDrag {
  const context = useContext(ListPanResponderContext)
  const input = { ...given, context }
  const [drag] = useState(() => new ColumnDrag(input))
  const held = useSyncExternalStore(drag.subscribe, drag.getHeld)
  useLayoutEffect(() => drag.setInput(input))
  useEffect(() => () => drag.dispose(), [drag])
  usePutBack(held.activeItemId !== null, () => drag.cancelDrag())
  useEffect(() => {
    if (!context) {
      logger.logMessage('no ListPanResponder, no drags')
      return
    }
    const id = context.setPanResponderConfig(drag)
    return () => context.cleanUpPanResponder(id)
  }, [context, drag])
  return { ...held, drag, context }
}
