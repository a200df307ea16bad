import { findEntityKey, getRouteKey } from '../../app/routes/entityRoutes'
import { findRoute } from '../../app/routes/routes'
import { isEqual } from '../../basics/isEqual'

/** A screen to open; who opens one uses `RouteTarget`, which knows the parameters of each. */
export interface NavigateOptions {
  routeName: string
  key?: string
  params?: Record<string, unknown>
}

/** An open screen. */
export interface StackRoute {
  name: string
  /** Unique among the open screens. */
  key: string
  params?: Record<string, unknown>
}

function createRoute({ routeName, key, params }: NavigateOptions): StackRoute {
  return {
    name: routeName,
    key: key ?? getRouteKey(routeName, params),
    params: { ...findRoute(routeName)?.defaults, ...params },
  }
}

const merge = (route: StackRoute, params?: Record<string, unknown>): StackRoute =>
  params ? { ...route, params: { ...route.params, ...params } } : route

/**
 * Opens a screen on top of the open ones. One with the same key, or without a key or an entity the
 * newest of the same route, comes to the top instead: those above it close, and the parameters merge.
 */
export function openRoute(routes: readonly StackRoute[], to: NavigateOptions): StackRoute[] {
  const { routeName, params } = to
  const key = to.key ?? findEntityKey(routeName, params)
  const found = routes.findLast((route) =>
    key === undefined ? route.name === routeName : route.key === key,
  )
  if (!found) return [...routes, createRoute(to)]
  return [...routes.slice(0, routes.indexOf(found)), merge(found, params)]
}

/** These screens in place of all; those that are open with the same key or parameters stay alive. */
export function resetRoutes(
  open: readonly StackRoute[],
  to: readonly NavigateOptions[],
): StackRoute[] {
  return to.map((entry) => {
    const fresh = createRoute(entry)
    const isSame = (route: StackRoute) =>
      entry.key === undefined
        ? route.name === fresh.name && isEqual(route.params ?? {}, fresh.params ?? {})
        : route.key === entry.key && route.name === fresh.name
    const kept = open.find(isSame)
    return kept ? merge(kept, fresh.params) : fresh
  })
}

/** When the new screen is open elsewhere already, it stands only here from now on. */
export function replaceRoute(
  routes: readonly StackRoute[],
  key: string,
  to: NavigateOptions,
): StackRoute[] {
  const fresh = createRoute(to)
  return routes.flatMap((route) => {
    if (route.key === key) return fresh
    return route.key === fresh.key ? [] : route
  })
}

export function setRouteParams(
  routes: readonly StackRoute[],
  key: string,
  params: Record<string, unknown>,
): StackRoute[] {
  return routes.map((route) => (route.key === key ? merge(route, params) : route))
}
