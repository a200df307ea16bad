import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { Actions } from './Actions'
import { ImagePreview } from './ImagePreview'

/** What somebody has drawn by hand. */
export const BoardItemAnnotation = memo(({ item }: { item: ProjectBoardItemModel }) => (
  <View style={styles.area}>
    <ImagePreview item={item} />
    <Actions item={item} />
  </View>
))

const styles = StyleSheet.create({ area: { width: '100%', height: '100%' } })
