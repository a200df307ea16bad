import { type ReactNode, use, useLayoutEffect, useState } from 'react'
import { Boundary } from '../../base/Boundary'
import { useCarriedContexts } from './carriedContexts'
import { OverlaysContext, putOverlay, removeOverlay } from './overlays'

let lastKey = 0

/** Draws its children above the whole app; they cover it or stand where their style puts them. */
export function DialogOverlay({ children }: { children: ReactNode }) {
  const content = useCarriedContexts()(
    // It stands outside of the screen that it belongs to.
    <Boundary place="dialog" of={children}>
      {children}
    </Boundary>,
  )
  const overlays = use(OverlaysContext)
  if (!overlays) throw new Error('Dialogs need a KitProvider around the app')
  const [key] = useState(() => {
    lastKey += 1
    return lastKey
  })
  useLayoutEffect(() => putOverlay(overlays, { key, content }))
  useLayoutEffect(() => () => removeOverlay(overlays, key), [overlays, key])
  return null
}
