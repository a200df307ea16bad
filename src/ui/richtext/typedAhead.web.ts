/** A field that hasn't come by then won't. */
const LONGEST = 3000

let typed = ''
let ending = new AbortController()

const isLetter = ({ key, ctrlKey, altKey, metaKey }: KeyboardEvent): boolean =>
  // Some letters take Ctrl and Alt together.
  key.length === 1 && !metaKey && (!ctrlKey || altKey)

/** Keeps the letters that are typed before the field that they are for has opened. A press ends it. */
export function keepTyped(): void {
  ending.abort()
  ending = new AbortController()
  typed = ''
  const { signal } = ending
  const begun = Date.now()
  const keep = (event: KeyboardEvent) => {
    if (!isLetter(event) || Date.now() - begun > LONGEST) return
    typed += event.key
    event.preventDefault()
    event.stopPropagation()
  }
  document.addEventListener('keydown', keep, { signal, capture: true })
  document.addEventListener('pointerdown', forget, { signal, capture: true })
}

function forget(): void {
  ending.abort()
  typed = ''
}

/** Writes them where the cursor is now, as the browser does with what is typed. */
export function writeTyped(): void {
  const text = typed
  forget()
  if (text) document.execCommand('insertText', false, text)
}
