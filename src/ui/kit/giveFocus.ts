import { SHORTLY } from './doublePress'

/** So long people may type on before they see that their field has gone. */
const TYPING = 1000

/** What has the focus without its user's doing. */
let given: EventTarget | null = null

/** Until when a press may have been meant for what had the focus before. */
let busyUntil = 0

/**
 * Gives the focus back to where it was, or to what is next to it. Neither the second half of a double
 * press on Enter nor what is typed on press anything there.
 */
export function giveFocus(element: HTMLElement | undefined, options?: FocusOptions): void {
  element?.focus(options)
  given = element ?? null
}

const findDialog = (place: EventTarget | null) =>
  place instanceof Element ? place.closest('dialog') : null

document.addEventListener('focusin', ({ target, relatedTarget }) => {
  // Into and out of its own dialogs a browser moves it by itself.
  given = findDialog(target) === findDialog(relatedTarget) ? null : target
})

const isField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement

document.addEventListener(
  'keydown',
  (event) => {
    const { key, target, timeStamp, repeat } = event
    const isPress = key === 'Enter' || key === ' '
    // A field may have just come, or given its text away.
    const isMeant = isField(target) ? target.value !== '' : target !== given
    if (isPress && !isMeant && (repeat || timeStamp < busyUntil)) {
      event.preventDefault()
      event.stopPropagation()
      return
    }
    const isTyped = key.length === 1 && (key !== ' ' || isField(target))
    if (!isTyped) given = null
    busyUntil = timeStamp + (isTyped ? TYPING : isPress ? SHORTLY : 0)
  },
  { capture: true },
)
