import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../kit/Button'
import { useTheme } from '../kit/useTheme'
import { BarField } from './BarField'

interface BranchTextFieldProps {
  text: string
  onChangeText: (text: string) => void
  onSave: (event?: unknown) => void
  onCancel: (event?: unknown) => void
  onDelete: (event?: unknown) => void
}

/** Takes the place of a branch's text while it is edited. */
export function BranchTextField({
  text,
  onChangeText,
  onSave,
  onCancel,
  onDelete,
}: BranchTextFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <BarField
      id="paper-item-input"
      aria-label={t('Branch')}
      value={text}
      onChangeText={onChangeText}
      onSubmitEditing={onSave}
      returnKeyType="done"
      onCancel={onCancel}
      firstAction={<Button label={t('Delete')} color={colors.problem} onPress={onDelete} />}
      actions={
        <>
          <Button label={t('Cancel')} onPress={onCancel} />
          <Button label={t('Save')} disabled={text === ''} onPress={onSave} />
        </>
      }
      style={styles.field}
    />
  )
}

const styles = StyleSheet.create({ field: { minHeight: 30, lineHeight: 20 } })
