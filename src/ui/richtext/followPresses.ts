/**
 * Tells whether the last thing that the user did was a press or a drop in the element. The browser
 * puts the cursor there by itself, right after it moves the focus.
 */
export function followPresses(element: HTMLElement, signal: AbortSignal): () => boolean {
  let isPressed = false
  const follow = ({ type, target }: Event) => {
    isPressed = type !== 'keydown' && element.contains(target as Node)
  }
  for (const type of ['pointerdown', 'drop', 'keydown']) {
    document.addEventListener(type, follow, { signal, capture: true })
  }
  const forget = () => {
    isPressed = false
  }
  element.addEventListener('blur', forget, { signal })
  return () => isPressed
}
