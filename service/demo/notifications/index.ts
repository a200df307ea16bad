import { getNotificationText } from '../../texts'
import { type Demo, demoId, userId } from '../Demo'
import { getChatNews } from './chats'
import { getDocumentNews } from './documents'
import { peopleNews } from './people'
import { getReadNews, getTaskNews } from './tasks'
import { getTransferNews } from './transfers'

/** What the demo user has been told in the last weeks: something of every kind. */
export function addNotifications(demo: Demo): void {
  const rows = [
    ...getTaskNews(demo),
    ...getReadNews(demo),
    ...getChatNews(demo),
    ...getDocumentNews(demo),
    ...getTransferNews(demo),
    ...peopleNews,
  ]
  for (const { type, hours, data: details, text, dismissed = false } of rows) {
    const timestamp = demo.ago(0, hours)
    const data = { i18nCompatible: true, ...details }
    demo.add('NOTIFICATION', {
      _id: demoId(`notification ${type} ${hours} ${details.taskId ?? ''}`),
      createdAt: timestamp,
      userId: userId('ellen'),
      type,
      timestamp,
      dismissed,
      text: text ?? getNotificationText(type, data, 'en'),
      data,
    })
  }
}
