import { useEffect, useState } from 'react'
import { useForceRender } from '../../ui/base/useForceRender'
import { useRootNavigator } from '../navigation/NavigatorContext'

/** How long the menu slides, with some room. */
const SLIDE = 500

interface MenuState {
  isOpen: boolean
  /** Whether any of it can be seen: it is still there while it slides away. */
  isInSight: boolean
}

export function useMenuState(): MenuState {
  const navigator = useRootNavigator()
  useForceRender(navigator, 'drawer')
  const isOpen = navigator.isDrawerOpen
  const [isSliding, setIsSliding] = useState(false)
  useEffect(() => {
    if (!isOpen) return
    setIsSliding(true)
    return () => {
      setTimeout(() => setIsSliding(navigator.isDrawerOpen), SLIDE)
    }
  }, [isOpen, navigator])
  return { isOpen, isInSight: isOpen || isSliding }
}
