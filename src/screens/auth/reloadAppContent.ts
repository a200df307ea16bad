import { appInstance } from '../../app/appInstance'
import { getNavigation } from '../../ui/kit/navigation'

/** Loads the user's data afresh: the step of the sign-up that they name then decides what is shown. */
export function reloadAppContent(onLoaded?: () => void): void {
  const { controller } = appInstance
  controller?.showAppContent(() => {
    if (!controller.getUser()) return
    getNavigation()?.navigate({ routeName: 'App' })
    onLoaded?.()
  })
}
