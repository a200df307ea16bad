import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useRteInputState } from '../../../ui/richtext/RteInput'
import { EditorFrame } from './EditorFrame'
import { MainInput } from './MainInput'
import { type EditorProps, useEditing } from './useEditing'

/** The words on a card or a flowchart. The document that a card stands for keeps its name. */
export function NameEditor({ title, ...props }: EditorProps & { title: string }) {
  const { item } = props
  const entityManager = useEntityManager()
  const [text, setText] = useRteInputState()
  const { done, cancel } = useEditing(props, {
    isChanged: text !== undefined,
    save: () => text && item.setText(entityManager, text),
  })
  return (
    <EditorFrame title={title} onClose={cancel} onDone={done}>
      <MainInput item={item} onChange={setText} />
    </EditorFrame>
  )
}
