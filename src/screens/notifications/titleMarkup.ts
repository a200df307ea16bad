import type { NotificationData } from '../../models/notifications/notificationTexts/notificationData'
import { getEntityFromBriskoXML } from '../../text/briskoXML'

/** The part of a notification's text that names what it is about; all of it where no part does. */
export function getTitleMarkup(markup: string, data: NotificationData): string {
  const { projectId, taskId, paperId, paperItemId, projectBoardId, projectBoardItemId } = data
  let title = ''
  for (const id of [projectId, taskId, paperId, paperItemId, projectBoardId, projectBoardItemId]) {
    getEntityFromBriskoXML(markup, id, null, (fragment) => {
      title ||= fragment
    })
  }
  return title || markup
}
