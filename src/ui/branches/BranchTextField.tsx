import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../kit/Button'
import { scale } from '../kit/scale'
import { space } from '../kit/tokens'
import { useBackButton } from '../kit/useBackButton'
import { useTheme } from '../kit/useTheme'
import { InputAccessory } from '../widgets/InputAccessory'
import { TextInputAccessoryView } from '../widgets/TextInputAccessoryView'

interface BranchTextFieldProps {
  text: string
  onChangeText: (text: string) => void
  onSave: (event?: unknown) => void
  onCancel: (event?: unknown) => void
  onDelete: (event?: unknown) => void
}

const BAR = 'paper-item-input'

/** Takes the place of a branch's text while it is edited, with a bar above the keyboard. */
export function BranchTextField({
  text,
  onChangeText,
  onSave,
  onCancel,
  onDelete,
}: BranchTextFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useBackButton(true, onCancel)
  return (
    <>
      <View style={styles.place}>
        <TextInputAccessoryView
          autoFocus
          inputAccessoryViewID={BAR}
          aria-label={t('Branch')}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={onSave}
          returnKeyType="done"
          selectionColor={colors.primary}
          style={[styles.field, { color: colors.onSurface }]}
        />
      </View>
      <InputAccessory nativeID={BAR}>
        <View style={styles.bar}>
          <Button label={t('Delete')} color={colors.problem} onPress={onDelete} />
          <View style={styles.end}>
            <Button label={t('Cancel')} onPress={onCancel} />
            <Button label={t('Save')} disabled={text === ''} onPress={onSave} />
          </View>
        </View>
      </InputAccessory>
    </>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  field: { minHeight: 30, fontSize: scale(16), lineHeight: scale(20), padding: 0 },
  bar: {
    flexGrow: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: space.part,
  },
  end: { flexDirection: 'row', gap: space.part },
})
