import { useCallback, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { getProjectPermissionGroupLabel } from '../../models/documents/documentLabels'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityListener } from '../base/useEntityListener'
import { Picker } from '../pickers/Picker'
import { type Membership, useMemberRights } from './membership'

const PAPER_GROUPS = ['ADMIN', 'DEFAULT', 'READ_ONLY']
const GROUPS = { PAPER: PAPER_GROUPS, PROJECT: [...PAPER_GROUPS, 'ASSIGNED_TASKS'] }

interface PermissionPickerProps {
  user: UserModel
  membership: Membership
  onChange?: (user: UserModel, permissionGroup: string) => void
}

/** The group of a member, which says what they may do. */
export function PermissionPicker({ user, membership, onChange }: PermissionPickerProps) {
  const { t } = useTranslation()
  const { mayChangeGroup } = useMemberRights(membership, user)
  const [group, setGroup] = useGroup(user, membership)
  return (
    <Picker
      label={t('Permission level')}
      items={GROUPS[membership.kind].map((value) => ({
        value,
        label: getProjectPermissionGroupLabel(value, t),
      }))}
      selectedValue={group}
      placeholder={t('Permission level')}
      enabled={mayChangeGroup}
      onValueChange={(value) => {
        setGroup(value)
        onChange?.(user, value)
      }}
    />
  )
}

/** What was chosen here is shown until the members change, by the user or by somebody else. */
function useGroup({ id }: UserModel, { document }: Membership) {
  const getGroup = useCallback(
    () => (document ? (document.getUserPermission(id) ?? 'DEFAULT') : null),
    [document, id],
  )
  const [group, setGroup] = useState(getGroup)
  const update = useCallback(() => setGroup(getGroup), [getGroup])
  useEntityListener(document, 'change:members', update)
  return [group, setGroup] as const
}
