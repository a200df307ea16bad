import { showToast } from '../../platform/toasts'
import type { DocumentAttributes, DocumentModel } from './DocumentModel'

/** What the document raises once the server has done what it was asked for. */
export const loadedEvents = {
  importLoading: 'import:loaded',
  membersLoading: 'members:loaded',
} as const

/** Content of a template, or new members, that the server is adding to a document. */
export type Preparation = keyof typeof loadedEvents

/** Marks the document as waiting for the answer to a message. Gives what that answer has to call. */
export function markAsPreparing(
  document: DocumentModel<DocumentAttributes>,
  preparation: Preparation,
  describeEnd: () => string,
): () => void {
  document[preparation] = true
  return () => {
    document[preparation] = false
    document.trigger(loadedEvents[preparation])
    showToast(describeEnd(), 'short')
  }
}
