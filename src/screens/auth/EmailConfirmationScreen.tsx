import { Image, ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { EventBus } from '../../basics/eventBus'
import { useTranslation } from '../../i18n/useTranslation'
import type { UserModel } from '../../models/people/UserModel'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Avatar } from '../../ui/avatar/Avatar'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { theme } from '../../ui/kit/theme'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { logo } from './logo'
import { StandaloneLanguagePicker } from './StandaloneLanguagePicker'
import { useEmailConfirmation } from './steps/useEmailConfirmation'
import { useSignedInUser } from './steps/useSignedInUser'

const onPressLogout = () => EventBus.trigger('auth/logout')

/** Waits until the user has followed the link in the mail that confirms their address. */
export function EmailConfirmationScreen(_: ScreenProps<'EmailConfirmation'>) {
  const { t } = useTranslation()
  useScreenTitle(t('Confirm your email address'))
  const insets = useSafeAreaInsets()
  const user = useSignedInUser()
  useEmailConfirmation(user)
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.content}>
        <Image {...logo} resizeMode="contain" style={styles.logo} aria-hidden />
        <Text role="heading" style={[typography.headline, styles.text]}>
          {t('Confirm your email address')}
        </Text>
        <Text style={[typography.body1, styles.text]}>
          {t(
            'You need to confirm your email address before you can sign in. Please click the link in the email that has just been sent to you.',
          )}
        </Text>
      </ScrollView>
      {user && <AccountBar key={user.id} user={user} />}
      <StandaloneLanguagePicker />
    </View>
  )
}

/** Whose address is waited for, and the way out for who signed up with a wrong one. */
function AccountBar({ user }: { user: UserModel }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={[styles.bar, { borderTopColor: colors.line }]}>
      <View style={styles.account}>
        <Avatar user={user} />
        <Text numberOfLines={1} style={[typography.body2, styles.email]}>
          {user.get('email')?.toLowerCase()}
        </Text>
      </View>
      <Button label={t('Log Out')} onPress={onPressLogout} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
  },
  logo: { width: 96, height: 91 },
  text: { maxWidth: 400, textAlign: 'center' },
  // The way out stands below an address that needs the whole row.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
  },
  account: { flexDirection: 'row', alignItems: 'center', gap: 12, maxWidth: '100%' },
  email: { flexShrink: 1 },
})
