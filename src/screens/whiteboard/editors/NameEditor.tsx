import { useTranslation } from '../../../i18n/useTranslation'
import { getWords } from '../../../text/richText/draftContent'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useRteInputState } from '../../../ui/richtext/RteInput'
import { EditorFrame, type EditorFrameProps } from './EditorFrame'
import { MainInput } from './MainInput'
import { type EditorProps, useEditing } from './useEditing'

interface NameEditorProps
  extends EditorProps,
    Pick<EditorFrameProps, 'title' | 'closeLabel' | 'backgroundColor'> {
  placeholder?: string
}

/**
 * The words on an item that says nothing else. The document that a card stands for keeps its name.
 */
export function NameEditor({ item, onClose, placeholder, ...frame }: NameEditorProps) {
  const entityManager = useEntityManager()
  const [text, setText] = useRteInputState()
  const { done, cancel } = useEditing(
    { item, onClose },
    {
      isChanged: text !== undefined,
      written: text && getWords(text),
      save: () => text && item.setText(entityManager, text),
    },
  )
  return (
    <EditorFrame {...frame} onClose={cancel} onDone={done}>
      <MainInput item={item} onChange={setText} placeholder={placeholder} />
    </EditorFrame>
  )
}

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
