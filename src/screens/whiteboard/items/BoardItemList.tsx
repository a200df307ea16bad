import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { space } from '../../../ui/kit/tokens'
import { plainText } from '../../../ui/richtext/plainText'
import { RteText } from '../../../ui/richtext/RteText'
import { BoardCollectionContainer } from './BoardCollectionContainer'
import { ItemMeta } from './ItemMeta'
import { ItemRows } from './ItemRows'
import { ItemTitle } from './ItemTitle'
import { useChildItems } from './useChildItems'

export const BoardItemList = memo(({ item }: { item: ProjectBoardItemModel }) => {
  const entries = useChildItems(item)
  return (
    <BoardCollectionContainer item={item}>
      <ItemTitle item={item} />
      <ItemRows owner={item} items={entries} renderRow={renderEntry} style={styles.entries} />
      <ItemMeta item={item} />
    </BoardCollectionContainer>
  )
})

const renderEntry = (item: ProjectBoardItemModel, index: number) => (
  <View style={[styles.entry, index > 0 && styles.rule]}>
    <Text style={plainText}>{`${index + 1}. `}</Text>
    <View style={styles.text}>
      <RteText item={item} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  entries: { flex: 1, marginBottom: space.inside },
  entry: {
    flexDirection: 'row',
    minHeight: 30,
    marginHorizontal: space.part,
    paddingVertical: 4,
  },
  rule: { borderTopWidth: 1, borderTopColor: 'rgba(60, 63, 67, 0.12)' },
  text: { flex: 1 },
})
