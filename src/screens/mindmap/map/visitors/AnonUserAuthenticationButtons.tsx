import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { EventBus } from '../../../../basics/eventBus'
import { useTranslation } from '../../../../i18n/useTranslation'
import { endVisit } from '../../../../models/endVisit'
import type { UserModel } from '../../../../models/people/UserModel'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { Button } from '../../../../ui/kit/Button'
import { elevation } from '../../../../ui/kit/motion/elevation'
import { getNavigation } from '../../../../ui/kit/screen/navigation'
import { space } from '../../../../ui/kit/tokens'
import { useTheme } from '../../../../ui/kit/useTheme'

/**
 * Ends the visitor's own sign-in first: as long as that lasts, the app would lead back to the map. After the
 * next sign-in, the map opens again.
 */
function leaveFor(routeName: 'Login' | 'Register', paperId: string, user: UserModel | null) {
  if (!user) return
  endVisit(() => {
    EventBus.trigger('openAfterSignIn', `/mindmaps/${paperId}`)
    getNavigation()?.navigate({ routeName, params: { fromPublicBoard: true } })
  })
}

/** Lets visitors of a public map sign in, at the foot of it. */
export function AnonUserAuthenticationButtons({ paperId }: { paperId: string }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const { user } = useEntityManager()
  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: colors.surface, paddingBottom: space.part + bottom },
        elevation(4),
      ]}
    >
      <Button label={t('Log In')} onPress={() => leaveFor('Login', paperId, user)} />
      <Button
        kind="contained"
        label={t('Sign up')}
        onPress={() => leaveFor('Register', paperId, user)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space.part,
    paddingTop: space.part,
    paddingHorizontal: space.edge,
  },
})
