const TYPING = ['insertText', 'insertCompositionText', 'insertParagraph', 'insertLineBreak']

const isDeletion = (edit: string) => edit.startsWith('delete')

/**
 * Whether an edit is taken back apart from the one before it, both by the browser's names. So that
 * nobody loses a sentence with the word that they didn't want.
 */
export function beginsStep(last: string, next: string, isReplacing: boolean): boolean {
  // What is dragged goes and comes in one step.
  if (next === 'insertFromDrop') return last !== 'deleteByDrag'
  if (isReplacing) return true
  if (isDeletion(next)) return !isDeletion(last)
  const isGoingOn = next === 'insertText' || next === 'insertCompositionText'
  return !(isGoingOn && TYPING.includes(last))
}
