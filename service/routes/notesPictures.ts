import type { Route } from '../http/router'

export const notesPictureRoutes: Route[] = []
