import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { keyboard } from '../../platform/keyboard'
import { KEEPS_FOCUS } from '../kit/focus/typingFocus'
import { DialogOverlay } from '../kit/layers/DialogOverlay'
import { useKeyboard } from '../kit/window/useKeyboard'
import { useBarKeys } from './useBarKeys'

const mark = { dataSet: { keyboardBar: '' } }

/** A bar at the lower edge, above the keyboard. Pages that keep clear of the keyboard keep its room too. */
export function KeyboardBar({ children }: { children: ReactNode }) {
  const { height, barHeight } = useKeyboard()
  const place = useRef<View>(null)
  useEffect(() => () => keyboard.setBarHeight(0), [])
  useBarKeys(place)
  return (
    <DialogOverlay>
      <View
        ref={place}
        {...KEEPS_FOCUS}
        {...mark}
        onLayout={({ nativeEvent }) => keyboard.setBarHeight(nativeEvent.layout.height)}
        style={[styles.place, { bottom: height - barHeight }]}
      >
        <BarGround>{children}</BarGround>
      </View>
    </DialogOverlay>
  )
}

export const BarGround = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
)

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
