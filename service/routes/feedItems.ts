import type { Route } from '../http/router'

export const feedItemRoutes: Route[] = []
