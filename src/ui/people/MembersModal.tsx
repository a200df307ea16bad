export type MembersModalView =
  | 'ADD_MEMBERS_TO_PROJECT'
  | 'ADD_MEMBERS_TO_PAPER'
  | 'ADD_MEMBERS_TO_PROJECT_BOARD'
  | 'ASSIGN_MEMBERS_TO_TASK'

export interface MembersModalProps {
  isVisible: boolean
  onCloseModal: () => void
  viewType: MembersModalView
  /** Users in the order in which they were ticked, addresses in that of their chips. */
  onSaveChanges: (selectedUserIds: string[], emailAddresses: string[]) => void
  selectableUserIds: readonly string[]
  hasContacts?: boolean
  disallowDuplicateEmailAddresses?: boolean
  existingEmailAddresses?: readonly string[]
  /** Offered while assigning. */
  onPressAddMembersToProject?: (() => void) | null
}

/** Where the user picks people, from a list or by their addresses. */
export function MembersModal(_: MembersModalProps) {
  return null
}
