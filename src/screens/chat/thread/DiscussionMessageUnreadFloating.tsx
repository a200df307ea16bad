import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { elevation } from '../../../ui/kit/motion/elevation'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

/** Lies over a thread and leads to the first unread message. */
export function DiscussionMessageUnreadFloating({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Touchable
      onPress={onPress}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[styles.button, { backgroundColor: colors.surface }]}
    >
      <Text style={[typography.body2, { color: colors.quiet }]}>{t('View unread messages')}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 10,
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 32,
    borderRadius: 16,
    paddingHorizontal: space.edge,
    ...elevation(4),
  },
})
