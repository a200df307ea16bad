import { useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { getProjectPermissionGroupLabel } from '../../models/documents/documentLabels'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityValue } from '../base/useEntityValue'
import { Picker } from '../pickers/Picker'
import { type Membership, useMemberRights } from './membership'

const PAPER_GROUPS = ['ADMIN', 'DEFAULT', 'READ_ONLY']
const GROUPS = { PAPER: PAPER_GROUPS, PROJECT: [...PAPER_GROUPS, 'ASSIGNED_TASKS'] }

interface PermissionPickerProps {
  user: UserModel
  membership: Membership
  /** The group at first, where there is no document yet. */
  firstGroup?: string
  onChange?: (user: UserModel, permissionGroup: string) => void
}

/** The group of a member, which says what they may do. */
export function PermissionPicker({
  user,
  membership,
  firstGroup,
  onChange,
}: PermissionPickerProps) {
  const { t } = useTranslation()
  const { mayChangeGroup } = useMemberRights(membership, user)
  const [group, setGroup] = useGroup(user, membership, firstGroup)
  return (
    <Picker
      label={t('Permission level: {{name}}', { name: user.get('fullname') })}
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

/**
 * What the members of the document say, so that a choice that was refused doesn't stay. Where there is no
 * document yet, the choice itself.
 */
function useGroup({ id }: UserModel, { document }: Membership, firstGroup: string | null = null) {
  const [chosen, setChosen] = useState(firstGroup)
  const stored = useEntityValue(document, 'change:members', () => document?.getUserPermission(id))
  return [document ? (stored ?? 'DEFAULT') : chosen, setChosen] as const
}
