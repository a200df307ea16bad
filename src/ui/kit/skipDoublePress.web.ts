import type { ViewProps } from 'react-native'
import { FIELDS } from './focusPlace'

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

// It would take the focus from a field that has just come, and mark the words under the pointer. In a
// text that is being edited it does mark a word.
document.addEventListener(
  'mousedown',
  (event) => {
    const isInField = event.target instanceof Element && event.target.closest(FIELDS) !== null
    if (isSecondHalf(event) && !isInField) event.preventDefault()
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
