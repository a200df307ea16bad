import { getPermissionGroupLabel } from '../../documents/documentLabels'
import { createDocumentTextBuilder } from './documentTextBuilder'

export const ProjectBoardNotificationText = createDocumentTextBuilder({
  texts: {
    NAME_UPDATED:
      '{{userName}} changed name of Whiteboard {{oldProjectBoardName}} to {{projectBoardName}}.',
    ARCHIVED: '{{userName}} archived Whiteboard {{projectBoardName}}.',
    UNARCHIVED: '{{userName}} unarchived Whiteboard {{projectBoardName}}.',
    DELETED: '{{userName}} deleted Whiteboard {{projectBoardName}}.',
    UNDELETED: '{{userName}} undeleted Whiteboard {{projectBoardName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Whiteboard {{projectBoardName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Whiteboard {{projectBoardName}}.',
    MEMBER_ADDED: '{{userName}} added you to Whiteboard {{projectBoardName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Whiteboard {{projectBoardName}} to {{permissionGroup}}.',
  },
  getNames: ({ projectBoardEntityXml, oldProjectBoardEntityXml }) => ({
    projectBoardName: projectBoardEntityXml,
    oldProjectBoardName: oldProjectBoardEntityXml,
  }),
  getPermissionGroupLabel,
})
