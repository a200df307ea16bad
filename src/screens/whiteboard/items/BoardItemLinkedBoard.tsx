import { memo } from 'react'
import { StyleSheet } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { BoardImagePreview } from '../../../ui/documents/BoardImagePreview'
import type { SvgIconName } from '../../../ui/icons/SvgIcon'
import { TitledCard } from './TitledCard'

const icons: Partial<Record<ProjectBoardItemType, SvgIconName>> = {
  project_board: 'wb-whiteboard',
  project: 'wb-project',
  paper: 'wb-mindmap',
}

export const getIcon = (type: ProjectBoardItemType): SvgIconName | undefined => icons[type]

/** The card of a task board, a mind map or another whiteboard. */
export const BoardItemLinkedBoard = memo(({ item }: { item: ProjectBoardItemModel }) => {
  useForceRender(item, 'change:text change:referencedEntityId')
  const board = item.getReferencedEntity(useEntityManager())
  return (
    <TitledCard item={item} icon={getIcon(item.getType())}>
      {board && <BoardImagePreview board={board} style={styles.picture} />}
    </TitledCard>
  )
})

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
