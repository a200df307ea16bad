import { isMotionReduced } from '../../motion/reducedMotion'

export const motionRules = `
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
`

// Most browsers glide where a script asks for it, also for those who want less motion, and no style forbids
// it. The toolkit scrolls all lists by this call.
const scroll = Element.prototype.scroll as (this: Element, ...place: unknown[]) => void
Element.prototype.scroll = function (this: Element, ...[to, ...rest]: unknown[]) {
  const isGlide = typeof to === 'object' && isMotionReduced()
  scroll.call(this, isGlide ? { ...to, behavior: 'instant' } : to, ...rest)
}
