import type { Translate } from '../../i18n/lookup'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import type { TopBarTagProps } from './TopBarTag'

const BLUE_TAG = { backgroundColor: '#337ab7', textColor: '#fff' }

/** Tells in the top bar that a document isn't in everyday use. */
export function getDocumentTag(document: DocumentModel, t: Translate): TopBarTagProps | null {
  if (document.isTypeTemplate()) return { text: t('TEMPLATE'), ...BLUE_TAG }
  if (!document.isArchived()) return null
  return { text: t('ARCHIVED'), backgroundColor: '#f0ad4e', textColor: '#fff' }
}

/** On the document itself the bar also tells that everybody may see it. */
export const getOpenDocumentTag = (document: DocumentModel, t: Translate): TopBarTagProps | null =>
  getDocumentTag(document, t) ?? (document.isPublic() ? { text: t('PUBLIC'), ...BLUE_TAG } : null)
