import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { Touchable } from '../../ui/kit/Touchable'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'

export const REFRESH_BANNER_HEIGHT = 48

interface RefreshBannerProps {
  isVisible: boolean
  onPressRefresh: () => void
}

/** Tells that something has arrived which the list doesn't show yet. */
export function RefreshBanner({ isVisible, onPressRefresh }: RefreshBannerProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  if (!isVisible) return null
  return (
    <Touchable
      onPress={onPressRefresh}
      style={[styles.banner, { backgroundColor: colors.surface, borderBottomColor: colors.line }]}
    >
      <Text numberOfLines={1} style={[typography.body2, styles.text, { color: colors.onSurface }]}>
        {t('New updates available')}
      </Text>
      <MaterialIcon name="refresh" size={18} color="#8f8f8f" />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  banner: {
    height: REFRESH_BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.part,
    paddingHorizontal: space.edge,
    borderBottomWidth: 1,
  },
  text: { flexShrink: 1 },
})
