import type { ReactNode, Ref } from 'react'
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { toOneLine } from '../../text/toOneLine'
import { Button } from '../kit/Button'
import { useBackButton } from '../kit/screen/useBackButton'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { InputAccessory } from '../widgets/InputAccessory'
import { TextInputAccessoryView } from '../widgets/TextInputAccessoryView'

interface BarFieldProps extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  /** Names its bar. */
  id: string
  onFocus?: () => void
  onBlur?: () => void
  onCancel: () => void
  /** For the back button, where it isn't to cancel. */
  onBack?: () => void
  /** Stands first in the bar, in place of the button that cancels. */
  firstAction?: ReactNode
  /** The buttons that keep what has been typed. */
  actions: ReactNode
  ref?: Ref<TextInput>
}

/**
 * A field that has its buttons in a bar above the keyboard. It opens with the focus, and the back button then
 * closes it, unless it always stands there.
 */
export function BarField({
  id,
  onCancel,
  onBack = onCancel,
  firstAction,
  actions,
  style,
  autoFocus = true,
  value,
  ...field
}: BarFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useBackButton(autoFocus, onBack)
  return (
    <>
      <View style={styles.place}>
        <TextInputAccessoryView
          autoFocus={autoFocus}
          inputAccessoryViewID={id}
          placeholderTextColor={colors.quiet}
          selectionColor={colors.primary}
          {...field}
          value={value && toOneLine(value)}
          style={[typography.body1, styles.field, { color: colors.onSurface }, style]}
        />
      </View>
      <InputAccessory nativeID={id}>
        <View style={styles.bar}>
          {firstAction ?? <Button label={t('Cancel')} color={colors.problem} onPress={onCancel} />}
          <View style={styles.end}>{actions}</View>
        </View>
      </InputAccessory>
    </>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  field: { minHeight: 48, padding: 0 },
  bar: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: space.part,
  },
  // Where it is narrow, they stand in a line of their own.
  end: { flexDirection: 'row', flexWrap: 'wrap', gap: space.part, marginStart: 'auto' },
})
