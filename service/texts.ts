import { fillPlaceholders, findText, type Translate } from '../src/i18n/lookup'
import { DiscussionNoticeText } from '../src/models/chats/DiscussionNoticeText'
import type { DiscussionNoticeData } from '../src/models/chats/messageAttributes'
import { NotificationText } from '../src/models/notifications/notificationTexts/NotificationText'
import { TaskFeedItemText } from '../src/models/tasks/history/taskFeedTexts/TaskFeedItemText'

/** The sentences that are stored beside their data, for readers that build none themselves. */

const speak =
  (language: string): Translate =>
  (key, values = {}) =>
    fillPlaceholders(findText(language, key, values.count), values, language)

export const getFeedText = (type: string, taskId: string | undefined, data: object): string =>
  TaskFeedItemText.getText({ type, taskId, data, t: speak('en') }) || ''

export const getNotificationText = (type: string, data: object, language: string): string =>
  NotificationText.getText({ type, data, t: speak(language) }) || ''

export const getNoticeText = (data: DiscussionNoticeData): string =>
  DiscussionNoticeText.getText({ data, t: speak('en') }) || ''
