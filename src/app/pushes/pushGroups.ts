import type { TextKey } from '../../i18n/tables'

/** Notifications that Android folds under one summary, which has the id of its group. */
export interface NotificationGroup {
  id: string
  title: TextKey
}

export const GROUPS = {
  reminders: { id: 'brisko_reminders', title: 'You have new reminders' },
  general: { id: 'brisko_general', title: 'You have new notifications' },
} satisfies Record<string, NotificationGroup>
