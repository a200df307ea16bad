import { createContext } from 'react'
import { carryIntoOverlays } from '../kit/layers/carriedContexts'
import type { Overlay } from '../overlayHost/Overlay'

/** Calls back with the app's overlay host: at once, or as soon as there is one. */
export type GetOverlayRef = (
  callback: (host: Pick<Overlay, 'addOrUpdateContent' | 'removeContent'>) => void,
) => void

/** The root component gives its own way to the overlay host to everything below it. */
export const OverlayContext = createContext<GetOverlayRef | undefined>(undefined)
carryIntoOverlays(OverlayContext)
