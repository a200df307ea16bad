import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import type { Navigation } from '../kit/navigation'
import { Toast } from '../widgets/Toast'

const reasons: Partial<Record<string, TextKey>> = {
  PROJECT: 'The Task Board was deleted!',
  PAPER: 'You no longer have access to this Mind Map',
}

/** Leads whoever looks at a document that has gone home, and tells them why. */
export function leaveGoneDocument(
  document: DocumentModel,
  navigation: Pick<Navigation, 'reset'>,
): void {
  navigation.reset([{ routeName: 'Home' }])
  const isBoardTemplate = document.entityType === 'PROJECT' && document.isTypeTemplate()
  const reason = isBoardTemplate
    ? 'The template was deleted!'
    : reasons[document.entityType as string]
  if (reason) Toast.show(i18n.t(reason))
}
