import { appInstance } from '../app/appInstance'
import { getRouteKey } from '../app/routes/entityRoutes'
import { isEqual } from '../basics/isEqual'
import { Analytics } from '../entities/Analytics'
import { Tracking } from '../entities/Tracking'
import { log } from '../log'
import { getViewToTrack, type TrackedView } from './navigation/NavigationHelpers'
import type { NavigationState } from './navigation/navigationState'
import type { NavigationKind } from './navigation/RootNavigator'

const describe = ({ root, routes }: NavigationState): string =>
  [root, ...routes.map(({ name, params }) => getRouteKey(name, params))].join('/')

/**
 * Logs where the user goes, and counts the views of screens. A log line names screens and entities:
 * what else is in the parameters may be a secret.
 */
export function trackNavigation(
  before: NavigationState,
  after: NavigationState,
  kind: NavigationKind,
): void {
  log(`App: ${kind}`, describe(before), describe(after))
  if (kind === 'other') return
  const user = appInstance.controller?.getUser()
  const view = getViewToTrack(after, user)
  if (kind === 'set-params' && isEqual(view, getViewToTrack(before, user))) return
  report(view)
}

function report({ viewToTrack, gaViewToTrack }: TrackedView): void {
  if (viewToTrack) Tracking.track(viewToTrack)
  if (gaViewToTrack) Analytics.trackScreenView(gaViewToTrack)
}
