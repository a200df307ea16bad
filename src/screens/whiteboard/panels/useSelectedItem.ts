import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntity } from '../../../ui/base/useEntity'
import { useLastHeld } from '../../../ui/base/useLastHeld'

interface Selected {
  item: ProjectBoardItemModel | null
  /** Somebody has deleted it since it was selected. */
  isGone: boolean
}

export function useSelectedItem(id: string | null): Selected {
  const held = useEntity('PROJECT_BOARD_ITEM', id)
  const last = useLastHeld(held)
  return { item: last?.id === id ? last : null, isGone: id !== null && !held }
}
