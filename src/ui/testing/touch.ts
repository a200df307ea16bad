import { fireEvent } from '@testing-library/react-native'
import type { GestureResponderEvent } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { pressGuard } from '../kit/press/skipDoublePress'

/** Presses a control as a finger does, always at the same place. */
export function touch(control: ReactTestInstance): void {
  const nativeEvent = { pageX: 100, pageY: 300, timestamp: performance.now(), touches: [] }
  const event = { nativeEvent, currentTarget: control } as unknown as GestureResponderEvent
  pressGuard.onStartShouldSetResponderCapture?.(event)
  fireEvent.press(control, event)
}
