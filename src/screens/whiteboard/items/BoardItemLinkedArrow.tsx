import { memo } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { Point } from '../../../models/attributeTypes'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ArrowNode } from '../../../models/whiteboards/whiteboardItemAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { ArrowView } from './ArrowView'
import { getVector } from './arrowGeometry'

type End = ArrowNode | null | undefined

const findItem = (end: End, entityManager: EntityManager) =>
  typeof end === 'string' ? entityManager.getCollection('PROJECT_BOARD_ITEM').get(end) : undefined

/** Where a line begins or ends on the canvas; null when what it was tied to is gone. */
function findPoint(end: End, entityManager: EntityManager): Point | null {
  if (typeof end !== 'string') return end ?? null
  const item = findItem(end, entityManager)
  if (!item) return null
  const [centre, section] = [item.getCenter(entityManager), item.getSectionPosition(entityManager)]
  return { x: centre.x + section.x, y: centre.y + section.y }
}

export interface BoardItemLinkedArrowProps {
  item: ProjectBoardItemModel
  /** Of its box, which changes with the items that it is tied to. */
  width: number
  height: number
}

/** A line between two items or points. With one of them missing it leads nowhere, and isn't drawn. */
export const BoardItemLinkedArrow = memo(({ item, width, height }: BoardItemLinkedArrowProps) => {
  const entityManager = useEntityManager()
  const { start, end } = item.getArrowNodes()
  useForceRender(item, 'change:data')
  useForceRender(findItem(start, entityManager), 'change:position')
  useForceRender(findItem(end, entityManager), 'change:position')
  const from = findPoint(start, entityManager)
  const to = findPoint(end, entityManager)
  if (!from || !to) return null
  const { stroke, startArrowType, endArrowType, lineStyle } = item.getData() ?? {}
  const style = {
    color: stroke ?? '#7AB4FF',
    startArrow: startArrowType ?? 'none',
    endArrow: endArrowType ?? 'none',
    lineStyle: lineStyle ?? 'solid',
  }
  return <ArrowView vector={getVector({ x: 0, y: 0, width, height }, from, to)} style={style} />
})
