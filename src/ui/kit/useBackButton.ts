import { useEffect, useRef } from 'react'
import { backButton } from '../../platform/backButton'

/** While active, takes every press of the back button (Escape in a browser) for this component. */
export function useBackButton(isActive: boolean, onBack: (() => void) | undefined): void {
  const latest = useRef(onBack)
  latest.current = onBack
  useEffect(() => {
    if (!isActive) return
    return backButton.addListener(() => {
      latest.current?.()
      return true
    })
  }, [isActive])
}
