/** What the keyboard and the menus of a browser ask for, and the app does. */
export type EditCommand = 'undo' | 'redo' | 'bold' | 'italic' | 'underline'

type Commands = Partial<Record<string, EditCommand>>

/** By the names that browsers have for edits. */
export const COMMANDS: Commands = {
  historyUndo: 'undo',
  historyRedo: 'redo',
  formatBold: 'bold',
  formatItalic: 'italic',
  formatUnderline: 'underline',
}

const LETTERS: Commands = { z: 'undo', y: 'redo', b: 'bold', i: 'italic', u: 'underline' }

const isApple = () => /^(Mac|iP)/.test(navigator.platform)

/** Apple's keyboards have a key of their own for it, and move the cursor with Ctrl. */
export function readShortcut(event: KeyboardEvent): EditCommand | undefined {
  const { altKey, ctrlKey, metaKey, shiftKey, isComposing } = event
  const isCommand = isApple() ? metaKey && !ctrlKey : ctrlKey && !metaKey
  if (!isCommand || altKey || isComposing) return undefined
  // Where the keys write another script, their place tells the letter.
  const isLatin = /^[a-z]$/i.test(event.key)
  const letter = (isLatin ? event.key : event.code.replace(/^Key/, '')).toLowerCase()
  if (shiftKey) return letter === 'z' ? 'redo' : undefined
  return LETTERS[letter]
}
