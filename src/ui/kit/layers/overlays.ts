import { createContext, type ReactNode } from 'react'
import { createSharedState, type SharedState } from '../sharedState'

export interface LiftedContent {
  key: number
  content: ReactNode
  /** Its screen lies under another one. */
  isCovered: boolean
}

/** What the nearest host draws above its children, the newest on top. */
export type Overlays = SharedState<readonly LiftedContent[]>

export const createOverlays = (): Overlays => createSharedState<readonly LiftedContent[]>([])

export const OverlaysContext = createContext<Overlays | null>(null)

export function putOverlay(overlays: Overlays, overlay: LiftedContent): void {
  const shown = overlays.get()
  const isNew = shown.every(({ key }) => key !== overlay.key)
  overlays.set(
    isNew ? [...shown, overlay] : shown.map((each) => (each.key === overlay.key ? overlay : each)),
  )
}

export function removeOverlay(overlays: Overlays, key: number): void {
  overlays.set(overlays.get().filter((each) => each.key !== key))
}
