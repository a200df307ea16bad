import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { space } from '../../../ui/kit/tokens'
import { RteText } from '../../../ui/richtext/RteText'

/** What something that holds other items is called. */
export const ItemTitle = ({ item }: { item: ProjectBoardItemModel }) => (
  <View style={styles.title}>
    <RteText item={item} numberOfLines={2} style={styles.text} />
  </View>
)

const styles = StyleSheet.create({
  title: { paddingHorizontal: space.part, paddingTop: space.part, paddingBottom: space.line },
  text: { fontWeight: '600' },
})
