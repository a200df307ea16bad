/*
 * Tells how the transfer of a document was requested, answered or canceled. Each function passes
 * the same two values from getNames to its text. What kind of document it is stands in the
 * wording, so the requests and the cancellation first choose a text by kind, while the answers do
 * without it.
 */
import type { Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

/**
 * One field holds the document's markup whatever its kind, and the keys must match the
 * placeholders in all the texts below.
 */
const getNames = ({ sourceUserEntityXml, documentEntityXml }: NotificationData) => ({
  userName: sourceUserEntityXml,
  entityLabel: documentEntityXml,
})

/** Documents that are offered to the user, or that the user offers to somebody. */
export const transferSentences: Sentences<NotificationData> = {
  PROJECT_TRANSFER_CREATED: (data, t) =>
    t('{{userName}} wants to transfer the Task Board {{entityLabel}} to you.', getNames(data)),
  DOCUMENT_TRANSFER_CREATED: (data, t) => {
    switch (data.documentType) {
      case 'PAPER':
        return t(
          '{{userName}} wants to transfer the Mind Map {{entityLabel}} to you.',
          getNames(data),
        )
      case 'PROJECT_BOARD':
        return t(
          '{{userName}} wants to transfer the Whiteboard {{entityLabel}} to you.',
          getNames(data),
        )
      // A missing or different type is told as a Task Board, in the same words as
      // PROJECT_TRANSFER_CREATED.
      default:
        return t(
          '{{userName}} wants to transfer the Task Board {{entityLabel}} to you.',
          getNames(data),
        )
    }
  },
  DOCUMENT_TRANSFER_ACCEPTED: (data, t) =>
    t('{{userName}} accepted the transfer request for {{entityLabel}}.', getNames(data)),
  DOCUMENT_TRANSFER_REJECTED: (data, t) =>
    t('{{userName}} rejected the transfer request for {{entityLabel}}.', getNames(data)),
  // Here the kind shows in which id is filled, not in documentType. The mind map is checked first,
  // and with neither id it is a Task Board.
  DOCUMENT_TRANSFER_CANCELED: (data, t) => {
    if (data.paperId) {
      return t(
        '{{userName}} sent you a Mind Map transfer request for {{entityLabel}} but it has been canceled.',
        getNames(data),
      )
    }
    return data.projectBoardId
      ? t(
          '{{userName}} sent you a Whiteboard transfer request for {{entityLabel}} but it has been canceled.',
          getNames(data),
        )
      : t(
          '{{userName}} sent you a Task Board transfer request for {{entityLabel}} but it has been canceled.',
          getNames(data),
        )
  },
}
