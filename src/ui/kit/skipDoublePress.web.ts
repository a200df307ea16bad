import type { ViewProps } from 'react-native'
import { isUncovered, notePress } from './doublePress'
import { FIELDS } from './focusPlace'

export { isSecondHalf, skipDoublePress } from './doublePress'

/** Needed on phones. */
export const pressGuard: ViewProps = {}

document.addEventListener(
  'pointerdown',
  ({ pageX, pageY, timeStamp }) => notePress(pageX, pageY, timeStamp),
  { capture: true },
)

/** A browser counts the presses that follow each other in one place. */
const isSkipped = ({ detail }: MouseEvent): boolean => detail > 1 && isUncovered()

// It would take the focus from a field that has just come, and mark the words under the pointer. In a
// text that is being edited it does mark a word.
document.addEventListener(
  'mousedown',
  (event) => {
    const isInField = event.target instanceof Element && event.target.closest(FIELDS) !== null
    if (isSkipped(event) && !isInField) event.preventDefault()
  },
  { capture: true },
)

document.addEventListener(
  'click',
  (event) => {
    if (!isSkipped(event)) return
    event.preventDefault()
    event.stopPropagation()
  },
  { capture: true },
)
