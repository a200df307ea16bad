/*
 * Decides whether a user may do something and, if not, shows an alert that says why.
 * `checkPermissions` runs the check for the given type and returns true as soon as it passes;
 * otherwise it looks for a reason, which picks the alert for an archived board, for an archived
 * map or for a plain refusal. The archived ones can lead to the settings through the asker's
 * navigation. What the user presses reaches the caller only through callbacks, never through the
 * returned boolean. `tellUnless` and `tellUnlessOwn` send verdicts reached elsewhere down the same
 * path.
 */
import { getEntityRoute } from '../../app/routes/entityRoutes'
import type { BaseModel } from '../../entities/BaseModel'
import { type PermissionMap, type PermissionReason, Permissions } from '../../entities/Permissions'
import { i18n } from '../../i18n/i18n'
import type { Translate } from '../../i18n/lookup'
import { log } from '../../log'
import { type AlertButton, showAlert } from '../../platform/alerts'
import type { Navigation } from '../kit/screen/navigation'

/** What a check asks about; each kind needs the options that it is named after. */
export const PermissionCheckTypes = {
  PERMISSION: 'PERMISSION',
  TASK_PERMISSION: 'TASK_PERMISSION',
  TASK_COMMENT_PERMISSION: 'TASK_COMMENT_PERMISSION',
  PAPER_ITEM_PERMISSION: 'PAPER_ITEM_PERMISSION',
  PAPER_ITEM_COMMENT_PERMISSION: 'PAPER_ITEM_COMMENT_PERMISSION',
  BOARD_ITEM_PERMISSION: 'BOARD_ITEM_PERMISSION',
  CUSTOM: 'CUSTOM',
} as const

/**
 * Taken from the keys, so a kind added above doesn't compile until `checks` has an entry for it.
 */
type PermissionCheckType = keyof typeof PermissionCheckTypes

type MaybeModel = BaseModel | null | undefined

/**
 * All are optional, as each kind reads only its own. A missing model that a kind can't do without
 * makes the check refuse, not throw.
 */
export interface PermissionAlertOptions {
  t?: Translate
  type?: PermissionCheckType
  permission?: string
  permissions?: PermissionMap | null
  task?: MaybeModel
  project?: MaybeModel
  comment?: { addedBy?: string } | null
  paperItem?: MaybeModel
  paper?: MaybeModel
  boardItem?: MaybeModel
  board?: MaybeModel
  /** Stands before the name in the task's own map, when no board is given. */
  taskPrefix?: string | false
  /** The caller's own verdict, for CUSTOM. */
  hasPermission?: boolean
  /** Takes the place of the reason that the maps give. */
  permissionReason?: PermissionReason
  title?: string
  message?: string
  onConfirm?: () => void
  /**
   * With an archived reason these three are used and the plain title, message and `onConfirm` are
   * ignored; with any other reason it is the other way round.
   */
  titleArchived?: string
  messageArchived?: string
  onConfirmArchived?: () => void
  /** The board or map whose settings an alert about archived ones opens. */
  projectId?: string | null
  paperId?: string | null
}

interface PermissionAsker {
  userId: string
  /**
   * Called only when a settings button is pressed, so the navigation is the one that exists at
   * that moment, if there is one.
   */
  getNavigation(): Pick<Navigation, 'navigate'> | null | undefined
}

type Check = (options: PermissionAlertOptions & { permission: string }, userId: string) => boolean

/**
 * The `!!` guards cover what a kind must have. `project` and `paper` are passed on even when they
 * are missing, and `Permissions` decides what that means.
 */
const checks: Record<PermissionCheckType, Check> = {
  PERMISSION: ({ permission, permissions }) =>
    !!permissions && Permissions.hasPermission(permission, permissions),
  TASK_PERMISSION: ({ permission, task, project, taskPrefix }, userId) =>
    !!task && Permissions.hasTaskPermission(permission, task, project, userId, taskPrefix),
  TASK_COMMENT_PERMISSION: ({ permission, task, project, comment }, userId) =>
    !!task &&
    !!comment &&
    Permissions.hasTaskCommentPermission(permission, task, project, comment, userId),
  PAPER_ITEM_PERMISSION: ({ permission, paperItem, paper }, userId) =>
    !!paperItem && Permissions.hasPaperItemPermission(permission, paperItem, paper, userId),
  // The branch only has to be there: the verdict comes from the map's permissions and from whether
  // the user wrote the comment.
  PAPER_ITEM_COMMENT_PERMISSION: ({ permission, paperItem, paper, comment }, userId) =>
    !!paperItem &&
    !!comment &&
    Permissions.hasPaperItemCommentPermission(permission, paper, comment.addedBy === userId),
  BOARD_ITEM_PERMISSION: ({ permission, boardItem, board }, userId) =>
    !!boardItem &&
    !!board &&
    Permissions.hasBoardItemPermission(permission, boardItem, board, userId),
  // Compared with true, so a verdict that was left out is a refusal.
  CUSTOM: ({ hasPermission }) => hasPermission === true,
}

