import { useMemo } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { WebPage } from '../../platform/webPage'
import { useEntityManager } from '../base/useEntityManager'
import { readEditorMessage } from './editorMessage'
import { openLink } from './openLink'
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
