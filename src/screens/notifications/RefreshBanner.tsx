import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { Touchable } from '../../ui/kit/Touchable'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'

export const REFRESH_BANNER_HEIGHT = 48

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

interface RefreshBannerProps {
  isVisible: boolean
  onPressRefresh: () => void
}

/**
 * Tells that something has arrived which the list doesn't show yet. A press takes it away, and the cards
 * move up: for a moment its place takes the second half of a double press.
 */
export function RefreshBanner({ isVisible, onPressRefresh }: RefreshBannerProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isPressed, setIsPressed] = useState(false)
  useEffect(() => {
    if (!isPressed) return
    const timer = setTimeout(() => setIsPressed(false), SETTLED)
    return () => clearTimeout(timer)
  }, [isPressed])
  if (!isVisible) return isPressed && <View style={styles.shield} />
  const press = () => {
    setIsPressed(true)
    onPressRefresh()
  }
  return (
    <Touchable
      onPress={press}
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
  shield: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: REFRESH_BANNER_HEIGHT,
  },
})
