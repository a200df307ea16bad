/*
 * Lists two sections that cover the page, so each is drawn only at its own address.
 */
import { ConfettiExample } from './overlayHost/ConfettiExample'
import { OverlayExample } from './overlayHost/OverlayExample'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Overlay', Example: OverlayExample, isAlone: true },
  { title: 'Confetti', Example: ConfettiExample, isAlone: true },
]
