import { useRef } from 'react'
import { type GestureResponderEvent, Text } from 'react-native'
import type { LinkRunProps } from './linkRunProps'

const LONG_PRESS = 500

/** A mouse that moves further selects some of the link. */
const SLOP = 8

/** It copies a link along with the text around it. A finger that rests on a link copies its address. */
const hasMouse = matchMedia('(pointer: fine)').matches

/** Else the line under a link goes on under the blank at which the text wraps. */
const ENDS_WITH_WORD: object = { whiteSpace: 'pre-line' }

/** Texts of a browser know no long press and no Enter key. */
export function LinkRun({ onPress, onLongPress, style, ...rest }: LinkRunProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const wasLong = useRef(false)
  const pressedAt = useRef<number | null>(null)

  const start = () => {
    wasLong.current = false
    timer.current = setTimeout(() => {
      wasLong.current = true
      onLongPress?.()
    }, LONG_PRESS)
  }
  const end = () => clearTimeout(timer.current)
  const press = ({ nativeEvent }: GestureResponderEvent) => {
    const way = nativeEvent.pageX - (pressedAt.current ?? nativeEvent.pageX)
    // The click that ends a long press is part of it.
    if (!wasLong.current && Math.abs(way) < SLOP) onPress()
    wasLong.current = false
    pressedAt.current = null
  }
  const mouse = {
    onMouseDown: ({ pageX }: MouseEvent) => {
      pressedAt.current = pageX
    },
  }
  const holding = onLongPress && {
    onStartShouldSetResponder: () => true,
    onResponderGrant: start,
    onResponderRelease: end,
    onResponderTerminate: end,
  }
  const keyboard = {
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== 'Enter') return
      // Else it would also press the button that the text stands in.
      event.preventDefault()
      onPress()
    },
  }
  return (
    <Text
      role="link"
      selectable={hasMouse}
      onPress={press}
      style={[ENDS_WITH_WORD, style]}
      {...holding}
      {...mouse}
      {...keyboard}
      {...rest}
    />
  )
}
