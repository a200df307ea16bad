import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'
import type { DocumentKind } from './documentKinds'

type Labels = Readonly<Record<string, TextKey>>

export type GetLabel = (value: string, t: Translate) => string

/** Refuses values without a label; `subject` and `argument` say in the error what was asked for. */
export const createLabels =
  (subject: string, argument: string, labels: Labels): GetLabel =>
  (value, t) => {
    const label = Object.hasOwn(labels, value) && labels[value]
    if (!label) throw new Error(`No ${subject} label defined for ${argument}=${value}`)
    return t(label)
  }

const PermissionGroupLabels = {
  ADMIN: 'Admin',
  DEFAULT: 'Default',
  READ_ONLY: 'Read Only',
} as const

export const getPermissionGroupLabel = createLabels(
  'permission group',
  'permissionGroup',
  PermissionGroupLabels,
)

export const getProjectPermissionGroupLabel = createLabels('permission group', 'permissionGroup', {
  ...PermissionGroupLabels,
  ASSIGNED_TASKS: 'Assigned Tasks',
})

export const getVisibilityLabel = createLabels('visibility', 'visibility', {
  PRIVATE: 'Private',
  PUBLIC: 'Public',
})

export const getDeleteEntitiesLabel = createLabels(
  'permission group delete entity',
  'permissionGroupDeleteEntity',
  { YES: 'Default & Admin', CREATED_BY: 'Admin Only' },
)

export const getAddMembersLabel = createLabels(
  'permission group add member',
  'permissionGroupAddMember',
  { YES: 'Default & Admin', NO: 'Admin Only' },
)

/** Not translated; empty for a document that is neither an ordinary one nor a template. */
export function getTypeLabel(kind: DocumentKind, type: string | undefined): string {
  if (type === 'NORMAL') return kind.label
  return type && kind.templateTypes.includes(type) ? 'Template' : ''
}
