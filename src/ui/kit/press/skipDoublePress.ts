import type { GestureResponderEvent, ViewProps } from 'react-native'
import { isMeantFor, isSecondHalf, notePress } from './doublePress'

export { isSecondHalf, skipDoublePress } from './doublePress'

export const getPressTime = (): number => performance.now()

function takesPress({ nativeEvent }: GestureResponderEvent): boolean {
  notePress(nativeEvent.pageX, nativeEvent.pageY, nativeEvent.timestamp)
  return isSecondHalf()
}

/** For the view around the app, which hears of each press before whatever is pressed. */
export const pressGuard: ViewProps = { onStartShouldSetResponderCapture: takesPress }

/** Whether a press is for the control that it has reached. The keyboard presses without a touch. */
export const isMeant = (event?: GestureResponderEvent): boolean =>
  !event?.nativeEvent?.touches || isMeantFor(event.currentTarget)
