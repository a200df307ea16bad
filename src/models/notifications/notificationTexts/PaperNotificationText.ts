import { getPermissionGroupLabel } from '../../documents/documentLabels'
import { createDocumentTextBuilder } from './documentTextBuilder'

export const PaperNotificationText = createDocumentTextBuilder({
  texts: {
    NAME_UPDATED: '{{userName}} changed name of Mind Map {{oldMindMapName}} to {{mindMapName}}.',
    ARCHIVED: '{{userName}} archived Mind Map {{mindMapName}}.',
    UNARCHIVED: '{{userName}} unarchived Mind Map {{mindMapName}}.',
    DELETED: '{{userName}} deleted Mind Map {{mindMapName}}.',
    UNDELETED: '{{userName}} undeleted Mind Map {{mindMapName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Mind Map {{mindMapName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Mind Map {{mindMapName}}.',
    MEMBER_ADDED: '{{userName}} added you to Mind Map {{mindMapName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Mind Map {{mindMapName}} to {{permissionGroup}}.',
    INVITE_TO_PRESENTATION:
      '{{userName}} is Live Sharing the Mind Map {{mindMapName}}. Follow online',
  },
  getNames: ({ paperEntityXml, oldPaperEntityXml }) => ({
    mindMapName: paperEntityXml,
    oldMindMapName: oldPaperEntityXml,
  }),
  getPermissionGroupLabel,
})
