import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { lineDirections } from '../../../ui/richtext/lineDirections'
import { RteInput, useRteInputState } from '../../../ui/richtext/RteInput'
import { Colors } from '../../../ui/theme/Colors'
import { TextInputAccessoryView } from '../../../ui/widgets/TextInputAccessoryView'
import { EditorFrame } from './EditorFrame'
import { type EditorProps, useEditing } from './useEditing'

/** The title of a section, and what stands under it. */
export function SectionEditor(props: EditorProps) {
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
