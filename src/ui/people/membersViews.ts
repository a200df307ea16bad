import type { TextKey } from '../../i18n/tables'

export type MembersModalView =
  | 'ADD_MEMBERS_TO_PROJECT'
  | 'ADD_MEMBERS_TO_PAPER'
  | 'ADD_MEMBERS_TO_PROJECT_BOARD'
  | 'ASSIGN_MEMBERS_TO_TASK'

interface ViewTexts {
  title: TextKey
  /** Shown where nobody is left to choose. */
  empty: TextKey
  header: TextKey
  headerWithoutContacts: TextKey
}

const adding = {
  title: 'Add Members',
  header: 'Add members from your contacts, or by email:',
  headerWithoutContacts: 'Add members by email address:',
} as const

export const membersViews: Readonly<Record<MembersModalView, ViewTexts>> = {
  ADD_MEMBERS_TO_PROJECT: {
    ...adding,
    empty: 'All available contacts are already members of this Task Board',
  },
  ADD_MEMBERS_TO_PAPER: {
    ...adding,
    empty: 'All available contacts are already members of this Mind Map',
  },
  ADD_MEMBERS_TO_PROJECT_BOARD: {
    ...adding,
    empty: 'All available contacts are already members of this Whiteboard',
  },
  ASSIGN_MEMBERS_TO_TASK: {
    title: 'Add Assignees',
    empty: 'All available users are already assigned to this task',
    header: 'Select users to assign:',
    headerWithoutContacts: 'Select users to assign:',
  },
}
