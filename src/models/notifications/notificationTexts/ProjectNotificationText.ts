import { getProjectPermissionGroupLabel } from '../../documents/documentLabels'
import { createDocumentTextBuilder } from './documentTextBuilder'

export const ProjectNotificationText = createDocumentTextBuilder({
  texts: {
    NAME_UPDATED:
      '{{userName}} changed name of Task Board {{oldTaskBoardName}} to {{taskBoardName}}.',
    ARCHIVED: '{{userName}} archived Task Board {{taskBoardName}}.',
    UNARCHIVED: '{{userName}} unarchived Task Board {{taskBoardName}}.',
    DELETED: '{{userName}} deleted Task Board {{taskBoardName}}.',
    UNDELETED: '{{userName}} undeleted Task Board {{taskBoardName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Task Board {{taskBoardName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Task Board {{taskBoardName}}.',
    MEMBER_ADDED: '{{userName}} added you to Task Board {{taskBoardName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Task Board {{taskBoardName}} to {{permissionGroup}}.',
    INVITE_TO_PRESENTATION:
      '{{userName}} is Live Sharing the Task Board {{taskBoardName}}. Follow online',
  },
  getNames: ({ projectEntityXml, oldProjectEntityXml }) => ({
    taskBoardName: projectEntityXml,
    oldTaskBoardName: oldProjectEntityXml,
  }),
  getPermissionGroupLabel: getProjectPermissionGroupLabel,
})
