import { isMotionReduced } from './reducedMotion'
import { theme } from './theme'

/*
 * Shows in our colour where the keyboard is. Text fields show it by their border and caret, and the
 * ground of a dialog only holds the focus for what is on it. Canvases open at half of their size or
 * less, with the ring around what the keyboard has reached. Placeholders are pale as on phones, not like
 * a text that is there. A switch is smaller than a finger, so it can be pressed around it. A field that
 * takes the focus in a sheet that still rises would push the sheet out of its place. A double press on a
 * tab would mark its name. A swipe beyond the first tab or column would leave the app. Pages that are
 * turned by their tabs alone leave fingers to the pages around them. The free room that long lists keep for
 * their rows is nothing to hold on to: once they come, what one reads would jump. Korean lines break between
 * words and Japanese ones between phrases, as people write them.
 *
 * Whoever wants less motion sees things fade at most. At a browser's largest zoom hardly a line would stay
 * between the bars of a page or dialog: there they scroll as a whole. Canvases take what there is. A phone on
 * its side is as low while one types, and some claim to hover; only a mouse is fine.
 *
 * High-contrast colours of a system leave out grounds and shadows. There, what is chosen gets a frame, and a
 * wider one while it has the focus; choices without words, sliders and progress keep their colours.
 */
const CSS = `
:root { --placeholderTextColor: ${theme.colors.quiet}; overscroll-behavior-x: none }
:focus-visible { outline-color: ${theme.colors.primary} }
[data-canvas] :focus-visible { outline: 6px solid ${theme.colors.primary} }
[data-reached] { outline: auto 1px ${theme.colors.primary} }
input:focus, textarea:focus, [tabindex="-1"]:focus { outline: none }
input[role=switch] { inset: -12px -2px; width: 44px; height: 44px }
input[role=switch]:focus-visible { outline: auto 1px ${theme.colors.primary} }
[data-sheet-area] > div { overflow: clip !important }
[role=tab] { user-select: none; -webkit-user-select: none }
[data-still-pages] { touch-action: auto !important }
div:empty { overflow-anchor: none }
@keyframes appear { from { opacity: 0 } }
@keyframes run { from { transform: translateX(-175%) } to { transform: translateX(175%) } }
[data-fading] { animation: appear backwards cubic-bezier(0.2, 0.6, 0.35, 1) }
[data-running] { animation: run 1.4s ease-in-out infinite }
@media (prefers-reduced-motion) {
  * { transition-property: opacity !important }
  [data-fading] { animation-timing-function: step-start }
  [data-running] { animation: none }
}
@media (pointer: fine) and (max-height: 300px) {
  :has(> [data-needs-room=page]), [data-needs-room=dialog] { overflow: hidden auto }
  [data-needs-room=page]:not(:has([data-canvas])) { min-height: 256px }
  [data-needs-room=dialog] > [class] { flex-shrink: 0; max-height: 160px; overflow: hidden auto }
}
@media (forced-colors: active) {
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]) { outline: 2px solid CanvasText; outline-offset: -2px }
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]):focus-visible { outline-width: 5px }
  [aria-pressed=true] { outline-offset: 1px }
  [role=tab]:not([aria-selected=true]) { border-color: Canvas !important }
  [role=radio]:not(:has([dir])), [role=slider], [role=progressbar] { forced-color-adjust: none }
  [role=status][aria-live=off], [role=tooltip] { outline: 1px solid }
}
:placeholder-shown { text-overflow: ellipsis }
:root:lang(ko) { word-break: keep-all }
:root:lang(ja) { word-break: auto-phrase }
* { -webkit-tap-highlight-color: transparent }
`

const sheet = document.createElement('style')
sheet.textContent = CSS
document.head.append(sheet)

// Most browsers glide where a script asks for it, also for those who want less motion, and no style forbids
// it. The toolkit scrolls all lists by this call.
const scroll = Element.prototype.scroll as (this: Element, ...place: unknown[]) => void
Element.prototype.scroll = function (this: Element, ...[to, ...rest]: unknown[]) {
  const isGlide = typeof to === 'object' && isMotionReduced()
  scroll.call(this, isGlide ? { ...to, behavior: 'instant' } : to, ...rest)
}
