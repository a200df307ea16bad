import type { ViewProps } from 'react-native'

type Press = { key: string; target: unknown; currentTarget: unknown; preventDefault: () => void }

/**
 * Lets the keyboard press what only the gestures of a canvas reach otherwise, and tells when it gets
 * there.
 */
export const pressByKeys = (onPress: () => void, onReach?: () => void): ViewProps =>
  ({
    tabIndex: 0,
    onFocus: onReach,
    // Screen readers click without a pointer. What a pointer does is for the gestures.
    onClick: ({ detail }: { detail: number }) => {
      if (detail === 0) onPress()
    },
    onKeyDown: (event: Press) => {
      const isOwn = event.target === event.currentTarget
      if (!isOwn || (event.key !== 'Enter' && event.key !== ' ')) return
      event.preventDefault()
      onPress()
    },
  }) as ViewProps

/** Whether the keyboard goes from one thing to the next. */
let isGoing = false
document.addEventListener('keydown', ({ key }) => (isGoing = key === 'Tab'), true)
document.addEventListener('pointerdown', () => (isGoing = false), true)

/** Tells what has the focus, and whether the keyboard has gone there: presses and dialogs give it, too. */
export const followFocus = (onFocus: (isReached: boolean) => void): ViewProps => ({
  onFocus: () => onFocus(isGoing),
})
