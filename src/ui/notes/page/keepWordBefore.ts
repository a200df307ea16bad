import type { WritingPlace } from './selection'
import { LOOKS } from './toolbar'

/**
 * Between a link, or a word in a look of its own, and the space behind it, Firefox deletes that word with the first
 * letter for which another look was chosen. It doesn't where the space is one that can't break.
 */
export function keepWordBefore(notes: HTMLElement, place: WritingPlace): void {
  notes.addEventListener('beforeinput', ({ inputType }) => {
    const selection = getSelection()
    const text = inputType === 'insertText' && selection?.isCollapsed && findBehind(selection)
    if (!text || !/^[ \t\n]/.test(text.data)) return
    const { previousSibling: word } = text
    if (!(word instanceof HTMLElement) || word instanceof HTMLBRElement) return
    const looks = LOOKS.filter((name) => document.queryCommandState(name))
    // Whoever moves forgets what they have chosen.
    place.moveTo(selection.getRangeAt(0).cloneRange())
    const chosen = LOOKS.filter((name) => document.queryCommandState(name) !== looks.includes(name))
    if (chosen.length === 0) return
    for (const name of chosen) document.execCommand(name)
    text.replaceData(0, 1, '\u00a0')
    const giveBack = () => {
      // Without a look of its own, the letter comes into the same text.
      const at = selection.anchorNode === text ? selection.anchorOffset : 0
      if (text.data[at] === '\u00a0') text.replaceData(at, 1, ' ')
    }
    notes.addEventListener('input', giveBack, { once: true })
  })
}

/** The text that begins at the caret. */
function findBehind({ anchorNode, anchorOffset }: Selection): Text | null {
  const node = anchorNode instanceof Text ? anchorNode : anchorNode?.childNodes[anchorOffset]
  const isAtStart = node !== anchorNode || anchorOffset === 0
  return node instanceof Text && isAtStart ? node : null
}
