import { createTextBuilder } from '../../sentences'
import type { NotificationData } from './notificationData'

/** What happened to a group of users. */
export const UserGroupNotificationText = createTextBuilder<NotificationData>({
  NAME_UPDATED: ({ sourceUserEntityXml, oldUserGroupEntityXml, userGroupEntityXml }, t) =>
    t(
      '{{sourceUserEntityXml}} changed name of group {{oldUserGroupEntityXml}} to {{userGroupEntityXml}}.',
      { sourceUserEntityXml, oldUserGroupEntityXml, userGroupEntityXml },
    ),
  MEMBER_REMOVED: ({ sourceUserEntityXml, userGroupEntityXml }, t) =>
    t('{{sourceUserEntityXml}} removed you from group {{userGroupEntityXml}}.', {
      sourceUserEntityXml,
      userGroupEntityXml,
    }),
  MEMBER_ADDED: ({ addedByUserEntityXml, userGroupEntityXml }, t) =>
    t('{{addedByUserEntityXml}} added you to group {{userGroupEntityXml}}.', {
      addedByUserEntityXml,
      userGroupEntityXml,
    }),
})
