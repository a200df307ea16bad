import { useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { ModalBox } from '../../../ui/modals/ModalBox'
import { ModalLayer } from '../../../ui/modals/ModalLayer'
import { renderActions } from '../../../ui/modals/renderActions'
import { useIsOpen } from '../../../ui/modals/useIsOpen'

interface NotesModalProps {
  initialNotes: string
  /** The owner takes the dialog away once it has them. */
  onSaveChanges: (changes: { notes: string }) => void
  onCloseModal: () => void
}

const LINES = 8
const LINE_HEIGHT = 24

/** Asks for what a reminder is to say. */
export function NotesModal({ initialNotes, onSaveChanges, onCloseModal }: NotesModalProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [notes, setNotes] = useState(initialNotes)
  const isOpen = useIsOpen()
  const save = () => {
    if (isOpen.current) onSaveChanges({ notes })
  }
  return (
    <ModalLayer
      isVisible
      onClose={onCloseModal}
      place="scrolling"
      withKeyboardShift
      label={t('Notes')}
    >
      <ModalBox title={t('Notes')}>
        <TextInput
          autoFocus
          multiline
          numberOfLines={LINES}
          value={notes}
          onChangeText={setNotes}
          aria-label={t('Notes')}
          placeholder={t('Add reminder notes')}
          placeholderTextColor={colors.quiet}
          selectionColor={colors.primary}
          style={[
            typography.body1,
            styles.field,
            { color: colors.onSurface, borderColor: colors.outline },
          ]}
        />
        <View style={styles.actions}>
          {renderActions([
            { id: 'cancel', label: t('CANCEL'), onPress: onCloseModal },
            { id: 'done', label: t('DONE'), onPress: save },
          ])}
        </View>
      </ModalBox>
    </ModalLayer>
  )
}

const styles = StyleSheet.create({
  field: {
    height: LINES * LINE_HEIGHT + 2 * space.part,
    marginTop: space.part,
    padding: space.part,
    lineHeight: LINE_HEIGHT,
    borderWidth: 1,
    borderRadius: radius.field,
    textAlignVertical: 'top',
  },
  actions: { marginVertical: space.part },
})
