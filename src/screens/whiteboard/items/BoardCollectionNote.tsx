import { StyleSheet, Text, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { radius } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useDrop } from '../canvas/WhiteboardContext'
import { BoardCollectionContainer } from './BoardCollectionContainer'
import { ItemMeta } from './ItemMeta'
import { useChildItems } from './useChildItems'

/** A pile, whatever the colours of its notes are. */
export function BoardCollectionNote({ item }: { item: ProjectBoardItemModel }) {
  useForceRender(item, 'change:text change:plainText')
  const { length: count } = useChildItems(item)
  const { isOver } = useDrop(item.id)
  const title = item.getShownText().trim()
  return (
    <BoardCollectionContainer item={item} highlighted={isOver} style={styles.frame}>
      <View style={[styles.card, styles.back]} />
      <View style={[styles.card, styles.front]}>
        {!!title && (
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        )}
        <View style={styles.counter}>
          <Text style={typography.subtitle1}>{count}</Text>
        </View>
      </View>
      <ItemMeta item={item} />
    </BoardCollectionContainer>
  )
}

const styles = StyleSheet.create({
  frame: { minWidth: 230, minHeight: 160, backgroundColor: 'transparent' },
  card: {
    position: 'absolute',
    width: 220,
    height: 140,
    borderRadius: radius.card,
    backgroundColor: '#FFE683',
  },
  back: { top: 4, left: 4 },
  front: {
    top: 22,
    left: 22,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#E0C451',
  },
  title: { ...typography.title, fontSize: 20, textAlign: 'center' },
  counter: {
    minWidth: 40,
    height: 40,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#f3d349',
  },
})
