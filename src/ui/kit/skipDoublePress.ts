import type { GestureResponderEvent, ViewProps } from 'react-native'
import { isSecondHalf, notePress } from './doublePress'

export { isMeantFor, isSecondHalf, skipDoublePress } from './doublePress'

function takesPress({ nativeEvent }: GestureResponderEvent): boolean {
  notePress(nativeEvent.pageX, nativeEvent.pageY, nativeEvent.timestamp)
  return isSecondHalf()
}

/** For the view around the app, which hears of each press before whatever is pressed. */
export const pressGuard: ViewProps = { onStartShouldSetResponderCapture: takesPress }
