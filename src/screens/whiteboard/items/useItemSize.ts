import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'

/** How large an item is drawn, also while it is being stretched. */
export function useItemSize(item: ProjectBoardItemModel) {
  // As it is kept, so that measuring it draws nothing again.
  const [width, setWidth] = useState(item.get('width') ?? 0)
  const [height, setHeight] = useState(item.get('height') ?? 0)
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Under another screen it has none.
    if (layout.width === 0) return
    setWidth(layout.width)
    setHeight(layout.height)
  }
  return { width, height, onLayout }
}
