import { useContext, useEffect, useRef } from 'react'
import { backButton } from '../../../platform/backButton'
import { ScreenOnTop } from './ScreenOnTop'

/**
 * While active, takes every press of the back button (Escape in a browser) for this component, unless
 * another screen covers it.
 */
export function useBackButton(isActive: boolean, onBack: (() => void) | undefined): void {
  const isOnTop = useContext(ScreenOnTop)
  const latest = useRef(onBack)
  latest.current = onBack
  useEffect(() => {
    if (!isActive) return
    return backButton.addListener(() => {
      if (!isOnTop()) return false
      latest.current?.()
      return true
    })
  }, [isActive, isOnTop])
}
