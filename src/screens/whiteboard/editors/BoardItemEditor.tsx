import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { NothingToEdit } from '../panels/NothingToEdit'
import { BoardItemNoteEditor } from './BoardItemNoteEditor'
import { CollectionEditor } from './CollectionEditor'
import { EditorFrame } from './EditorFrame'
import { ListEditor } from './ListEditor'
import { NameEditor } from './NameEditor'
import { SectionEditor } from './SectionEditor'
import { TextEditor } from './TextEditor'
import type { EditorProps } from './useEditing'

const names: Partial<Record<ProjectBoardItemType, TextKey>> = {
  flowchart: 'Flowchart',
  paper: 'Item name',
  project: 'Item name',
  project_board: 'Item name',
}

const COLLECTIONS: ReadonlySet<ProjectBoardItemType> = new Set([
  'note',
  'image',
  'attachment',
  'link',
])

/** The editor for what an item holds. */
export function BoardItemEditor(props: EditorProps) {
  const { t } = useTranslation()
  const type = props.item.getType()
  const name = names[type]
  if (props.item.isGroup() && COLLECTIONS.has(type)) return <CollectionEditor {...props} />
  if (type === 'note') return <BoardItemNoteEditor {...props} />
  if (type === 'list') return <ListEditor {...props} />
  if (type === 'text') return <TextEditor {...props} />
  if (type === 'section') return <SectionEditor {...props} />
  if (name) return <NameEditor {...props} title={t(name)} />
  return (
    <EditorFrame onClose={props.onClose}>
      <NothingToEdit />
    </EditorFrame>
  )
}
