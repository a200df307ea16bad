/** By then a screen reader has taken the words. */
const GONE_AFTER = 5000

// Readers follow only a place that was there before its words. Nobody sees it, and a search of the
// page finds no text twice.
const place = document.createElement('div')
place.style.cssText =
  'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
const region = document.createElement('div')
region.setAttribute('aria-live', 'polite')
place.attachShadow({ mode: 'closed' }).append(region)
document.body.append(place)

/** Lets a screen reader say what has changed away from where its user is. */
export function announce(text: string): void {
  const line = document.createElement('p')
  line.textContent = text
  region.append(line)
  setTimeout(() => line.remove(), GONE_AFTER)
}
