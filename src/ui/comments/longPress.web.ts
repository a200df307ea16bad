import type { GestureResponderEvent, PressableProps } from 'react-native'

let isHeld = false

/** Opens something by a long press, or by the other button of a mouse. */
export const longPress = (open: (() => void) | undefined): PressableProps =>
  open
    ? ({
        onLongPress: () => {
          isHeld = true
          open()
        },
        onTouchStart: () => {
          isHeld = false
        },
        // Else the finger, as it lifts, presses what has risen below it.
        onTouchEnd: (event: GestureResponderEvent) => {
          if (isHeld) event.preventDefault()
        },
        onContextMenu: (event: MouseEvent) => {
          const isLink = event.target instanceof Element && event.target.closest('[role="link"]')
          // The browser's own menu copies what is selected.
          if (event.defaultPrevented || isLink || getSelection()?.toString()) return
          event.preventDefault()
          open()
        },
      } as PressableProps)
    : {}
