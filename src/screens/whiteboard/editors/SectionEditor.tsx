import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { saveText } from '../../../models/twoWriters/saveText'
import { getWords } from '../../../text/richText/draftContent'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { lineDirections } from '../../../ui/richtext/lineDirections'
import { Colors } from '../../../ui/theme/Colors'
import { TextInputAccessoryView } from '../../../ui/widgets/TextInputAccessoryView'
import { EditorFrame } from './EditorFrame'
import { MainInput } from './MainInput'
import { beginTitle, saveTitle, useEdit } from './useEdit'
import { type EditorProps, useEditing } from './useEditing'

/** The title of a section, and what stands under it. */
export function SectionEditor(props: EditorProps) {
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
      keepsFocus
    >
      <MainInput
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
