import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useTypedText } from '../../../ui/fields/useTypedText'
import type { Surroundings } from '../../../ui/rights/taskRights'
import { mayEditContent } from '../../../ui/rights/whiteboardRights'

/** A field with the name or the description of a whiteboard. What is typed there is written as it is. */
export function useWhiteboardText(
  board: ProjectBoardModel,
  attribute: 'name' | 'description',
  surroundings: Surroundings,
) {
  const write = (text: string) => {
    const { entityManager } = surroundings
    if (!mayEditContent(board, surroundings)) return
    board.updateProperty(entityManager, attribute, text)
    board.updateLocalLastUpdatedValues(entityManager)
  }
  const { value, type, end } = useTypedText(board.get(attribute) ?? '', write)
  return { value, onChangeText: type, onBlur: end }
}
