/** A letter, or what is pasted, goes to whatever has the focus once this is done. Returns what ends the waiting. */
export function beforeTyping(act: () => void): () => void {
  const onKeyDown = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
    const isCommand = ctrlKey || metaKey
    if (isCommand ? key.toLowerCase() === 'v' : /^\S$/u.test(key)) act()
  }
  window.addEventListener('keydown', onKeyDown, { capture: true })
  return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
}
