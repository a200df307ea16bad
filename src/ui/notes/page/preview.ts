import { cleanHtml } from './cleanHtml'
import { followLinks } from './followLinks'
import { listenToApp, type Send } from './host'
import { isBlank } from './isBlank'

interface PreviewData {
  html: string
  placeholder: string
  language: string
  label: string
  mayEdit: boolean
}

const notes = document.createElement('main')
notes.className = 'notes'
// Long notes scroll by the arrow keys too.
notes.tabIndex = 0
document.body.append(notes)

let tell: Send = () => {}
followLinks(notes, (message) => tell(message))
notes.addEventListener('click', () => {
  if (notes.matches('.writable')) tell({ action: 'edit' })
})

listenToApp<PreviewData>(({ html, placeholder, language, label, mayEdit }, send) => {
  tell = send
  document.documentElement.lang = language.replace('_', '-')
  notes.setAttribute('aria-label', label)
  const place = notes.scrollTop
  notes.replaceChildren(cleanHtml(html))
  for (const frame of notes.querySelectorAll('iframe')) frame.replaceWith(linkTo(frame))
  const isEmpty = isBlank(notes)
  notes.classList.toggle('empty', isEmpty)
  notes.classList.toggle('writable', isEmpty && mayEdit)
  if (isEmpty) notes.replaceChildren(placeholder)
  notes.scrollTop = place
})

/** Videos and the like can't be shown here, but opened. */
function linkTo(frame: HTMLIFrameElement): HTMLElement {
  const address = frame.getAttribute('src') ?? ''
  const link = document.createElement('a')
  link.href = address
  link.className = 'frame'
  link.textContent = frame.title || address.replace(/^(https?:)?\/\//i, '')
  return link
}
