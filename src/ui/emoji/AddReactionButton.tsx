import type { GestureResponderEvent } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { device } from '../../platform/device'
import { FontIcon } from '../icons/FontIcon'
import { IconButton, type IconButtonProps } from '../kit/IconButton'
import { theme } from '../kit/theme'

interface AddReactionButtonProps extends Partial<Omit<IconButtonProps, 'onPress'>> {
  /** Its owner shows the picker. */
  onButtonPress: (event: GestureResponderEvent) => void
}

const ICON_SIZE = device.isTablet ? 24 : 18

/** The look of the buttons that stand beside what somebody wrote. */
export const entryButton = {
  iconSize: ICON_SIZE,
  size: ICON_SIZE + 8,
  color: theme.colors.quiet,
}

/** Asks for an emoji to react with. */
export function AddReactionButton({ onButtonPress, ...rest }: AddReactionButtonProps) {
  const { t } = useTranslation()
  return (
    <IconButton
      icon={({ size, color }) => <FontIcon name="emoji_reaction" size={size} color={color} />}
      label={t('Add reaction')}
      {...entryButton}
      {...rest}
      onPress={onButtonPress}
    />
  )
}
