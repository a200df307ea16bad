import type { ProjectModel } from '../../models/boards/ProjectModel'

export interface ProjectMembersModalProps {
  project: ProjectModel
  isVisible: boolean
  onCloseModal: () => void
  hasContacts: boolean
  selectableUserIds: readonly string[]
}

/** Adds people to a task board. */
export function ProjectMembersModal(_: ProjectMembersModalProps) {
  return null
}
