import { type ReactNode, use, useEffect, useLayoutEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { Boundary } from '../../base/Boundary'
import { ScreenIsOnTop } from '../screen/ScreenOnTop'
import { useCarriedContexts } from './carriedContexts'
import { OverlaysContext, putOverlay, removeOverlay } from './overlays'

let lastKey = 0

/**
 * Draws its children above the whole app; they cover it or stand where their style puts them. A link or a
 * notification may open another screen meanwhile: they wait unseen, as they are, until theirs is back.
 */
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
  const isCovered = !use(ScreenIsOnTop)
  useLayoutEffect(() => putOverlay(overlays, { key, content, isCovered }))
  useLayoutEffect(() => () => removeOverlay(overlays, key), [overlays, key])
  useEffect(() => {
    if (isCovered && Keyboard.isVisible()) Keyboard.dismiss()
  }, [isCovered])
  return null
}
