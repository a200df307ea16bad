import { BLOCKS, findAround, findRest } from './joinBlocks'

/**
 * Between a link, or a word in a look of its own, and the space behind it, Firefox deletes that word with the first
 * letter for which another look was chosen. It doesn't where spaces stay as they are written.
 */
export function keepWordBefore(notes: HTMLElement): void {
  notes.addEventListener('beforeinput', (event) => {
    const selection = getSelection()
    const isWriting = /^insert(Composition)?Text$/.test(event.inputType)
    if (!isWriting || !selection || !isBeforeSpace(selection)) return
    notes.classList.add('spaced')
    notes.addEventListener('input', () => notes.classList.remove('spaced'), { once: true })
    if (event.data !== ' ' || !event.cancelable) return
    // Beside the other space, only one that can't break is seen.
    event.preventDefault()
    document.execCommand('insertText', false, '\u00a0')
  })
}

/** Whether a text that begins at the caret does so with a space. */
function isBeforeSpace({ anchorNode: node, anchorOffset: at }: Selection): boolean {
  const block = node && findAround(node, BLOCKS)
  // Amid a text no word goes.
  if (!block || block.matches('pre') || (at > 0 && node.nodeValue?.[at])) return false
  return /^[ \t\n]/.test(String(findRest(block, { endContainer: node, endOffset: at })))
}
