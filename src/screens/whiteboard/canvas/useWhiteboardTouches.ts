import { useEffect, useMemo, useRef } from 'react'
import { type CanvasNode, listBoxes } from '../../../models/whiteboards/createLayout'
import { isSecondHalf } from '../../../ui/kit/press/skipDoublePress'
import { findSelectable } from './listBoardItems'
import type { WhiteboardTouches } from './useWhiteboardGestures'
import type { WhiteboardValue } from './WhiteboardContext'
import type { WhiteboardLayout } from './WhiteboardLayout'

/** Two taps on an item that follow each other so soon open it. */
export const DOUBLE_TAP = 300

/** Any other tap on the same item counts only after so long. */
const PAUSE = 500

const mayEdit = ({ model }: CanvasNode): boolean => !model.isLocked() && model.isTextEditable()

/** What taps on a whiteboard do. */
export function useWhiteboardTouches(
  layout: WhiteboardLayout,
  board: WhiteboardValue,
): WhiteboardTouches {
  const timer = useRef<ReturnType<typeof setTimeout> | null>(null)
  useEffect(
    () => () => {
      if (timer.current) clearTimeout(timer.current)
    },
    [],
  )
  return useMemo(() => {
    const { selection } = board
    let lastId: string | null = null
    let lastTime = 0
    /** Whether a tap is the first or second of a double tap; 0 if it comes too soon after others on the same item. */
    const count = (id: string | null): 0 | 1 | 2 => {
      const now = Date.now()
      const isSame = id !== null && id === lastId
      const isSecond = isSame && timer.current !== null
      if (isSame && !isSecond && now - lastTime < PAUSE) return 0
      if (timer.current) clearTimeout(timer.current)
      timer.current = null
      lastId = id
      lastTime = now
      return isSecond ? 2 : 1
    }
    /** The first tap selects at once, but takes a selection away only when no second one follows. */
    const tap = (node: CanvasNode | null) => {
      const turn = count(node?.id ?? null)
      if (turn === 0) return
      if (!node) return selection.select(null)
      if (turn === 2) {
        selection.select(node.id, false)
        if (mayEdit(node)) board.open('EDIT')
        return
      }
      const wasSelected = selection.id === node.id
      if (!wasSelected) selection.select(node.id)
      timer.current = setTimeout(() => {
        timer.current = null
        if (wasSelected && selection.id === node.id) selection.select(null)
      }, DOUBLE_TAP)
    }
    return {
      onTap: (at) => {
        if (!isSecondHalf()) tap(findSelectable(listBoxes(layout.nodes), at))
      },
      onBusy: (isBusy) => layout.hold(isBusy),
    }
  }, [layout, board])
}
