/*
 * Turns a table of texts that go by event into a text builder for one kind of documents. Each text
 * becomes a function that fills it from a notification's data, and createTextBuilder gets these
 * functions under the same event keys. The values come in three layers, of which a later one wins:
 * the source user, the document's names, and what getValues adds for the event.
 */
import type { TextValues, Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'
import { valueXml } from '../../../i18n/valueXml'
import { type GetLabel, getVisibilityLabel } from '../../documents/documentLabels'
import { createTextBuilder, type Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

type DocumentTexts = {
  /** By what happened to the document. */
  texts: Readonly<Record<string, TextKey>>
  /** The document's present and former name, as its texts call them. */
  getNames(data: NotificationData): TextValues
  getPermissionGroupLabel: GetLabel
}

/** Builds what is told of one kind of documents. */
export function createDocumentTextBuilder(options: DocumentTexts) {
  const { texts, getNames, getPermissionGroupLabel } = options
  // For MEMBER_ADDED and INVITE_TO_PRESENTATION the userName from here replaces the source user,
  // so these values have to be spread last.
  const getValues = (data: NotificationData, t: Translate): TextValues => {
    switch (data.type) {
      case 'MEMBER_ADDED':
        return { userName: data.addedByUserEntityXml }
      case 'INVITE_TO_PRESENTATION':
        return { userName: data.presenterUserEntityXml }
      case 'VISIBILITY_UPDATED':
        return { visibility: valueXml(getVisibilityLabel(data.visibility ?? '', t)) }
      case 'MEMBER_PERMISSION_GROUP_UPDATED':
        return { permissionGroup: valueXml(getPermissionGroupLabel(data.permissionGroup ?? '', t)) }
      default:
        return {}
    }
  }
  const sentences = Object.entries(texts).map(([type, text]) => [
    type,
    (data: NotificationData, t: Translate) =>
      t(text, { userName: data.sourceUserEntityXml, ...getNames(data), ...getValues(data, t) }),
  ])
  return createTextBuilder<NotificationData>(
    Object.fromEntries(sentences) as Sentences<NotificationData>,
  )
}
