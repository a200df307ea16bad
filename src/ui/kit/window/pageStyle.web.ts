import { isMotionReduced } from '../motion/reducedMotion'
import { theme } from '../theme'

const LOW_WINDOW = '(pointer: fine) and (max-height: 300px)'

/** What the toolkit leaves open, or browsers do otherwise than the app. */
const CSS = `
:root { --placeholderTextColor: ${theme.colors.quiet} }
:placeholder-shown { text-overflow: ellipsis }
/* Browsers that don't know this get a height as the field appears, which only an animation tells, and at each
   letter, but not when the app has taken the text away. */
@supports not (field-sizing: content) {
  textarea { animation: appear 1ms }
  textarea:placeholder-shown { height: auto !important }
}
* { -webkit-tap-highlight-color: transparent }

/* Where the keyboard is. Text fields show it by their border and caret; the ground of a dialog only holds the
   focus for what is on it. Canvases open at half of their size or less. */
:focus-visible { outline-color: ${theme.colors.primary} }
[data-canvas] :focus-visible { outline: 6px solid ${theme.colors.primary} }
[data-reached], input[role=switch]:focus-visible { outline: auto 1px ${theme.colors.primary} }
input:focus, textarea:focus, [tabindex="-1"]:focus { outline: none }

/* A switch is smaller than a finger, so it can be pressed around it. */
input[role=switch] { inset: -12px -2px; width: 44px; height: 44px }
/* A double press would mark the tab's name. */
[role=tab] { user-select: none; -webkit-user-select: none }

/* A swipe beyond the first tab or column would leave the app. */
:root { overscroll-behavior-x: none }
/* Pages that are turned by their tabs alone leave fingers to the pages around them. */
[data-still-pages] { touch-action: auto !important }
/* A field that takes the focus in a sheet that still rises would push the sheet out of its place. */
[data-sheet-area] > div { overflow: clip !important }
/* The free room that long lists keep for their rows: held on to, what one reads would jump as they come. */
div:empty { overflow-anchor: none }

@keyframes appear { from { opacity: 0 } }
@keyframes run { from { transform: translateX(-175%) } to { transform: translateX(175%) } }
[data-fading] { animation: appear backwards cubic-bezier(0.2, 0.6, 0.35, 1) }
[data-running] { animation: run 1.4s ease-in-out infinite }

/* Whoever wants less motion sees things fade at most. */
@media (prefers-reduced-motion) {
  * { transition-property: opacity !important }
  [data-fading] { animation-timing-function: step-start }
  [data-running] { animation: none }
}

/* White words would else stand on white paper. */
@media print { * { print-color-adjust: exact !important; -webkit-print-color-adjust: exact !important } }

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

/* High-contrast colours of a system leave out grounds and shadows. What is chosen gets a frame, and a wider one
   while it has the focus; choices without words, sliders and progress keep their colours. */
@media (forced-colors: active) {
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]) { outline: 2px solid CanvasText; outline-offset: -2px }
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]):focus-visible { outline-width: 5px }
  [aria-pressed=true] { outline-offset: 1px }
  [role=tab]:not([aria-selected=true]) { border-color: Canvas !important }
  [role=radio]:not(:has([dir])), [role=slider], [role=progressbar] { forced-color-adjust: none }
  [role=status][aria-live=off], [role=tooltip] { outline: 1px solid }
}
`

const sheet = document.createElement('style')
sheet.textContent = CSS
document.head.append(sheet)

// On paper everything stands as in the window: half of it would be cut off, as much is placed by its width.
const paper = document.createElement('style')
document.head.append(paper)
window.addEventListener('beforeprint', () => {
  paper.textContent = `@page { size: ${window.innerWidth}px ${window.innerHeight}px; margin: 0 }`
})

// Most browsers glide where a script asks for it, also for those who want less motion, and no style forbids
// it. The toolkit scrolls all lists by this call.
const scroll = Element.prototype.scroll as (this: Element, ...place: unknown[]) => void
Element.prototype.scroll = function (this: Element, ...[to, ...rest]: unknown[]) {
  const isGlide = typeof to === 'object' && isMotionReduced()
  scroll.call(this, isGlide ? { ...to, behavior: 'instant' } : to, ...rest)
}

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
