import { useTranslation } from '../../../i18n/useTranslation'
import { NameEditor } from './NameEditor'
import type { EditorProps } from './useEditing'

/** A note is written on its own colour. */
export function BoardItemNoteEditor(props: EditorProps) {
  const { t } = useTranslation()
  return (
    <NameEditor
      {...props}
      title={t('Sticky note')}
      closeLabel={t('Cancel')}
      backgroundColor={props.item.get('stroke')}
      placeholder={t('Tap here to enter text...')}
    />
  )
}
