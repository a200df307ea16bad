import { appInstance } from '../../../app/appInstance'
import { getNavigation } from '../../../ui/kit/screen/navigation'

/** Loads the user's data, and opens the app: the step of the sign-up that they name decides what is shown. */
export function loadAppContent(onLoaded?: () => void): void {
  const { controller } = appInstance
  controller?.showAppContent(() => {
    if (!controller.getUser()) return
    getNavigation()?.navigate({ routeName: 'App' })
    onLoaded?.()
  })
}
