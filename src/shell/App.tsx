import { useCallback } from 'react'
import { appInstance } from '../app/appInstance'
import { KitProvider } from '../ui/kit/KitProvider'
import { setNavigation } from '../ui/kit/navigation'
import { BriskoNavigation } from './navigation/BriskoNavigation'
import type { RootNavigator } from './navigation/RootNavigator'

const ignore = () => {}

export function App() {
  const register = useCallback((navigator: RootNavigator | null) => {
    setNavigation(navigator)
    appInstance.registerOnReadyCallback(() =>
      navigator?.navigate({ routeName: appInstance.service?.isAuthenticated() ? 'App' : 'Auth' }),
    )
  }, [])
  return (
    <KitProvider>
      <BriskoNavigation onReference={register} onChange={ignore} />
    </KitProvider>
  )
}
