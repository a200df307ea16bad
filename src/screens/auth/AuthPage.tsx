import type { ReactNode } from 'react'
import { Image, Platform, ScrollView, StatusBar, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { theme } from '../../ui/kit/theme'
import { useCoveredHeight } from '../../ui/page/useCoveredHeight'
import { logo } from './logo'
import { StandaloneLanguagePicker } from './StandaloneLanguagePicker'

interface AuthPageProps {
  /** What screen readers call the page, where no heading is seen. */
  label?: string
  /** Where there is no back key (iOS, browsers), a button "BACK" ends the page. */
  onPressBack?: () => void
  children: ReactNode
}

const HAS_BACK_KEY = Platform.OS === 'android'

/**
 * The frame of the sign-in and sign-up screens: the logo above the contents, which scroll and keep
 * the focused field above the keyboard, and the language bar at the foot.
 */
export function AuthPage({ label, onPressBack, children }: AuthPageProps) {
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  const covered = useCoveredHeight()
  useScreenTitle(label)
  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: covered }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View style={styles.column}>
          <View {...(label && { accessible: true, role: 'heading', 'aria-label': label })}>
            <Image {...logo} resizeMode="contain" style={styles.logo} aria-hidden />
          </View>
          {children}
          {onPressBack && !HAS_BACK_KEY && (
            <Button label={t('BACK')} color={theme.colors.quiet} onPress={onPressBack} />
          )}
        </View>
      </ScrollView>
      {covered === 0 && <StandaloneLanguagePicker />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  scroll: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 24 },
  column: { width: '100%', maxWidth: 400, alignSelf: 'center', gap: 16 },
  logo: { width: 96, height: 91, alignSelf: 'center' },
})
