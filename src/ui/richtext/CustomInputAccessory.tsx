import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DialogOverlay } from '../kit/DialogOverlay'
import { useKeyboard } from '../kit/useKeyboard'

/** In a browser a press would take the focus from the field, whose end may close the bar. */
const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() }

/** A bar at the bottom edge for the buttons of an input, above the keyboard while that is open. */
export function CustomInputAccessory({ children }: { children: ReactNode }) {
  const { height } = useKeyboard()
  return (
    <DialogOverlay>
      <View {...keepFocus} style={[styles.bar, { bottom: height }]}>
        {children}
      </View>
    </DialogOverlay>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    backgroundColor: '#ffffff',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e7e7e7',
  },
})
