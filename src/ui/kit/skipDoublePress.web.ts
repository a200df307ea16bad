import type { ViewProps } from 'react-native'
import { isUncovered, notePress } from './doublePress'
import { FIELDS } from './focusPlace'

export { isSecondHalf, skipDoublePress } from './doublePress'

// Needed on phones. Here the listeners below see to all that can be pressed.
export const pressGuard: ViewProps = {}
export const isMeant = (_event: unknown): boolean => true

document.addEventListener(
  'pointerdown',
  ({ pageX, pageY, timeStamp }) => notePress(pageX, pageY, timeStamp),
  { capture: true },
)

const find = ({ target }: MouseEvent, selector: string): Element | null =>
  target instanceof Element ? target.closest(selector) : null

/** What the first press of those that follow each other in one place was for. */
let control: Element | null = null

/** A browser counts such presses. */
const isSkipped = (event: MouseEvent): boolean =>
  event.detail > 1 && (isUncovered() || find(event, '[tabindex]') !== control)

// It would take the focus from a field that has just come, and mark the words under the pointer. In a
// text that is being edited it does mark a word.
document.addEventListener(
  'mousedown',
  (event) => {
    if (event.detail < 2) control = find(event, '[tabindex]')
    else if (isSkipped(event) && !find(event, FIELDS)) event.preventDefault()
  },
  { capture: true },
)

document.addEventListener(
  'click',
  (event) => {
    if (!isSkipped(event)) return
    // Whoever presses on means what is there now.
    if (!isUncovered()) control = find(event, '[tabindex]')
    event.preventDefault()
    event.stopPropagation()
  },
  { capture: true },
)
