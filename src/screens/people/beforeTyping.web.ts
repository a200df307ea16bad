/** A letter goes to whatever has the focus once this is done. Returns what ends the waiting. */
export function beforeTyping(act: () => void): () => void {
  const onKeyDown = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
    if (/^\S$/u.test(key) && !ctrlKey && !metaKey) act()
  }
  window.addEventListener('keydown', onKeyDown, { capture: true })
  return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
}
