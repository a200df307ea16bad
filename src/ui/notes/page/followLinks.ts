import type { Send } from './host'

const LEAVES = /^(?:https?:|mailto:|tel:|\/\/)/i

/**
 * No click leads anywhere by itself: a web view would load the address into itself. The app opens what
 * leads out, places in the notes are scrolled to, and all else does nothing.
 */
export function followLinks(
  notes: HTMLElement,
  send: Send,
  isMeant = (_: MouseEvent) => true,
): void {
  const follow = (event: MouseEvent) => {
    const link = (event.target as Element).closest?.('a, area')
    if (!link) return
    event.preventDefault()
    const address = (link.getAttribute('href') ?? link.getAttribute('xlink:href') ?? '').trim()
    if (!isMeant(event)) return
    if (address.startsWith('#')) scrollTo(notes, address.slice(1))
    else if (LEAVES.test(address))
      send({ action: 'open', url: address.replace(/^\/\//, 'https://') })
  }
  notes.addEventListener('click', follow)
  // The middle button opens windows.
  notes.addEventListener('auxclick', follow)
}

function scrollTo(notes: HTMLElement, place: string): void {
  const name = CSS.escape(decode(place))
  if (name) notes.querySelector(`[id="${name}"], a[name="${name}"]`)?.scrollIntoView()
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
