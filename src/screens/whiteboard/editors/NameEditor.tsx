import { useTranslation } from '../../../i18n/useTranslation'
import { getWords } from '../../../text/richText/draftContent'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { EditorFrame, type EditorFrameProps } from './EditorFrame'
import { MainInput } from './MainInput'
import { beginTitle, saveTitle, useEdit } from './useEdit'
import { type EditorProps, useEditing } from './useEditing'

interface NameEditorProps extends EditorProps, Pick<EditorFrameProps, 'title' | 'backgroundColor'> {
  hasCancel?: boolean
  placeholder?: string
}

/**
 * The words on an item that says nothing else. The document that a card stands for keeps its name.
 */
export function NameEditor({ item, onClose, hasCancel, placeholder, ...frame }: NameEditorProps) {
  const entityManager = useEntityManager()
  const [edit, setEdit] = useEdit(item, () => beginTitle(item))
  const { title } = edit
  const { buttons } = useEditing(
    { item, onClose },
    {
      edit,
      isChanged: title !== undefined,
      written: title && getWords(title),
      save: () => saveTitle(item, edit, entityManager),
      hasCancel,
    },
  )
  return (
    <EditorFrame {...frame} {...buttons} keepsFocus>
      <MainInput
        item={item}
        written={title}
        onChange={(text) => setEdit({ ...edit, title: text })}
        placeholder={placeholder}
      />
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
      hasCancel
      backgroundColor={props.item.get('stroke')}
      placeholder={t('Tap here to enter text...')}
    />
  )
}
