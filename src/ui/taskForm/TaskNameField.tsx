import type { Ref } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { keyboard } from '../../platform/keyboard'
import { Button } from '../kit/Button'
import { useKeyboard } from '../kit/useKeyboard'
import { useTheme } from '../kit/useTheme'
import { modalStyles } from '../modals/modalStyles'
import { InputAccessory } from '../widgets/InputAccessory'
import { TextInputAccessoryView } from '../widgets/TextInputAccessoryView'

interface TaskNameFieldProps {
  value: string
  onChange: (name: string) => void
  onSubmit?: () => void
  isWrong: boolean
  ref?: Ref<TextInput>
}

const BAR = 'task-modal'

export function TaskNameField({ value, onChange, onSubmit, isWrong, ref }: TaskNameFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { height, barHeight } = useKeyboard()
  return (
    <>
      <TextInputAccessoryView
        ref={ref}
        autoFocus
        inputAccessoryViewID={BAR}
        aria-label={t('Task name')}
        aria-invalid={isWrong}
        placeholder={t('Task name')}
        placeholderTextColor={colors.quiet}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        // Browsers don't know `submitBehavior`.
        blurOnSubmit={!onSubmit}
        style={[modalStyles.textInput, styles.input, isWrong && styles.wrong]}
      />
      {/* A keyboard on the desk can't be hidden. */}
      <InputAccessory nativeID={BAR} hidden={height <= barHeight}>
        <Button label={t('DONE')} onPress={() => keyboard.dismiss()} style={styles.done} />
      </InputAccessory>
    </>
  )
}

const styles = StyleSheet.create({
  input: { borderBottomWidth: 1, borderBottomColor: '#d5d5d5' },
  wrong: { borderBottomColor: '#d32f2f' },
  done: { marginStart: 'auto', minHeight: 44 },
})
