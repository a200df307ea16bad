import { findPathTarget } from '../../app/routes/paths'
import type { RootRouteName } from '../../app/routes/routeParams'
import { findRoute, isAuthRoute } from '../../app/routes/routes'
import { Events } from '../../basics/events'
import type { Navigation } from '../../ui/kit/screen/navigation'
import type { NavigationState } from './navigationState'
import {
  type NavigateOptions,
  openRoute,
  replaceRoute,
  resetRoutes,
  type StackRoute,
  setRouteParams,
} from './stackRoutes'

/** How the shown screens came to be; only the first two count as a view of a screen. */
export type NavigationKind = 'navigate' | 'set-params' | 'other'

/** Where an address leads: a screen, within one of the three parts of the app. */
export interface NavigationAction extends Omit<NavigateOptions, 'routeName'> {
  routeName: string
  action?: NavigationAction
}

/** What draws the open screens, once it is there. */
export interface DrawnStack {
  setRoutes(routes: readonly StackRoute[]): void
}

const ROOT_ROUTES: readonly string[] = ['Loading', 'App', 'Auth'] satisfies RootRouteName[]

const FIRST_SCREENS: Readonly<Record<RootRouteName, readonly NavigateOptions[]>> = {
  Loading: [],
  App: [{ routeName: 'Home' }],
  Auth: [{ routeName: 'Onboarding' }],
}

const getRoot = (routeName: string): RootRouteName => (isAuthRoute(routeName) ? 'Auth' : 'App')

/**
 * The app's navigator: which of its three parts is shown (Loading, Auth or App), and the screens that
 * are open there. Leaving a part closes its screens. It decides; a stack draws what it says, and
 * reports what the user did there.
 *
 * Raises "change" with the state before, the state after and the `NavigationKind`, "root" when
 * another part is shown, and "drawer" when the side menu opens or closes.
 */
export class RootNavigator extends Events implements Navigation {
  root: RootRouteName = 'Loading'
  routes: readonly StackRoute[] = []
  isDrawerOpen = false
  private stack: DrawnStack | null = null

  /** With a nested action, opens that screen in the named part. */
  navigate({ action, ...to }: NavigationAction): void {
    if (action) {
      this.navigate(action)
    } else if (ROOT_ROUTES.includes(to.routeName)) {
      const root = to.routeName as RootRouteName
      if (root !== this.root) this.show(root, resetRoutes([], FIRST_SCREENS[root]), 'navigate')
    } else if (findRoute(to.routeName)) {
      const root = getRoot(to.routeName)
      const open = root === this.root ? this.routes : resetRoutes([], FIRST_SCREENS[root])
      this.show(root, openRoute(open, to), 'navigate')
    } else {
      throw new Error(`There is no route "${to.routeName}"`)
    }
  }

  reset(to: readonly NavigateOptions[]): void {
    const root = getRoot(to[0]?.routeName ?? '')
    this.show(root, resetRoutes(root === this.root ? this.routes : [], to), 'other')
  }

  goBack(): void {
    this.close(1)
  }

  /** Closes the topmost screens, but never the last one. */
  close(count: number): void {
    const left = Math.max(1, this.routes.length - count)
    if (left < this.routes.length) this.show(this.root, this.routes.slice(0, left), 'other')
  }

  /** Closes the screen with this key and those above it, but never the last one. */
  leave(key: string): void {
    const place = this.routes.findIndex((route) => route.key === key)
    if (place >= 0) this.close(this.routes.length - place)
  }

  replace(key: string, to: NavigateOptions): void {
    this.show(this.root, replaceRoute(this.routes, key, to), 'other')
  }

  setParams(key: string, params: Record<string, unknown>): void {
    this.show(this.root, setRouteParams(this.routes, key, params), 'set-params')
  }

  openDrawer(): void {
    this.setDrawer(true)
  }

  closeDrawer(): void {
    this.setDrawer(false)
  }

  /** What opens the screen of an address, or null when there is none. */
  getActionForPath(path: string, query?: Record<string, string>): NavigationAction | null {
    const target = findPathTarget(path, query)
    return target && { routeName: getRoot(target.routeName), action: target }
  }

  getState(): NavigationState {
    return { root: this.root, routes: this.routes }
  }

  /** The drawn stack takes over the open screens, and gets every later change. */
  attach(stack: DrawnStack): () => void {
    this.stack = stack
    stack.setRoutes(this.routes)
    return () => {
      if (this.stack === stack) this.stack = null
    }
  }

  /** The user has closed screens with the device's own means. */
  onRoutesDrawn(routes: readonly StackRoute[]): void {
    if (routes.length < this.routes.length) this.show(this.root, routes, 'other')
  }

  private show(root: RootRouteName, routes: readonly StackRoute[], kind: NavigationKind): void {
    const before = this.getState()
    this.root = root
    this.routes = routes
    this.setDrawer(false)
    if (before.root === root) {
      this.stack?.setRoutes(routes)
    } else {
      this.stack = null
      this.trigger('root')
    }
    this.trigger('change', before, this.getState(), kind)
  }

  private setDrawer(isOpen: boolean): void {
    if (isOpen === this.isDrawerOpen) return
    this.isDrawerOpen = isOpen
    this.trigger('drawer')
  }
}
