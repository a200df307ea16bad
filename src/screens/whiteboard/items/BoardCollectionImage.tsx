import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useDrop } from '../canvas/WhiteboardContext'
import { BoardCollectionContainer } from './BoardCollectionContainer'
import { BoardItemImage } from './BoardItemImage'
import { ItemMeta } from './ItemMeta'
import { ItemRows } from './ItemRows'
import { ItemTitle } from './ItemTitle'
import { useChildItems } from './useChildItems'

export function BoardCollectionImage({ item }: { item: ProjectBoardItemModel }) {
  const pictures = useChildItems(item)
  const { isOver } = useDrop(item.id)
  return (
    <BoardCollectionContainer item={item} highlighted={isOver}>
      <ItemTitle item={item} />
      <ItemRows
        owner={item}
        items={pictures}
        renderRow={renderPicture}
        columns={COLUMNS}
        style={styles.grid}
      />
      <ItemMeta item={item} />
    </BoardCollectionContainer>
  )
}

const COLUMNS = 4

const renderPicture = (item: ProjectBoardItemModel) => (
  <View style={styles.picture}>
    <BoardItemImage item={item} isInCollection showMeta={false} />
  </View>
)

const styles = StyleSheet.create({
  grid: { flex: 1, marginStart: 8, marginBottom: 8 },
  picture: { width: 40, height: 40, marginTop: 10, marginEnd: 10 },
})
