import { useState } from 'react'
import { Analytics } from '../../../entities/Analytics'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DocumentModel } from '../../../models/documents/DocumentModel'
import { clipText } from '../../../text/clipText'
import { useEntityManager } from '../../base/useEntityManager'
import { mayEditDocument } from '../../rights/documentRights'
import { askFirst } from '../../widgets/askFirst'
import type { SectionSurroundings } from './DetailsSection'
import { SwitchSection } from './SwitchRow'

const MAX_NAME_LENGTH = 160

interface DocumentArchiveProps extends SectionSurroundings {
  document: DocumentModel
  label: string
  /** The question before the document is put away, or taken out again. */
  ask: (archived: boolean, name: string) => { title: string; message: string }
  /** Whether the switch moves when it is pressed, and not only after the answer. */
  showsAsked?: boolean
}

/** Puts a document away, or takes it out again. */
export function DocumentArchive({
  document,
  navigation,
  label,
  ask,
  showsAsked = false,
}: DocumentArchiveProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  // What the user is being asked about. Without a question, the switch shows the document's own state.
  const [asked, setAsked] = useState<boolean | null>(null)
  const isArchived = (showsAsked ? asked : null) ?? document.isArchived()

  const change = (archived: boolean) => {
    if (asked !== null) return
    setAsked(archived)
    const end = () => setAsked(null)
    const confirm = (held: DocumentModel) => {
      end()
      held.updateArchived(entityManager, archived)
      if (held.entityType === 'PAPER') {
        Analytics.trackEvent('Paper', archived ? 'Archive' : 'Unarchive')
      }
    }
    askFirst({
      entityManager,
      t,
      entity: document,
      isAllowed: (held) =>
        held.isArchived() !== archived &&
        mayEditDocument(held, 'update/archived', { entityManager, navigation, t }),
      ...ask(archived, clipText(document.get('name'), MAX_NAME_LENGTH)),
      canUndo: true,
      onConfirm: confirm,
      onCancel: end,
    })
  }
  return <SwitchSection icon="inbox" label={label} isOn={isArchived} onChange={change} />
}
