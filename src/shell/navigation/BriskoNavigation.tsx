import { memo, useEffect, useState } from 'react'
import { log } from '../../log'
import { device } from '../../platform/device'
import { useForceRender } from '../../ui/base/useForceRender'
import { LoadingScreen } from '../LoadingScreen'
import { AppNavigator } from './AppNavigator'
import { AuthNavigator } from './AuthNavigator'
import { followAddress } from './followAddress'
import { loadAllScreens } from './lazyScreen'
import { NavigatorContext } from './NavigatorContext'
import type { NavigationState } from './navigationState'
import { type NavigationKind, RootNavigator } from './RootNavigator'

type OnNavigate = (before: NavigationState, after: NavigationState, kind: NavigationKind) => void

interface BriskoNavigationProps {
  /** Gets the navigator once it is there, and null when it goes. */
  onReference: (navigator: RootNavigator | null) => void
  onChange: OnNavigate
}

/** By then a browser has drawn the first screen, and can fetch the code of the others. */
const QUIET_AFTER = 5000

const PARTS = { Loading: LoadingScreen, App: AppNavigator, Auth: AuthNavigator }

/** Shows one of the three parts of the app. Leaving a part closes all its screens. */
export const BriskoNavigation = memo(function BriskoNavigation({
  onReference,
  onChange,
}: BriskoNavigationProps) {
  const [navigator] = useState(() => new RootNavigator())
  useForceRender(navigator, 'root')
  useEffect(() => {
    log('App: BriskoNavigation rendering')
    const stopFollowing = followAddress(navigator)
    navigator.on('change', onChange as never)
    onReference(navigator)
    return () => {
      onReference(null)
      navigator.off('change', onChange as never)
      stopFollowing()
    }
  }, [navigator, onReference, onChange])

  useEffect(() => {
    if (device.systemName !== 'web') return
    const timer = setTimeout(loadAllScreens, QUIET_AFTER)
    return () => clearTimeout(timer)
  }, [])

  const Part = PARTS[navigator.root]
  return (
    <NavigatorContext value={navigator}>
      <Part />
    </NavigatorContext>
  )
})
