/** Screens of one entity, with the parameters that name it. */
const KEY_PARAMETERS: Readonly<Record<string, readonly string[]>> = {
  Task: ['taskId'],
  TaskHistory: ['taskId'],
  Project: ['projectId'],
  ProjectDetails: ['projectId'],
  Paper: ['paperId'],
  PaperSettings: ['paperId'],
  PaperIdeaBank: ['paperId'],
  PaperShare: ['paperId'],
  PaperItem: ['paperItemId'],
  People: ['discussionId'],
  Whiteboard: ['itemId'],
  WhiteboardSettings: ['whiteboardId'],
  WhiteboardMember: ['memberId', 'userId'],
  WhiteboardComments: ['itemId'],
  WhiteboardNotes: ['itemId'],
}

/**
 * Names the one instance of a screen that shows this entity, so that opening it again leads back to
 * it. A screen without an entity is named by its route.
 */
export function getRouteKey(routeName: string, params: Record<string, unknown> = {}): string {
  const names = Object.hasOwn(KEY_PARAMETERS, routeName) ? KEY_PARAMETERS[routeName] : []
  const id = names?.map((name) => params[name]).find((value) => typeof value === 'string' && value)
  return id ? `${routeName}-${id}` : routeName
}
