import type { UserModel } from '../../models/people/UserModel'
import type { RouteTarget } from '../routes/routeParams'

export type PushRoute = RouteTarget

/** What an opened notification needs of the root navigator. */
export interface PushNavigation {
  navigate(route: PushRoute): void
}

export type GetNavigation = () => PushNavigation | null | undefined

/** Routes one of the app's own addresses; throws when it leads nowhere. */
type OpenDeeplink = (
  url: string,
  context: { getNavigation: GetNavigation; user: UserModel | null },
) => void

/** What the screens hand over when they are there; pushes arrive before that, too. */
export const pushNavigator: { getNavigation: GetNavigation; openDeeplink: OpenDeeplink } = {
  getNavigation: () => null,
  openDeeplink() {
    throw new Error('Nothing routes links yet')
  },
}

export function registerNavigationGetter(getNavigation: GetNavigation): void {
  pushNavigator.getNavigation = getNavigation
}

export function registerDeeplinkOpener(openDeeplink: OpenDeeplink): void {
  pushNavigator.openDeeplink = openDeeplink
}
