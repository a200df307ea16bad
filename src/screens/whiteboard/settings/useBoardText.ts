import { useEffect, useRef, useState } from 'react'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { findHeld } from '../../../ui/base/documentRights'
import type { Surroundings } from '../../../ui/base/taskRights'
import { mayEditContent } from '../../../ui/base/whiteboardRights'

/**
 * A field with the name or the description of a whiteboard, which is written as it is when the field is
 * left. It follows what others write there until the user types something.
 */
export function useBoardText(
  board: ProjectBoardModel,
  attribute: 'name' | 'description',
  surroundings: Surroundings,
) {
  const stored = board.get(attribute) ?? ''
  const [typed, setTyped] = useState<string | null>(null)
  const write = (text: string) => {
    const { entityManager } = surroundings
    // The field is also left when the whiteboard goes.
    if (findHeld(board, entityManager) !== board || !mayEditContent(board, surroundings)) return
    board.updateProperty(entityManager, attribute, text)
    board.updateLocalLastUpdatedValues(entityManager)
  }
  const save = useRef<(() => void) | null>(null)
  save.current = typed === null ? null : () => write(typed)
  // Where the screen is left with the field, nothing else tells of its end.
  useEffect(() => () => save.current?.(), [])
  return {
    value: typed ?? stored,
    onChangeText: setTyped,
    onBlur: () => {
      write(typed ?? stored)
      setTyped(null)
    },
  }
}
