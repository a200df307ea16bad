import type { GestureResponderEvent } from 'react-native'

export type OnLift = (event: GestureResponderEvent) => void

/** A finger or the mouse that is down: the same record until it leaves. */
export interface Touch {
  pointerId: number
}
