import { isBlank } from '../isBlank'
import type { WritingPlace } from '../selection'

/** Firefox takes an empty item out of its list, but then writes above the whole list. */
export function keepPlaceInList(notes: HTMLElement, place: WritingPlace): void {
  let next: Range | null = null
  notes.addEventListener('beforeinput', ({ inputType }) => {
    const [direction] = /(backward|forward)$/i.exec(inputType) ?? []
    next = direction ? findNext(place, direction) : null
  })
  notes.addEventListener('input', () => {
    const node = getSelection()?.anchorNode
    if (next && node instanceof Element && node.matches('ul, ol')) place.moveTo(next)
    next = null
  })
}

/** Where one goes on writing once the empty item at the caret has gone. */
function findNext(place: WritingPlace, direction: string): Range | null {
  const selection = getSelection()
  const item = place.find('li')
  if (!selection?.isCollapsed || !item || !isBlank(item)) return null
  let next: Range | null = null
  place.visit(selection.getRangeAt(0).cloneRange(), () => {
    selection.modify('move', direction, 'character')
    next = selection.getRangeAt(0).cloneRange()
  })
  return next
}
