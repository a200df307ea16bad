import { authRoutes } from './auth'
import { clientRoutes } from './client'
import { deviceRoutes } from './devices'
import { entityRoutes } from './entities'
import { pictureRoutes } from './pictures'
import { realtimeRoutes } from './realtime'
import { uploadRoutes } from './uploads'

/** The first match answers, so lists and searches go before the single entities of their type. */
export const routes = [
  ...clientRoutes,
  ...realtimeRoutes,
  ...authRoutes,
  ...uploadRoutes,
  ...pictureRoutes,
  ...deviceRoutes,
  ...entityRoutes,
]
