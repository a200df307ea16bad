import { useState } from 'react'

const NONE: readonly string[] = []

/** Which ideas are chosen, and whether they are about to be moved. */
export function useIdeaSelection(mayMove: boolean) {
  const [ids, setIds] = useState(NONE)
  const [isMultiSelect, setIsMultiSelect] = useState(false)
  const [isMoving, setIsMoving] = useState(false)

  const end = () => {
    setIsMultiSelect(false)
    setIds(NONE)
  }
  /** Whoever thinks better of it finds several ideas still selected. */
  const closeMove = (isCancelled: boolean) => {
    if (!isCancelled || !isMultiSelect) end()
    setIsMoving(false)
  }
  // Given back later, the right alone doesn't open the dialog again.
  if (isMoving && !mayMove) closeMove(true)
  return {
    ids,
    isMultiSelect,
    isMoving,
    start: () => setIsMultiSelect(true),
    end,
    clear: () => setIds(NONE),
    toggle: (id: string) =>
      setIds((now) => (now.includes(id) ? now.filter((each) => each !== id) : [...now, id])),
    moveAll: () => setIsMoving(true),
    moveOne: (id: string) => {
      setIds([id])
      setIsMoving(true)
    },
    closeMove,
  }
}

export type IdeaSelection = ReturnType<typeof useIdeaSelection>
