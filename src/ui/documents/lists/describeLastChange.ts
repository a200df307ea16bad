import type { EntityManager } from '../../../entities/EntityManager'
import { DateUtils } from '../../../i18n/DateUtils'
import type { Translate } from '../../../i18n/lookup'
import { withinSentence } from '../../../i18n/withinSentence'
import type { DocumentModel } from '../../../models/documents/DocumentModel'
import { clipText } from '../../../text/clipText'
import { keepOrder } from '../../../text/keepOrder'
import type { DocumentView } from './documentViews'

const LONGEST_NAME = 30

/** Who has changed or archived a document last, and when; nothing where that isn't known. */
export function describeLastChange(
  document: DocumentModel,
  view: DocumentView,
  t: Translate,
  entityManager: EntityManager,
): string | null {
  const isArchive = view === 'ARCHIVED'
  const at = document.get(isArchive ? 'archivedAt' : 'lastUpdatedAt')
  if (!at) return null
  const isNamed = DateUtils.isNamedDay(at)
  const userId = document.get(isArchive ? 'archivedBy' : 'lastUpdatedBy')
  const name = keepOrder(clipText(getName(userId, t, entityManager), LONGEST_NAME))
  const date = withinSentence(DateUtils.getFormattedDateShort(t, at))
  return isArchive
    ? t(isNamed ? 'Archived by {{name}}, {{date}}' : 'Archived by {{name}} on {{date}}', {
        name,
        date,
      })
    : t(isNamed ? 'Last Updated by {{name}}, {{date}}' : 'Last Updated by {{name}} on {{date}}', {
        name,
        date,
      })
}

function getName(
  userId: string | null | undefined,
  t: Translate,
  entityManager: EntityManager,
): string {
  // The service itself.
  if (userId === null) return 'Tovra'
  if (userId && userId === entityManager.user?.id) return withinSentence(t('You'))
  const user = entityManager.getCollection('USER').get(userId)
  return user?.getDisplayName() ?? t('an unknown user')
}
