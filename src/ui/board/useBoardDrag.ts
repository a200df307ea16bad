import { useEffect, useLayoutEffect, useState } from 'react'
import { BoardDrag, type BoardDragInput } from './BoardDrag'

/** The drags on a board, which hear of every touch as long as the board is there. */
export function useBoardDrag(input: BoardDragInput): BoardDrag {
  const { context } = input
  const [drag] = useState(() => new BoardDrag(input))
  useLayoutEffect(() => drag.setInput(input))
  useEffect(() => {
    const id = context?.setPanResponderConfig(drag)
    return () => {
      drag.dispose()
      if (id !== undefined) context?.cleanUpPanResponder(id)
    }
  }, [context, drag])
  return drag
}
