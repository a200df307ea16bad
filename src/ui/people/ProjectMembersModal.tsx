import { useMemo } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { checkPermissions } from '../base/checkPermissions'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { getNavigation } from '../kit/navigation'
import { addProjectMembers } from './addProjectMembers'
import { MembersModal } from './MembersModal'
import { createMemberInvites } from './memberInvites'

export interface ProjectMembersModalProps {
  project: ProjectModel
  isVisible: boolean
  /** Also called after people have been added. */
  onCloseModal: () => void
  hasContacts: boolean
  selectableUserIds: readonly string[]
}

/** Adds people to a task board. */
export function ProjectMembersModal({
  project,
  selectableUserIds,
  ...modal
}: ProjectMembersModalProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()

  const save = (userIds: string[], emailAddresses: string[]) => {
    const isAllowed = checkPermissions(
      {
        t,
        permission: 'project/update/members/add',
        permissions: project.get('permissions'),
        message: t("You don't have permission to add members to this Task Board."),
        projectId: project.id,
      },
      { userId: entityManager.user?.id ?? '', getNavigation },
    )
    if (!isAllowed) return
    const members = createMemberInvites(entityManager, userIds, emailAddresses)
    addProjectMembers(entityManager, project, members)
  }

  return (
    <MembersModal
      {...modal}
      viewType="ADD_MEMBERS_TO_PROJECT"
      selectableUserIds={useNonMembers(project, selectableUserIds)}
      onSaveChanges={save}
    />
  )
}

/** Others may add some of them while the dialog is open. */
function useNonMembers(project: ProjectModel, userIds: readonly string[]): readonly string[] {
  const members = useEntityValue(project, 'change:members', () => project.get('members'))
  return useMemo(() => {
    const memberIds = new Set(members.map(({ userId }) => userId))
    return userIds.filter((id) => !memberIds.has(id))
  }, [members, userIds])
}
