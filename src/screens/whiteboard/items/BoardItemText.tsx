import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { RteText } from '../../../ui/richtext/RteText'
import { ItemMeta } from './ItemMeta'

/** It has no edges that are seen: what is longer than its box goes on below. */
export const BoardItemText = memo(({ item }: { item: ProjectBoardItemModel }) => (
  <View style={styles.frame}>
    <View style={styles.text}>
      <RteText item={item} />
    </View>
    <ItemMeta item={item} />
  </View>
))

const styles = StyleSheet.create({
  frame: { width: '100%', minWidth: 140, minHeight: '100%' },
  text: { minHeight: 60, padding: 8 },
})
