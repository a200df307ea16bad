import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  type ProjectBoardItemModel,
  Shapes,
} from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { theme } from '../../../ui/kit/theme'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useDrop, useWhiteboardContext } from '../canvas/WhiteboardContext'
import { BoardCollectionContainer } from './BoardCollectionContainer'
import { ImagePreview } from './ImagePreview'
import { ItemMeta } from './ItemMeta'
import { ItemTitle } from './ItemTitle'

/** The ground of a section. The canvas draws what lies in it, each item for itself. */
export const BoardCollectionSection = memo(({ item }: { item: ProjectBoardItemModel }) => {
  useForceRender(item, 'change:description change:attachments change:boxShape')
  const { isOver } = useDrop(item.id)
  const { noteTitle } = useWhiteboardContext()
  const description = item.getDescriptionFromXML()
  return (
    <BoardCollectionContainer item={item} highlighted={isOver} style={styles.frame}>
      <View onLayout={({ nativeEvent }) => noteTitle?.(item.id, nativeEvent.layout.height)}>
        <ItemTitle item={item} />
      </View>
      {!!description && (
        <Text numberOfLines={3} style={styles.description}>
          {description}
        </Text>
      )}
      {item.getCover() && (
        <View style={[styles.cover, item.getBoxShape() === Shapes.BOX && styles.square]}>
          <ImagePreview item={item} />
        </View>
      )}
      <ItemMeta item={item} />
    </BoardCollectionContainer>
  )
})

const styles = StyleSheet.create({
  frame: { minWidth: 230, minHeight: 160 },
  description: {
    ...typography.body2,
    paddingHorizontal: space.part,
    color: theme.colors.quiet,
  },
  cover: {
    flex: 1,
    marginTop: space.part,
    overflow: 'hidden',
    borderBottomStartRadius: 9,
    borderBottomEndRadius: 9,
  },
  square: { borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
})