/**
 * The order matters: a given reason comes first, then a permission map, then the models. `mayEdit`
 * passes the document's map along with a CUSTOM verdict, so a refusal there can still be put down
 * to the archive.
 */
function findReason(options: PermissionAlertOptions): PermissionReason | undefined {
  const {
    permission = '',
    permissions,
    task,
    project,
    paperItem,
    paper,
    boardItem,
    board,
  } = options
  if (options.permissionReason) return options.permissionReason
  if (permissions) return Permissions.getPermissionReason(permission, permissions)
  if (task) return Permissions.getTaskPermissionReason(permission, task, project)
  if (paperItem) return Permissions.getPaperItemPermissionReason(permission, paperItem, paper)
  if (boardItem) return Permissions.getBoardItemPermissionReason(permission, boardItem, board)
  // `tellUnless` gives neither map nor model and ends here, which leads to the plain alert.
  return undefined
}

/** True when the user may do it; else an alert tells them why not. */
export function checkPermissions(options: PermissionAlertOptions, asker: PermissionAsker): boolean {
  const type = options.type ?? PermissionCheckTypes.PERMISSION
  // Looks at own keys only: a name such as 'toString' would otherwise find an inherited function
  // and be run as a check.
  if (!Object.hasOwn(checks, type)) throw new Error(`Invalid type ${type}`)
  if (checks[type]({ ...options, permission: options.permission ?? '' }, asker.userId)) return true

  // Looked up only after a refusal, since a check that passes has nothing to explain.
  const reason = findReason(options)
  if (reason === 'PROJECT_ARCHIVED') alertArchivedBoard(options, asker)
  else if (reason === 'PAPER_ARCHIVED') alertArchivedMap(options, asker)
  else alertRefusal(options)
  return false
}

/** Passes on a verdict of the caller's own. When it is no, an alert tells the user. */
export const tellUnless = (isAllowed: boolean, t: Translate, message?: string): boolean =>
  checkPermissions(
    { t, type: 'CUSTOM', hasPermission: isAllowed, message },
    { userId: '', getNavigation: () => null },
  )

/**
 * Like `tellUnless`, where something goes with what others have made of it, which may be theirs alone to
 * delete.
 */
export const tellUnlessOwn = (isAllowed: boolean, t: Translate): boolean =>
  tellUnless(
    isAllowed,
    t,
    t('Somebody else has created part of this. You can only delete what you have created.'),
  )

/**
 * Without a `t` from the caller the app-wide translation is used, here and in the archived alerts.
 */
function alertRefusal({ t = i18n.t, title, message, onConfirm }: PermissionAlertOptions): void {
  showAlert({
    title: title ?? t('Sorry'),
    message: message ?? t("You don't have permission to perform this action."),
    buttons: [{ text: t('OK'), onPress: onConfirm }],
    dismissable: true,
  })
}

/**
 * Reads only `projectId`, as the map's alert reads only `paperId`. A caller that doesn't know
 * which alert will come can therefore give the same id as both, as `mayEdit` does.
 */
function alertArchivedBoard(options: PermissionAlertOptions, asker: PermissionAsker): void {
  const { t = i18n.t, projectId } = options
  alertArchived(options, {
    title: t('Archived Task Board'),
    message: t('You cannot make changes to an archived Task Board.'),
    settings: {
      text: t('Task Board Settings'),
      onPress: () => openSettings(asker, 'ProjectDetails', projectId),
    },
  })
}

function alertArchivedMap(options: PermissionAlertOptions, asker: PermissionAsker): void {
  const { t = i18n.t, paperId } = options
  alertArchived(options, {
    title: t('Archived Mind Map'),
    message: t('You cannot make changes to an archived Mind Map.'),
    settings: {
      text: t('Mind Map Settings'),
      onPress: () => openSettings(asker, 'PaperSettings', paperId),
    },
  })
}

/**
 * The caller's own words win over the usual ones of the board or map, but the settings button
 * can't be replaced.
 */
function alertArchived(
  { t = i18n.t, titleArchived, messageArchived, onConfirmArchived }: PermissionAlertOptions,
  { title, message, settings }: { title: string; message: string; settings: AlertButton },
): void {
  showAlert({
    title: titleArchived ?? title,
    message: messageArchived ?? message,
    // The empty one makes phones put the first button apart from the last.
    buttons: [settings, { text: '' }, { text: t('OK'), onPress: onConfirmArchived }],
  })
}

function openSettings(
  { getNavigation }: PermissionAsker,
  routeName: 'ProjectDetails' | 'PaperSettings',
  id: string | null | undefined,
): void {
  // Without a navigation or an id the press only leaves a line in the log, and nothing opens. An
  // empty id counts as none.
  const navigation = getNavigation()
  if (!navigation) {
    log(`${routeName}: no navigation; the view may lack the navigation wrapper`)
  } else if (!id) {
    log(`${routeName}: no id to open the settings of`)
  } else {
    // For 'ProjectDetails' and 'P1' the route gets the key 'ProjectDetails-P1' and the id as its
    // `projectId` parameter.
    navigation.navigate(getEntityRoute(routeName, id))
  }
}
