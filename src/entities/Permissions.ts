import type { TaskModel } from '../models/tasks/TaskModel'
import type { BaseModel } from './BaseModel'

const Values = {
  YES: 'YES',
  NO: 'NO',
  /** Allowed only to the creator of the entity. */
  CREATED_BY: 'CREATED_BY',
  /** Allowed only to the writer of the comment. */
  ADDED_BY: 'ADDED_BY',
  /** Allowed only when it concerns the user themself. */
  LOGGED_IN_USER: 'LOGGED_IN_USER',
} as const

const Reasons = {
  PROJECT_ARCHIVED: 'PROJECT_ARCHIVED',
  PROJECT_TYPE: 'PROJECT_TYPE',
  NOT_ALLOWED: 'NOT_ALLOWED',
  NOT_ASSIGNED_TASK: 'NOT_ASSIGNED_TASK',
  PAPER_ARCHIVED: 'PAPER_ARCHIVED',
  PAPER_TYPE: 'PAPER_TYPE',
} as const

export type PermissionValue = keyof typeof Values
export type PermissionReason = keyof typeof Reasons
export type PermissionEntry = { value: PermissionValue; reason?: PermissionReason }
/** Comes with an entity from the server: permission names, most general part first. */
export type PermissionMap = Record<string, PermissionEntry>

type MaybeMap = PermissionMap | null | undefined
type MaybeModel = BaseModel | null | undefined
type Prefix = string | false

/** The entry under the name, else under its nearest ancestor that the map holds. */
function findEntry(name: string, permissions: MaybeMap): PermissionEntry | undefined {
  for (let candidate = name; permissions; ) {
    const entry = Object.hasOwn(permissions, candidate) ? permissions[candidate] : undefined
    if (entry) return entry
    const cut = candidate.lastIndexOf('/')
    if (cut < 0) return undefined
    candidate = candidate.slice(0, cut)
  }
  return undefined
}

const getMap = (model: MaybeModel) => model?.get('permissions') as MaybeMap

function getPermissionValue(name: string, permissions: MaybeMap): PermissionValue {
  return findEntry(name, permissions)?.value ?? Values.NO
}

function getPermissionReason(name: string, permissions: MaybeMap): PermissionReason | undefined {
  const entry = findEntry(name, permissions)
  return entry ? entry.reason : Reasons.NOT_ALLOWED
}

const isAllowedToCreator = (value: PermissionValue, createdBy: unknown, userId: string) =>
  value === Values.YES || (value === Values.CREATED_BY && createdBy === userId)

/** Where a name is looked up: in the document's map when there is a document, else in the item's. */
function locate(
  name: string,
  item: MaybeModel,
  document: MaybeModel,
  documentPrefix: string,
  itemPrefix: Prefix = false,
): [name: string, permissions: MaybeMap] {
  if (document) return [`${documentPrefix}/${name}`, getMap(document)]
  return [itemPrefix ? `${itemPrefix}/${name}` : name, getMap(item)]
}

function hasItemPermission(
  name: string,
  item: BaseModel,
  document: MaybeModel,
  documentPrefix: string,
  userId: string,
): boolean {
  const value = getPermissionValue(...locate(name, item, document, documentPrefix))
  return isAllowedToCreator(value, item.get('createdBy'), userId)
}

function hasCommentPermission(name: string, map: MaybeMap, isOwnComment: boolean): boolean {
  const value = getPermissionValue(name, map)
  return value === Values.YES || (value === Values.ADDED_BY && isOwnComment)
}

/** What the user may do, as the server decided it: lookups in the maps that entities carry. */
export const Permissions = {
  Values,
  Reasons,
  getPermissionValue,
  getPermissionReason,

  hasPermission(name: string, permissions: MaybeMap): boolean {
    return getPermissionValue(name, permissions) === Values.YES
  },

  /** Unlike the others, false where the map says nothing. */
  isRefused(name: string, permissions: MaybeMap): boolean {
    return findEntry(name, permissions)?.value === Values.NO
  },

  hasTaskPermission(
    name: string,
    task: BaseModel,
    project: MaybeModel,
    userId: string,
    prefix: Prefix = false,
  ): boolean {
    const value = getPermissionValue(...locate(name, task, project, 'project', prefix))
    return isAllowedToCreator(value, task.get('createdBy'), userId)
  },

  getTaskPermissionReason(
    name: string,
    task: BaseModel,
    project: MaybeModel,
    prefix: Prefix = false,
  ): PermissionReason | undefined {
    return getPermissionReason(...locate(name, task, project, 'project', prefix))
  },

  hasTaskCommentPermission(
    name: string,
    task: BaseModel,
    project: MaybeModel,
    comment: { addedBy?: string },
    userId: string,
  ): boolean {
    const value = getPermissionValue(...locate(name, task, project, 'project'))
    if (value === Values.ADDED_BY) return comment.addedBy === userId
    return isAllowedToCreator(value, task.get('createdBy'), userId)
  },

  hasPaperItemPermission(
    name: string,
    paperItem: BaseModel,
    paper: MaybeModel,
    userId: string,
  ): boolean {
    return hasItemPermission(name, paperItem, paper, 'paper', userId)
  },

  getPaperItemPermissionReason(name: string, _paperItem: MaybeModel, paper: MaybeModel) {
    return getPermissionReason(`paper/${name}`, getMap(paper))
  },

  hasPaperItemCommentPermission(name: string, paper: MaybeModel, isOwnComment: boolean): boolean {
    return hasCommentPermission(`paper/${name}`, getMap(paper), isOwnComment)
  },

  hasBoardItemPermission(
    name: string,
    boardItem: BaseModel,
    board: MaybeModel,
    userId: string,
  ): boolean {
    return hasItemPermission(name, boardItem, board, 'projectBoard', userId)
  },

  getBoardItemPermissionReason(name: string, _boardItem: MaybeModel, board: MaybeModel) {
    return getPermissionReason(`projectBoard/${name}`, getMap(board))
  },

  hasBoardItemCommentPermission(name: string, board: MaybeModel, isOwnComment: boolean): boolean {
    return hasCommentPermission(`projectBoard/${name}`, getMap(board), isOwnComment)
  },

  /** The two rights of a task without a board that follow from its assignees. */
  calculateTaskPermission({
    permissionName,
    task,
    user,
  }: {
    permissionName: string
    task: TaskModel
    user: BaseModel
  }): PermissionEntry {
    if (permissionName === 'task/update/assigned/remove') {
      if (task.get('assigned').length !== 1) return { value: Values.YES }
      return { value: Values.NO, reason: Reasons.NOT_ALLOWED }
    }
    if (permissionName === 'task/update/zones') {
      if (task.isUserAssigned(user.id)) return { value: Values.YES }
      return { value: Values.NO, reason: Reasons.NOT_ASSIGNED_TASK }
    }
    throw new Error(`calculateTaskPermission: Unexpected permissionName '${permissionName}'`)
  },
}
