import { useCallback, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { getProjectPermissionGroupLabel } from '../../models/documents/documentLabels'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityListener } from '../base/useEntityListener'
import { Picker } from '../pickers/Picker'
import type { MemberDocument } from './MemberControls'

const PAPER_GROUPS = ['ADMIN', 'DEFAULT', 'READ_ONLY']
const PROJECT_GROUPS = [...PAPER_GROUPS, 'ASSIGNED_TASKS']

interface PermissionPickerProps {
  user: UserModel
  kind: 'PROJECT' | 'PAPER'
  document?: MemberDocument | null
  onChange?: (user: UserModel, permissionGroup: string) => void
}

/** The group of a member, which says what they may do. */
export function PermissionPicker({ user, kind, document, onChange }: PermissionPickerProps) {
  const { t } = useTranslation()
  const [group, setGroup] = useGroup(user, document)
  const groups = kind === 'PROJECT' ? PROJECT_GROUPS : PAPER_GROUPS
  return (
    <Picker
      label={t('Permission level')}
      items={groups.map((value) => ({ value, label: getProjectPermissionGroupLabel(value, t) }))}
      selectedValue={group}
      placeholder={t('Permission level')}
      enabled={!document || mayChangeGroup(document, user)}
      onValueChange={(value) => {
        setGroup(value)
        onChange?.(user, value)
      }}
    />
  )
}

/** What was chosen here is shown until the members change, by the user or by somebody else. */
function useGroup(user: UserModel, document: MemberDocument | null | undefined) {
  const getGroup = useCallback(
    () => (document ? (document.getUserPermission(user.id) ?? 'DEFAULT') : null),
    [document, user],
  )
  const [group, setGroup] = useState(getGroup)
  const update = useCallback(() => setGroup(getGroup), [getGroup])
  useEntityListener(document, 'change:members', update)
  return [group, setGroup] as const
}

const mayChangeGroup = (document: MemberDocument, { id }: UserModel): boolean =>
  id !== document.attributes.ownerUserId &&
  document.checkPermission(
    `${document.kind.permissionPrefix}/update/members/update/permissionGroup`,
  )
