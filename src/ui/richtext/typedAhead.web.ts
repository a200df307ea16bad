/** A field that hasn't come by then won't. */
const LONGEST = 5000

let typed = ''
let ending: AbortController | undefined
let timer: ReturnType<typeof setTimeout> | undefined

/** The text after a key; null when the key is for something else. */
function addKey(text: string, { key, ctrlKey, altKey, metaKey }: KeyboardEvent): string | null {
  // Some letters take Ctrl and Alt together.
  if (metaKey || (ctrlKey && !altKey)) return null
  if (key.length === 1) return text + key
  if (text && key === 'Backspace') return text.slice(0, -1)
  return text && key === 'Enter' ? `${text}\n` : null
}

const isField = (target: EventTarget | null): boolean =>
  target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea'))

function keep(event: KeyboardEvent): void {
  if (isField(event.target)) {
    forgetTyped()
    return
  }
  const text = addKey(typed, event)
  if (text === null) return
  typed = text
  event.preventDefault()
  event.stopPropagation()
}

/** Keeps what is typed before the field that it is for has opened. A press ends it, or typing elsewhere. */
export function keepTyped(): void {
  if (ending) return
  ending = new AbortController()
  timer = setTimeout(forgetTyped, LONGEST)
  const { signal } = ending
  document.addEventListener('keydown', keep, { signal, capture: true })
  document.addEventListener('pointerdown', forgetTyped, { signal, capture: true })
}

/** For when the field doesn't open after all, or closes before it has the focus. */
export function forgetTyped(): void {
  clearTimeout(timer)
  ending?.abort()
  ending = undefined
  typed = ''
}

/** Writes it where the cursor is now, as the browser does with what is typed. */
export function writeTyped(): void {
  const text = typed
  forgetTyped()
  if (text) document.execCommand('insertText', false, text)
}
