import { DocumentModel } from '../documents/DocumentModel'
import { documentDefaults } from '../documents/documentDefaults'
import { documentKinds } from '../documents/documentKinds'
import { getProjectPermissionGroupLabel, getTypeLabel } from '../documents/documentLabels'
import { enumeration } from '../enumeration'
import { type ProjectAttributes, projectFields, Types } from './projectAttributes'
import * as views from './projectViews'

const PermissionGroups = enumeration('ADMIN', 'DEFAULT', 'ASSIGNED_TASKS', 'READ_ONLY')
const Themes = enumeration('ACCOUNT', 'DEFAULT', 'CLASSIC', 'OUTLINE', 'NEON')

/** A task board. */
export class ProjectModel extends DocumentModel<ProjectAttributes> {
  static readonly Types = Types
  static readonly PermissionGroups = PermissionGroups
  static readonly DefaultViews = views.DefaultViews
  /** Each user has their own for a board, in `projectSettings2`. */
  static readonly Themes = Themes

  static readonly GetPermissionGroupLabel = getProjectPermissionGroupLabel
  static readonly GetDefaultViewLabel = views.getDefaultViewLabel
  static readonly GetTypeLabel = (type: string) => getTypeLabel(documentKinds.PROJECT, type)

  static readonly convertDefaultViewLocalIdToEnum = views.toDefaultView
  static readonly convertDefaultViewEnumToLocalId = views.toLocalViewId

  static override readonly entityType = 'PROJECT'

  static override readonly fields = projectFields

  static override readonly defaultValues = {
    ...documentDefaults,
    type: Types.NORMAL,
  }

  /** Made and sent by this client, in this session. */
  createdByClient = false

  override get kind() {
    return documentKinds.PROJECT
  }

  isTypeInbox(): boolean {
    return this.get('type') === Types.INBOX
  }

  shouldAutoUpdateDependantTaskDates(): boolean {
    return Boolean(this.get('autoUpdateDependantTaskDates')) && !this.isTypeInbox()
  }

  getDefaultView(asLocalId?: false): views.DefaultView | null
  getDefaultView(asLocalId: true): views.LocalViewId | null
  getDefaultView(asLocalId = false): string | null {
    const view = this.get('defaultView')
    return view && asLocalId ? views.toLocalViewId(view) : view
  }
}
