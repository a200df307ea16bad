import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import {
  type ProjectBoardItemModel,
  Shapes,
} from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'

interface BoardCollectionContainerProps {
  item: ProjectBoardItemModel
  /** Something is held over it that it would take in. */
  highlighted?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The frame of everything that holds other items, in its colours. */
export function BoardCollectionContainer({
  item,
  highlighted = false,
  style,
  children,
}: BoardCollectionContainerProps) {
  useForceRender(item, 'change:fill change:stroke change:boxShape')
  const { fill, stroke } = item.getBackgroundStyle()
  const look = {
    backgroundColor: fill === 'transparent' ? '#fff' : fill,
    borderColor: stroke,
    borderRadius: item.getBoxShape() === Shapes.BOX ? 1 : 10,
    opacity: highlighted ? 0.7 : 1,
  }
  return <View style={[styles.frame, look, style]}>{children}</View>
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%', borderWidth: 1 } })
