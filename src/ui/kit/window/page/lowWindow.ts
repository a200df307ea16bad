const LOW_WINDOW = '(pointer: fine) and (max-height: 300px)'

export const lowWindowRules = `
/* On a phone held sideways, and beside its keyboard, the foot of a page would hardly leave a line above it. */
[data-with-foot] { overflow: hidden auto }
[data-with-foot] > :nth-child(2) { min-height: 120px }

/* At a browser's largest zoom hardly a line would stay between the bars of a page or dialog, so these scroll
   away. Canvases take what there is. A phone on its side is as low while one types, and may claim to hover, but
   only a mouse is fine. */
@media ${LOW_WINDOW} {
  :has(> [data-list-area]), [data-scrolls-as-one] { overflow: hidden auto }
  /* Held on to, a row that is dragged down the list would bring the bar back. */
  :has(> [data-list-area]) { overflow-anchor: none }
  [data-list-area]:not(:has([data-canvas])) { min-height: 256px }
  [data-scrolls-as-one] > [class] { flex: none; min-height: 0 }
}
`

// At that zoom, a mouse's wheel over a list first moves the bar away: else one would read it through a slit.
const lowWindow = window.matchMedia(LOW_WINDOW)
function moveBarFirst(event: WheelEvent): void {
  const { cancelable, ctrlKey, deltaX, deltaY, target } = event
  const list = (target as Element).closest<HTMLElement>('[data-list-area]')
  const page = list?.parentElement
  if (!page || !cancelable || ctrlKey || deltaY <= Math.abs(deltaX)) return
  const place = page.scrollTop
  const end = list.offsetTop + list.offsetHeight - page.clientHeight
  page.scrollTop = Math.min(place + deltaY, Math.max(place, end))
  if (page.scrollTop !== place) event.preventDefault()
}
function followWindow(): void {
  if (lowWindow.matches) document.addEventListener('wheel', moveBarFirst, { passive: false })
  else document.removeEventListener('wheel', moveBarFirst)
}
lowWindow.addEventListener('change', followWindow)
followWindow()
