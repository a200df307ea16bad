import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { radius } from '../../../ui/kit/tokens'
import { RteText } from '../../../ui/richtext/RteText'
import { ItemMeta } from './ItemMeta'
import { itemText } from './itemText'
import { useItemHeight } from './useItemHeight'

const PADDING = 8

export const BoardItemText = memo(({ item }: { item: ProjectBoardItemModel }) => {
  const { height, onLayout } = useItemHeight(item)
  return (
    <View onLayout={onLayout} style={styles.frame}>
      <View style={styles.text}>
        <RteText item={item} height={height - 2 * PADDING} style={itemText.plain} />
      </View>
      <ItemMeta item={item} />
    </View>
  )
})

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    height: '100%',
    minWidth: 140,
    minHeight: 60,
    borderRadius: radius.card,
  },
  text: { flex: 1, padding: PADDING, overflow: 'hidden' },
})
