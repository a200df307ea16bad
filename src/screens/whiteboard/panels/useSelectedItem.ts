import { useRef } from 'react'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'

interface Selected {
  item: ProjectBoardItemModel | null
  /** Somebody has deleted it since it was selected. */
  isGone: boolean
}

export function useSelectedItem(id: string | null): Selected {
  const items = useEntityManager().getCollection('PROJECT_BOARD_ITEM')
  const held = useEntityValue(items, 'add remove', () => (id ? items.get(id) : undefined))
  const last = useRef(held)
  if (held) last.current = held
  const item = last.current?.id === id ? last.current : null
  return { item: item ?? null, isGone: id !== null && !held }
}
