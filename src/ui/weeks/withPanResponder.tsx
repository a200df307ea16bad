import type { ComponentType } from 'react'
import type { GestureResponderHandlers } from 'react-native'

/** What a touch has done since it began. */
export interface PanGestureState {
  x0: number
  moveX: number
  dx: number
  dy: number
}

export interface PanHandlers {
  onDragStart(gesture: PanGestureState): void
  onDragMove(gesture: PanGestureState): void
  onDragEnd(gesture: PanGestureState): void
}

export interface WithPanResponder {
  /** Puts these in the place of whoever had the touches. Returns an id for `releasePanResponder`. */
  capturePanResponder(handlers: PanHandlers): number
  releasePanResponder(id?: number): void
  panResponderActive: boolean
  /** For the view whose touches they are. */
  panHandlers?: GestureResponderHandlers
}

/** Gives a view the sideways swipes over its content, by which weeks change. */
export function withPanResponder<Props extends WithPanResponder>(
  Wrapped: ComponentType<Props>,
): ComponentType<Omit<Props, keyof WithPanResponder>> {
  return Wrapped as unknown as ComponentType<Omit<Props, keyof WithPanResponder>>
}
