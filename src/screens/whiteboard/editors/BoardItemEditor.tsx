import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isEqual } from '../../../app/isEqual'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { getWords } from '../../../text/richText/draftContent'
import { textToDraft } from '../../../text/richText/rteToDraft'
import type { DraftContent } from '../../../text/richText/types'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { lineDirections } from '../../../ui/richtext/lineDirections'
import { RteInput, useRteInputState } from '../../../ui/richtext/RteInput'
import { hasItemRight } from '../../../ui/rights/whiteboardRights'
import { Colors } from '../../../ui/theme/Colors'
import { TextInputAccessoryView } from '../../../ui/widgets/TextInputAccessoryView'
import { NothingToEdit } from '../panels/NothingToEdit'
import { CollectionEditor } from './CollectionEditor'
import { EditorFrame } from './EditorFrame'
import { ListEditor } from './ListEditor'
import { MainInput } from './MainInput'
import { BoardItemNoteEditor, NameEditor } from './NameEditor'
import { type EditorProps, useEditing } from './useEditing'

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

/** Free text. Whoever leaves the field has done with it, except for the buttons above. */
function TextEditor(props: EditorProps) {
  const { item } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [text, setText] = useRteInputState()
  const stored = useRef<DraftContent>(undefined)
  const before = useRef<unknown>(undefined)
  const hasFocus = useRef(false)
  const isOurs = () => stored.current !== undefined && isEqual(item.getText(), stored.current)
  const getShown = () => item.getShownText() || item.getName() || ''
  const { done, cancel } = useEditing(props, {
    isChanged: text !== undefined,
    written: text && getWords(text),
    save() {
      // Once for each text: others may have written there since.
      if (!text || text === stored.current) return
      if (!isOurs()) before.current = item.getText() ?? textToDraft(getShown())
      stored.current = text
      item.setText(entityManager, text)
    },
    // Whoever has left the app and come back gets the text of before, too, unless others wrote there.
    undo: () => isOurs() && item.setText(entityManager, before.current),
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
      <EditorFrame title={t('Text')} closeLabel={t('Cancel')} onClose={cancel} onDone={done}>
        <MainInput item={item} onChange={setText} onEndEditing={endEditing} />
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
  const [title, setTitle] = useRteInputState()
  const [before] = useState(() => item.getDescription() ?? '')
  const [description, setDescription] = useState(before)
  const isDescribed = description !== before
  const { done, cancel } = useEditing(props, {
    isChanged: title !== undefined || isDescribed,
    written: [title && getWords(title), isDescribed && description].filter(Boolean).join('\n'),
    save() {
      if (title) item.setText(entityManager, title)
      if (isDescribed) item.setDescription(entityManager, description)
    },
  })
  return (
    <EditorFrame
      title={t('Section')}
      onClose={cancel}
      onDone={done}
      backgroundColor={item.get('fill') || Colors.background}
    >
      <RteInput item={item} onChange={setTitle} placeholder={t('Tap here to enter text...')} />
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
        onChangeText={setDescription}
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
