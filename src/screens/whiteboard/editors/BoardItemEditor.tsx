import { type ComponentType, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isEqual } from '../../../app/isEqual'
import { useTranslation } from '../../../i18n/useTranslation'
import { saveText } from '../../../models/saveText'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { findOfType, isCollection, onlySeen } from '../../../models/whiteboards/whiteboardItemKinds'
import { getWords } from '../../../text/richText/draftContent'
import type { DraftContent } from '../../../text/richText/types'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { lineDirections } from '../../../ui/richtext/lineDirections'
import { RteInput } from '../../../ui/richtext/RteInput'
import { hasItemRight } from '../../../ui/rights/whiteboardRights'
import { Colors } from '../../../ui/theme/Colors'
import { TextInputAccessoryView } from '../../../ui/widgets/TextInputAccessoryView'
import { NothingToEdit } from '../panels/NothingToEdit'
import { CollectionEditor } from './CollectionEditor'
import { EditorFrame } from './EditorFrame'
import { ListEditor } from './ListEditor'
import { MainInput } from './MainInput'
import { BoardItemNoteEditor, NameEditor } from './NameEditor'
import { beginTitle, saveTitle, useEdit } from './useEdit'
import { type EditorProps, useEditing } from './useEditing'

/** The editor for what an item holds. */
export function BoardItemEditor(props: EditorProps) {
  const editor = findEditor(props.item)
  if (editor) return <editor.Content {...props} />
  return (
    <EditorFrame onClose={props.onClose}>
      <NothingToEdit />
    </EditorFrame>
  )
}

export const hasMainInput = (item: ProjectBoardItemModel): boolean =>
  findEditor(item)?.hasMainInput ?? false

interface Editor {
  Content: ComponentType<EditorProps>
  /** It has one field, a `MainInput`, which whoever opens it or makes such an item writes in at once. */
  hasMainInput: boolean
}

const findEditor = (item: ProjectBoardItemModel): Editor | null | undefined =>
  isCollection(item) ? ofCollections : findOfType(editors, item.getType())

const ofCollections: Editor = { Content: CollectionEditor, hasMainInput: false }
const ofCards: Editor = { Content: CardEditor, hasMainInput: true }

const editors: Readonly<Record<ProjectBoardItemType, Editor | null>> = {
  note: { Content: BoardItemNoteEditor, hasMainInput: true },
  text: { Content: TextEditor, hasMainInput: true },
  list: { Content: ListEditor, hasMainInput: false },
  section: { Content: SectionEditor, hasMainInput: false },
  flowchart: { Content: FlowchartEditor, hasMainInput: true },
  paper: ofCards,
  project: ofCards,
  project_board: ofCards,
  image: null,
  attachment: null,
  link: null,
  ...onlySeen,
}

function FlowchartEditor(props: EditorProps) {
  const { t } = useTranslation()
  return <NameEditor {...props} title={t('Flowchart')} />
}

function CardEditor(props: EditorProps) {
  const { t } = useTranslation()
  return <NameEditor {...props} title={t('Item name')} />
}

/** Free text. Whoever leaves the field has done with it, except for the buttons above. */
function TextEditor(props: EditorProps) {
  const { item } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [edit, setEdit] = useEdit(item, () => beginTitle(item))
  const { title } = edit
  /** What the user has written when it was stored last, and what stood there before and then. */
  const last = useRef({ written: edit.begun, before: edit.begun, stored: undefined as unknown })
  const hasFocus = useRef(false)
  const isOurs = () =>
    last.current.stored !== undefined && isEqual(item.getText(), last.current.stored)
  const isUnsaved = () => title !== undefined && title !== last.current.written
  const { buttons, done } = useEditing(props, {
    edit: { title, begun: last.current.written },
    isChanged: isUnsaved(),
    written: title && getWords(title),
    save() {
      // Once for each text: others may have written there since.
      if (!title || !isUnsaved()) return
      const { written: begun } = last.current
      const before = isOurs() ? last.current.before : beginTitle(item).begun
      saveTitle(item, { title, begun }, entityManager)
      last.current = { written: title, before, stored: item.getText() }
    },
    // Whoever has left the app and come back gets the text of before, too, unless others wrote there.
    undo() {
      const { stored: begun, before } = last.current
      if (isOurs()) saveTitle(item, { title: before, begun: begun as DraftContent }, entityManager)
    },
    hasCancel: true,
    savesAlways: true,
  })
  const latest = useRef(done)
  latest.current = done
  const endEditing = () => {
    hasFocus.current = false
    // By then it is known what has the focus now.
    setTimeout(() => {
      if (!hasFocus.current && hasItemRight(item, 'edit', entityManager)) latest.current()
    })
  }
  const follow = () => {
    hasFocus.current = true
  }
  return (
    <View onFocus={follow} style={{ flex: 1 }}>
      <EditorFrame title={t('Text')} {...buttons}>
        <MainInput
          item={item}
          written={title}
          onChange={(text) => setEdit({ ...edit, title: text })}
          onEndEditing={endEditing}
        />
      </EditorFrame>
    </View>
  )
}

/** The title of a section, and what stands under it. */
function SectionEditor(props: EditorProps) {
  const { item } = props
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const [edit, setEdit] = useEdit(item, () => {
    const before = item.getDescription() ?? ''
    return { ...beginTitle(item), before, description: before }
  })
  const { title, before, description } = edit
  const isDescribed = description !== before
  const { buttons } = useEditing(props, {
    edit,
    isChanged: title !== undefined || isDescribed,
    written: [title && getWords(title), isDescribed && description].filter(Boolean).join('\n'),
    save() {
      saveTitle(item, edit, entityManager)
      const texts = { begun: before, mine: description }
      if (isDescribed) saveText(item, 'description', texts, entityManager)
    },
  })
  return (
    <EditorFrame
      title={t('Section')}
      {...buttons}
      backgroundColor={item.get('fill') || Colors.background}
    >
      <RteInput
        item={item}
        written={title}
        onChange={(text) => setEdit((now) => ({ ...now, title: text }))}
        placeholder={t('Tap here to enter text...')}
      />
      <Text aria-hidden style={[typography.subtitle1, styles.label, { color: colors.onSurface }]}>
        {t('Description')}
      </Text>
      <TextInputAccessoryView
        multiline
        inputAccessoryViewID="section-desc-input"
        aria-label={t('Description')}
        placeholder={t('Write a description...')}
        placeholderTextColor={colors.quiet}
        value={description}
        onChangeText={(text) => setEdit((now) => ({ ...now, description: text }))}
        style={[typography.body1, styles.description, { color: colors.onSurface }]}
      />
    </EditorFrame>
  )
}

const styles = StyleSheet.create({
  label: { paddingTop: space.group, textAlign: 'center', fontWeight: 'bold' },
  description: {
    minHeight: 120,
    paddingHorizontal: 20,
    paddingVertical: space.part,
    textAlignVertical: 'top',
    // Lets it grow with its text in a browser, as it does on phones.
    ...{ fieldSizing: 'content' },
    ...lineDirections,
  },
})
