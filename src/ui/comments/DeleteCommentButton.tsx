import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { entryButton } from '../emoji/AddReactionButton'
import { FontIcon } from '../icons/FontIcon'
import { IconButton } from '../kit/IconButton'

/** Stands beside the button that adds a reaction. */
export function DeleteCommentButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <IconButton
      icon={({ size, color }) => <FontIcon name="delete" size={size} color={color} />}
      label={t('Delete comment')}
      {...entryButton}
      onPress={onPress}
      style={styles.apart}
    />
  )
}

// Beside another button, each needs the room of a finger.
const styles = StyleSheet.create({ apart: { marginStart: 18 } })
