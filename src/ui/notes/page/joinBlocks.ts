import { isBlank } from './isBlank'
import { create } from './parts'
import { findReplaced, type WritingPlace } from './selection'

const BLOCKS =
  'address, blockquote, dd, div, dl, dt, h1, h2, h3, h4, h5, h6, li, ol, p, pre, table, td, th, ul'

/**
 * Where two kinds of blocks are joined, as a list item and a paragraph, Firefox takes over only the first
 * words, up to a link or a bold one, and drops the rest.
 */
export function joinBlocks(notes: HTMLElement, place: WritingPlace): void {
  notes.addEventListener('beforeinput', (event) => {
    const range = event.cancelable ? findReplaced(event) : undefined
    const joined = range && findJoined(range)
    if (!joined) return
    const { first, last } = joined
    const before = document.createRange()
    before.selectNodeContents(first)
    before.setEnd(range.startContainer, range.startOffset)
    const isWhole = isBlank(create('div', '', before.cloneContents()))
    // Words that stand in no block of their own.
    if (isWhole && first.contains(last)) return
    if (!isWhole || !getSelection()?.isCollapsed) {
      before.collapse(false)
      bringRest(event, findRest(last, range), before, place)
    } else if (isBlank(first) && /backward$/i.test(event.inputType)) {
      event.preventDefault()
      deleteEmptyLine(before, range, place)
    }
  })
}

/** It leaves the next block as it is, but only when it is deleted from its own side. */
function deleteEmptyLine(
  line: Range,
  { endContainer, endOffset }: AbstractRange,
  place: WritingPlace,
) {
  const behind = document.createRange()
  behind.setStart(endContainer, endOffset)
  place.moveTo(line)
  document.execCommand('forwardDelete')
  place.moveTo(behind)
}

/** The blocks at both ends, if they are of two kinds. Cells of a table are never joined with what is around it. */
function findJoined({ startContainer, endContainer }: AbstractRange) {
  // The first one goes as a whole, and the last one stays.
  if (startContainer.contains(endContainer)) return null
  const first = findAround(startContainer, BLOCKS)
  const last = findAround(endContainer, BLOCKS)
  if (!first || !last || first.tagName === last.tagName || last.contains(first)) return null
  const [cell, lastCell] = [startContainer, endContainer].map((node) => findAround(node, 'td, th'))
  return cell === lastCell ? { first, last } : null
}

/** What stands behind a range in its last block. */
export function findRest(last: HTMLElement, { endContainer, endOffset }: AbstractRange): Range {
  const rest = document.createRange()
  rest.selectNodeContents(last)
  const inner = [...last.children].find((child) => child.matches(BLOCKS))
  if (inner) rest.setEndBefore(inner)
  rest.setStart(endContainer, endOffset)
  return rest
}

/** Puts it behind the caret, in place of all between them. */
function bringRest(event: InputEvent, rest: Range, caret: Range, place: WritingPlace): void {
  const content = create('div', '', rest.cloneContents())
  const item = place.find('li')
  // Behind an empty item it drops a single word, too.
  if (isBlank(content) || (content.childNodes.length < 2 && !(item && isBlank(item)))) return
  // A picture on its way is known by its element, which would be another one.
  const mustWait = content.querySelector('img[data-sending]') !== null
  if (mustWait || event.inputType.startsWith('delete')) event.preventDefault()
  if (mustWait) return
  const link = getSelection()?.isCollapsed && findAround(caret.startContainer, 'a')
  // Else it would become a part of the link.
  if (link) rest.setStartAfter(link)
  else rest.setStart(caret.startContainer, caret.startOffset)
  place.moveTo(rest)
  document.execCommand('insertHTML', false, content.innerHTML)
  place.moveTo(caret)
  // Nothing is selected any more.
  event.stopImmediatePropagation()
}

export const findAround = (node: Node, selector: string): HTMLElement | null =>
  (node instanceof Element ? node : node.parentElement)?.closest<HTMLElement>(selector) ?? null
