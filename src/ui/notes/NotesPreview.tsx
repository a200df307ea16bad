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
}

/** Notes to read. */
export function NotesPreview({ html, placeholder }: NotesPreviewProps) {
  const { t, i18n } = useTranslation()
  const store = useEntityManager()
  const label = t('Notes')
  const { language } = i18n
  const data = useMemo(
    () => ({ html, placeholder, language, label }),
    [html, placeholder, language, label],
  )
  const hear = (text: string) => {
    const message = readEditorMessage(text)
    if (message?.action === 'open') openLink(message.url, store)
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
