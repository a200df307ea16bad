import { useTranslation } from '../../i18n/useTranslation'
import type { UserModel } from '../../models/people/UserModel'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { useTheme } from '../kit/useTheme'

interface RemoveButtonProps {
  user: UserModel
  onRemove?: (user: UserModel) => void
  disabled: boolean
}

/** Takes somebody off a list. */
export function RemoveButton({ user, onRemove, disabled }: RemoveButtonProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <CircleIconButton
      label={t('Remove {{name}}', { name: user.get('fullname') })}
      iconName="close"
      iconColor={colors.outline}
      disabled={disabled}
      onPress={() => onRemove?.(user)}
    />
  )
}
