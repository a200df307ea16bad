import { useMemo } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import { WebPage } from '../../platform/webPage'
import { useEntityManager } from '../base/useEntityManager'
import { getNavigation } from '../kit/screen/navigation'
import { External } from '../markup/External'
import { readEditorMessage } from './editorMessage'
import { previewPage } from './pages'

interface NotesPreviewProps {
  html: string
  placeholder: string
  /** A press on the page begins the first notes. Nothing for who may only read. */
  onEdit: (() => void) | null
}

/** Notes to read. */
export function NotesPreview({ html, placeholder, onEdit }: NotesPreviewProps) {
  const { t, i18n } = useTranslation()
  const store = useEntityManager()
  const label = t('Notes')
  const { language } = i18n
  const mayEdit = onEdit !== null
  const data = useMemo(
    () => ({ html, placeholder, language, label, mayEdit }),
    [html, placeholder, language, label, mayEdit],
  )
  const hear = (text: string) => {
    const message = readEditorMessage(text)
    if (message?.action === 'open') openLink(message.url, store)
    if (message?.action === 'edit') onEdit?.()
  }
  return <WebPage page={previewPage} data={data} onMessage={hear} label={label} />
}

/** Links into the service's own web app open the screen that shows the same. */
function openLink(url: string, entityManager: EntityManager): void {
  External.openBrowser({
    type: 'THIRD_PARTY',
    path: url,
    navigation: getNavigation(),
    entityManager,
  })
}
