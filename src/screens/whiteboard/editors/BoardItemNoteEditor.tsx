import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useRteInputState } from '../../../ui/richtext/RteInput'
import { EditorFrame } from './EditorFrame'
import { MainInput } from './MainInput'
import { type EditorProps, useEditing } from './useEditing'

/** A note is written on its own colour. */
export function BoardItemNoteEditor(props: EditorProps) {
  const { item } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [text, setText] = useRteInputState()
  const { done, cancel } = useEditing(props, {
    isChanged: text !== undefined,
    save: () => text && item.setText(entityManager, text),
  })
  return (
    <EditorFrame
      title={t('Sticky note')}
      closeLabel={t('Cancel')}
      onClose={cancel}
      onDone={done}
      backgroundColor={item.get('stroke')}
    >
      <MainInput item={item} onChange={setText} placeholder={t('Tap here to enter text...')} />
    </EditorFrame>
  )
}
