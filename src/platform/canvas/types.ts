import type { ComponentType, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** "updateWithProject" brings the whole board, "modelDidChange" one entity. */
export type CanvasCommand = 'updateWithProject' | 'modelDidChange'

export interface CanvasHandle {
  run(command: CanvasCommand, record: object): void
}

export interface CanvasProps {
  projectId: string
  filterState: object
  /** The user has changed something, or wants to. */
  onNativeEvent: (event: { nativeEvent: unknown }) => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<CanvasHandle>
}

/** The system's own view that draws a task board; null where there is none. */
export type Canvas = ComponentType<CanvasProps> | null
