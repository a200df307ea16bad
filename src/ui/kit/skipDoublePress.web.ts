import type { ViewProps } from 'react-native'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

let uncoveredAt = Number.NEGATIVE_INFINITY

/** For what comes or goes: whatever is then under the finger misses the second half of a double press. */
export function skipDoublePress(): void {
  uncoveredAt = performance.now()
}

/** For the gestures of a canvas, which hear of each press: whether this may be such a second half. */
export const mayBeSecondHalf = (): boolean => performance.now() - uncoveredAt < SETTLED

/** Needed on phones. */
export const pressGuard: ViewProps = {}

/** A browser counts the presses that follow each other in one place. */
function isSecondHalf({ detail }: MouseEvent): boolean {
  return detail > 1 && performance.now() - uncoveredAt < SETTLED
}

// Nor does a button take the focus from a field that has just opened. Texts still select a word.
document.addEventListener(
  'mousedown',
  (event) => {
    const isOnButton = event.target instanceof Element && event.target.closest('button') !== null
    if (isOnButton && isSecondHalf(event)) event.preventDefault()
  },
  { capture: true },
)

document.addEventListener(
  'click',
  (event) => {
    if (!isSecondHalf(event)) return
    event.preventDefault()
    event.stopPropagation()
  },
  { capture: true },
)
