import type { RootRouteName } from '../../app/routes/routeParams'
import type { StackRoute } from './stackRoutes'

/** The shown part of the app, with its open screens; the last one is on top. */
export interface NavigationState {
  root: RootRouteName
  routes: readonly StackRoute[]
}

/** The screen that the user sees. */
export function getShownRoute({ root, routes }: NavigationState): StackRoute {
  return routes.at(-1) ?? { name: root, key: root }
}
