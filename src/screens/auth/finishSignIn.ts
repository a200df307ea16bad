import type { ApiResponse } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import { getNavigation } from '../../ui/kit/navigation'

/** The token that an answer brings, if it brings one. */
export function readAuthToken({ body }: ApiResponse): string | undefined {
  const token = (body as { authToken?: unknown } | null)?.authToken
  return typeof token === 'string' ? token : undefined
}

/** Every way to sign in ends here: the user's data are loaded, then the app opens. */
export function finishSignIn(authToken: string): void {
  EventBus.trigger('login', { authToken })
  const { controller, service } = appInstance
  service?.setAuthToken(authToken, () =>
    controller?.showAppContent(() => {
      if (controller.getUser()) getNavigation()?.navigate({ routeName: 'App' })
    }),
  )
}
