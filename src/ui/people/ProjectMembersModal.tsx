import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityManager } from '../base/useEntityManager'
import { addProjectMembers } from './addProjectMembers'
import { type NewMembersDialog, NewMembersModal } from './NewMembersModal'

export interface ProjectMembersModalProps extends NewMembersDialog {
  project: ProjectModel
}

/** Adds people to a task board. */
export function ProjectMembersModal({ project, ...dialog }: ProjectMembersModalProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <NewMembersModal
      {...dialog}
      document={project}
      viewType="ADD_MEMBERS_TO_PROJECT"
      refusal={t("You don't have permission to add members to this Task Board.")}
      onAdd={(members) => addProjectMembers(project, members, entityManager)}
    />
  )
}
