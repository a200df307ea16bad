import { Platform } from 'react-native'
import { Events } from '../../basics/events'
import { keyboard } from '../../platform/keyboard'

/** iOS tells before the keyboard moves, other systems once it has moved. */
export const KEYBOARD_EVENTS =
  Platform.OS === 'ios'
    ? ({ SHOW: 'keyboardWillShow', HIDE: 'keyboardWillHide' } as const)
    : ({ SHOW: 'keyboardDidShow', HIDE: 'keyboardDidHide' } as const)

/** Raises these events, for views that listen to them. */
export const keyboardEvents = new Events()

let wasOpen = keyboard.getState().isOpen

keyboard.addListener(({ isOpen }) => {
  if (isOpen === wasOpen) return
  wasOpen = isOpen
  keyboardEvents.trigger(isOpen ? KEYBOARD_EVENTS.SHOW : KEYBOARD_EVENTS.HIDE)
})
