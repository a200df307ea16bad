import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getLanguage } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { Emoji } from '../../ui/emoji/Emoji'
import { FontIcon } from '../../ui/icons/FontIcon'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { AppLanguagePicker } from './AppLanguagePicker'

/** The bar at the foot of the sign-in screens, for who reads another language than the device's. */
export function StandaloneLanguagePicker() {
  const { i18n } = useTranslation()
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const [showLanguagePicker, setShowLanguagePicker] = useState(false)
  return (
    <>
      <Touchable
        onPress={() => setShowLanguagePicker(true)}
        style={[styles.bar, { borderTopColor: colors.line, paddingBottom: 8 + insets.bottom }]}
      >
        <Emoji aria-hidden emoji=":globe_with_meridians:" size={18} />
        <Text numberOfLines={1} style={typography.body2}>
          {getLanguage(i18n.language).label}
        </Text>
        <FontIcon name="arrow_down" size={14} color={colors.quiet} />
      </Touchable>
      <AppLanguagePicker
        isVisible={showLanguagePicker}
        onClose={() => setShowLanguagePicker(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingTop: 8,
    paddingHorizontal: 24,
    borderTopWidth: 1,
  },
})
