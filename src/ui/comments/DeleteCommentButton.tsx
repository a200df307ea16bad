import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { device } from '../../platform/device'
import { FontIcon } from '../icons/FontIcon'
import { IconButton } from '../kit/IconButton'
import { theme } from '../kit/theme'

/** Stands beside the button that adds a reaction. */
export function DeleteCommentButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <IconButton
      icon={({ size, color }) => <FontIcon name="delete" size={size} color={color} />}
      label={t('Delete comment')}
      iconSize={ICON_SIZE}
      size={ICON_SIZE + 8}
      color={theme.colors.quiet}
      onPress={onPress}
      style={styles.apart}
    />
  )
}

const ICON_SIZE = device.isTablet ? 24 : 18

// Beside another button, each needs the room of a finger.
const styles = StyleSheet.create({ apart: { marginStart: 18 } })
