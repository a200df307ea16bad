import { theme } from '../../theme'

export const fieldRules = `
:root { --placeholderTextColor: ${theme.colors.quiet} }
:placeholder-shown { text-overflow: ellipsis }
/* A field of one line would be higher until something is typed. */
textarea[rows="1"]::placeholder { overflow: hidden; white-space: nowrap; text-overflow: ellipsis }
/* Browsers that don't know this get a height as the field appears, which only an animation tells, and at each
   letter, but not when the app has taken the text away. */
@supports not (field-sizing: content) {
  textarea { animation: field 1ms }
  textarea:placeholder-shown { height: auto !important }
}
@keyframes field { from { opacity: 0 } }
`

// Safari before 26.2, and older versions of Firefox, give a field the height of its text only if told so.
function growField({ target }: Event): void {
  if (!(target instanceof HTMLTextAreaElement)) return
  const { style, offsetHeight } = target
  // Keeps its room meanwhile: what scrolls around it would jump.
  style.marginBottom = `${offsetHeight}px`
  style.height = '0'
  style.height = `${target.scrollHeight + target.offsetHeight - target.clientHeight}px`
  style.marginBottom = ''
}
if (!window.CSS.supports('field-sizing', 'content')) {
  for (const type of ['animationstart', 'focusin', 'input'])
    document.addEventListener(type, growField)
}

// The toolkit writes each typed letter here, too, which ends the browser's undo step. Only a field that isn't on the
// page yet gets its text by it.
const area = HTMLTextAreaElement.prototype
const defaultValue = Object.getOwnPropertyDescriptor(area, 'defaultValue')
Object.defineProperty(area, 'defaultValue', {
  ...defaultValue,
  set(this: HTMLTextAreaElement, text: string) {
    if (!this.isConnected) defaultValue?.set?.call(this, text)
  },
})
