import { isBlank } from './isBlank'
import { findReplaced, type WritingPlace } from './selection'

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

/**
 * Where whole items are selected, Firefox writes above the list too, or takes the next block along. So what is
 * selected behind the first item goes beforehand, and only that one's own words are left to the browser.
 */
export function keepFirstItem(notes: HTMLElement, place: WritingPlace): void {
  notes.addEventListener('beforeinput', (event) => {
    const selection = getSelection()
    const isReplacing = findReplaced(event) && !/ByDrag|FromDrop/.test(event.inputType)
    if (!isReplacing || !event.cancelable || event.defaultPrevented || !selection) return
    const { startContainer, startOffset } = selection.getRangeAt(0)
    const behind = findBehindItem(place.find('li'), selection.getRangeAt(0))
    if (!behind) return
    place.moveTo(behind)
    document.execCommand('delete')
    const words = selection.getRangeAt(0).cloneRange()
    words.setStart(startContainer, startOffset)
    place.moveTo(words)
    // Else the letter before it would go, too.
    if (words.collapsed && event.inputType.startsWith('delete')) event.preventDefault()
  })
}

/** What is selected behind the item in whose own words the selection begins. */
function findBehindItem(item: HTMLElement | null, selected: Range): Range | null {
  if (!item || isBlank(item)) return null
  const words = document.createRange()
  words.selectNodeContents(item)
  const inner = [...item.children].find((child) => child.matches('ul, ol, p'))
  if (inner) words.setEndBefore(inner)
  const isWithin = words.compareBoundaryPoints(Range.END_TO_END, selected) >= 0
  if (isWithin || !words.toString() || !words.intersectsNode(selected.startContainer)) return null
  const behind = selected.cloneRange()
  behind.setStart(words.endContainer, words.endOffset)
  return behind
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
