import { accountRoutes } from './account'
import { attachmentRoutes } from './attachments'
import { authRoutes } from './auth'
import { boardStatisticsRoutes } from './boardStatistics'
import { chatRoutes } from './chats'
import { clientRoutes } from './client'
import { contactRoutes } from './contacts'
import { deviceRoutes } from './devices'
import { documentRoutes } from './documents'
import { entityRoutes } from './entities'
import { feedItemRoutes } from './feedItems'
import { notebookRoutes } from './notebook'
import { notesPictureRoutes } from './notesPictures'
import { notificationRoutes } from './notifications'
import { passwordRoutes } from './passwords'
import { peopleTaskRoutes } from './peopleTasks'
import { pictureRoutes } from './pictures'
import { providerRoutes } from './providers'
import { publicPasswordRoutes } from './publicPasswords'
import { realtimeRoutes } from './realtime'
import { searchRoutes } from './search'
import { shareRoutes } from './share'
import { taskRoutes } from './tasks'
import { uploadRoutes } from './uploads'
import { websiteRoutes } from './website'

/** The first match answers, so lists and searches go before the single entities of their type. */
export const routes = [
  ...clientRoutes,
  ...realtimeRoutes,
  ...authRoutes,
  ...passwordRoutes,
  ...providerRoutes,
  ...accountRoutes,
  ...contactRoutes,
  ...documentRoutes,
  ...publicPasswordRoutes,
  ...boardStatisticsRoutes,
  ...notebookRoutes,
  ...websiteRoutes,
  ...shareRoutes,
  ...uploadRoutes,
  ...pictureRoutes,
  ...deviceRoutes,
  ...feedItemRoutes,
  ...notificationRoutes,
  ...searchRoutes,
  ...taskRoutes,
  ...peopleTaskRoutes,
  ...chatRoutes,
  ...attachmentRoutes,
  ...notesPictureRoutes,
  ...entityRoutes,
]
