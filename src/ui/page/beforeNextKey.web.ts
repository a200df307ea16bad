/** What it draws is there when the key does its work. Returns what ends the waiting. */
export function beforeNextKey(act: () => void): () => void {
  const onKeyDown = ({ repeat }: KeyboardEvent) => {
    if (!repeat) act()
  }
  window.addEventListener('keydown', onKeyDown, { capture: true })
  return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
}
