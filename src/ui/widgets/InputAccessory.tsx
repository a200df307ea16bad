import type { ReactNode } from 'react'
import { InputAccessoryView, Platform } from 'react-native'
import { useSharedState } from '../kit/sharedState'
import { useKeyboard } from '../kit/window/useKeyboard'
import { accessoryFocus } from './accessoryFocus'
import { BarGround, KeyboardBar } from './KeyboardBar'

interface InputAccessoryBarProps {
  children: ReactNode
  hidden?: boolean
  /** The `inputAccessoryViewID` of the fields that it belongs to. */
  nativeID: string
  /** On iOS too, draw the bar ourselves instead of handing it to the system's keyboard. */
  useAndroidImplementation?: boolean
}

/** A bar of controls just above the keyboard, while a field that belongs to it has the focus. */
export function InputAccessory({
  children,
  hidden = false,
  nativeID,
  useAndroidImplementation = false,
}: InputAccessoryBarProps) {
  const keyboard = useKeyboard()
  const focusedId = useSharedState(accessoryFocus)
  if (Platform.OS === 'ios' && !useAndroidImplementation) {
    return (
      <InputAccessoryView nativeID={nativeID}>
        <BarGround>{children}</BarGround>
      </InputAccessoryView>
    )
  }
  if (hidden || !keyboard.isOpen || focusedId !== nativeID) return null
  return <KeyboardBar>{children}</KeyboardBar>
}
