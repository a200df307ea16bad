import type { TextKey } from '../../../i18n/tables'
import type { SortOption } from '../../../models/documents/documentOrders'

/** Which of the user's documents a list shows. */
export type DocumentView = 'ACTIVE' | 'ARCHIVED' | 'TEMPLATES'

export const viewLabels: Readonly<Record<DocumentView, TextKey>> = {
  ACTIVE: 'Active',
  ARCHIVED: 'Archived',
  TEMPLATES: 'Templates',
}

export const sortLabels: Readonly<Record<SortOption, TextKey>> = {
  custom: 'Custom',
  alphabetical: 'Alphabetical',
  created: 'Recently created',
  opened: 'Recently opened by me',
  updated: 'Recently updated',
}
