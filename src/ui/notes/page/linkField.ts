import type { EditorTexts } from './editorData'
import { create, createButton } from './parts'
import type { WritingPlace } from './selection'

interface LinkField {
  element: HTMLElement
  open(): void
  /** False when it wasn't open. */
  close(): boolean
}

/** Asks for the address of a link: a page in a closed frame has no dialogs of its own. */
export function createLinkField(
  texts: EditorTexts,
  place: WritingPlace,
  complain: (text: string) => void,
): LinkField {
  const input = create('input', '')
  input.type = 'text'
  input.inputMode = 'url'
  input.autocapitalize = 'off'
  input.spellcheck = false
  input.placeholder = texts.address
  input.setAttribute('aria-label', texts.address)
  const ok = createButton(texts.ok, submit)
  const unlink = createButton(texts.unlink, () => apply(''), 'unlink')
  const form = create('div', 'link', input, ok, unlink)
  form.hidden = true

  const close = () => {
    if (form.hidden) return false
    form.hidden = true
    place.restore()
    return true
  }
  function apply(address: string): void {
    close()
    const link = place.find('a')
    if (link) selectAll(link, place)
    if (!address) document.execCommand('unlink')
    else if (link || !getSelection()?.isCollapsed) {
      document.execCommand('createLink', false, address)
    } else {
      const added = create('a', '', input.value.trim())
      added.removeAttribute('class')
      added.href = address
      place.insert(added.outerHTML)
    }
  }
  // A closed frame sends no forms, and doesn't even tell of it.
  input.addEventListener('keydown', (event) => {
    if (event.key !== 'Enter' || event.isComposing) return
    // By then the notes have the focus, and would get a new line.
    event.preventDefault()
    submit()
  })
  function submit(): void {
    const address = completeAddress(input.value)
    input.setAttribute('aria-invalid', String(address === null))
    complain(address === null ? texts.noAddress : '')
    if (address !== null) apply(address)
    else input.focus()
  }
  return {
    element: form,
    close,
    open() {
      const link = place.find('a')
      input.value = link?.getAttribute('href') ?? ''
      input.removeAttribute('aria-invalid')
      unlink.hidden = !link
      form.hidden = false
      input.focus()
      input.select()
    },
  }
}

function selectAll(element: Element, place: WritingPlace): void {
  const range = document.createRange()
  range.selectNodeContents(element)
  place.moveTo(range)
}

/** People write addresses without their beginning. Null for what no link leads to. */
function completeAddress(written: string): string | null {
  const address = written.trim()
  if (address === '' || /^(https?:\/\/|mailto:|tel:|#)\S/i.test(address)) return address
  if (/^[^\s@/:]+@[^\s@/]+\.[^\s@/]+$/.test(address)) return `mailto:${address}`
  return /^[^\s:/]+\.[^\s:/]+(:\d+)?([/?#]\S*)?$/.test(address) ? `https://${address}` : null
}
