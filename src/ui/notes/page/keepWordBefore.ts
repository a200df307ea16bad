/** Where a look waits for the next letter. */
let chosen: [Node | null, number] | null = null

/** For what is selected, or for the next letter. */
export function chooseLook(name: string): void {
  document.execCommand(name)
  const selection = getSelection()
  chosen = selection?.isCollapsed ? [selection.anchorNode, selection.anchorOffset] : null
}

/**
 * Between a link, or a word in a look of its own, and the space behind it, Firefox deletes that word with the first
 * letter for which another look was chosen. It doesn't where spaces stay as they are written.
 */
export function keepWordBefore(notes: HTMLElement): void {
  notes.addEventListener('beforeinput', (event) => {
    const selection = getSelection()
    const isThere = selection?.anchorNode === chosen?.[0] && selection?.anchorOffset === chosen?.[1]
    chosen = null
    if (!isThere || !/^insert(Composition)?Text$/.test(event.inputType)) return
    notes.classList.add('spaced')
    notes.addEventListener('input', () => notes.classList.remove('spaced'), { once: true })
    if (event.data !== ' ' || !event.cancelable) return
    // Beside the other space, only one that can't break is seen.
    event.preventDefault()
    document.execCommand('insertText', false, '\u00a0')
  })
}
