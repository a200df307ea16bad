import type { Route } from '../http/router'

export const attachmentRoutes: Route[] = []
