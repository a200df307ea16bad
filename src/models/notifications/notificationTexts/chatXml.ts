/*
 * Works out the chat's display name from its name data, then hands that name and the
 * notification's data on to be made into discussion markup.
 */
import { getDiscussionEntityXml } from '../../../i18n/entityXml'
import { getDiscussionName } from '../../../i18n/getDiscussionName'
import type { Translate } from '../../../i18n/lookup'
import type { NotificationData } from './notificationData'

type Options = {
  nameData?: NotificationData['discussionNameData']
  dynamicContent?: boolean
}

/** Names the chat that a notification is about, as markup. */
export function chatXml(data: NotificationData, t: Translate, options: Options = {}): string {
  // Only undefined falls back to the present name, so a caller can pass the former name data
  // instead.
  const { nameData = data.discussionNameData, dynamicContent } = options
  return getDiscussionEntityXml({
    discussionName: getDiscussionName(nameData, t),
    data,
    dynamicContent,
  })
}
