import type { ReactNode } from 'react'
import { InputAccessoryView, Platform, StyleSheet, View } from 'react-native'
import { DialogOverlay } from '../kit/DialogOverlay'
import { useSharedState } from '../kit/sharedState'
import { useKeyboard } from '../kit/useKeyboard'
import { accessoryFocus } from './accessoryFocus'

export interface InputAccessoryBarProps {
  children: ReactNode
  hidden?: boolean
  /** The `inputAccessoryViewID` of the fields that it belongs to. */
  nativeID: string
  /** On iOS too, draw the bar ourselves instead of handing it to the system's keyboard. */
  useAndroidImplementation?: boolean
}

/** A browser moves the focus to whatever is pressed, and the bar would go before it is. */
const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() }

/** A bar of controls just above the keyboard, while a field that belongs to it has the focus. */
export function InputAccessory({
  children,
  hidden = false,
  nativeID,
  useAndroidImplementation = false,
}: InputAccessoryBarProps) {
  const keyboard = useKeyboard()
  const focusedId = useSharedState(accessoryFocus)
  const bar = <View style={styles.bar}>{children}</View>

  if (Platform.OS === 'ios' && !useAndroidImplementation) {
    return <InputAccessoryView nativeID={nativeID}>{bar}</InputAccessoryView>
  }
  if (hidden || !keyboard.isOpen || focusedId !== nativeID) return null
  return (
    <DialogOverlay>
      <View {...keepFocus} style={[styles.place, { bottom: keyboard.height }]}>
        {bar}
      </View>
    </DialogOverlay>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    backgroundColor: '#ffffff',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e7e7e7',
  },
})
