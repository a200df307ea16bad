import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'

/** How high an item is drawn, also while it is being stretched. */
export function useItemHeight(item: ProjectBoardItemModel) {
  // As it is kept, so that measuring it draws nothing again.
  const [height, setHeight] = useState(item.get('height') ?? 0)
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
  return { height, onLayout }
}
