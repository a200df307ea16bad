import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import { showToast } from '../../platform/toasts'
import type { ProcessedCallback } from '../../sync/messages'
import type { DocumentModel } from './DocumentModel'
import type { DocumentAttributes } from './documentAttributes'

/** What the document raises once the server has done what it was asked for. */
export const loadedEvents = {
  importLoading: 'import:loaded',
  membersLoading: 'members:loaded',
} as const

/** Content of a template, or new members, that the server is adding to a document. */
export type Preparation = keyof typeof loadedEvents

const refusals = {
  importLoading: 'The content of the template could not be added to {{name}}.',
  membersLoading: 'The members could not be added to {{name}}.',
} satisfies Record<Preparation, TextKey>

/** Marks the document as waiting for the answer to a message. Gives what that answer has to call. */
export function markAsPreparing(
  document: DocumentModel<DocumentAttributes>,
  preparation: Preparation,
  describeEnd: () => string,
): ProcessedCallback {
  document[preparation] = true
  return (status) => {
    document[preparation] = false
    document.trigger(loadedEvents[preparation])
    if (status === 200) showToast(describeEnd(), 'short')
    else if (status)
      showToast(i18n.t(refusals[preparation], { name: document.get('name') }), 'long')
  }
}
