/** Browsers other than Firefox tell by what is drawn where a line ends. So the notes are drawn otherwise for a moment. */
export function runDrawnAs(look: 'indenting' | 'formatting', command: string, value?: string) {
  const notes = document.querySelector('body > .notes')
  const { scrollTop = 0 } = notes ?? {}
  notes?.classList.add(look)
  document.execCommand(command, false, value)
  notes?.classList.remove(look)
  // It may have been lower meanwhile.
  if (notes) notes.scrollTop = scrollTop
}
