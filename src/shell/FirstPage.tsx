import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { appInstance } from '../app/appInstance'
import { EventBus } from '../app/eventBus'
import { openElsewhere } from '../app/openElsewhere'
import type { TextKey } from '../i18n/tables'
import { useTranslation } from '../i18n/useTranslation'
import { Boards } from './firstPage/Boards'
import { SignIn } from './firstPage/SignIn'
import { colours } from './firstPage/styles'
import { useRedrawOn } from './firstPage/useRedrawOn'

const SESSION_EVENTS = ['loggingIn', 'loggingOut', 'loggedOut', 'em:user:set']
const ELSEWHERE_EVENTS = ['change']

function useIsReady(): boolean {
  const [isReady, setIsReady] = useState(appInstance.ready)
  useEffect(() => appInstance.registerOnReadyCallback(() => setIsReady(true)), [])
  return isReady
}

/** What the app opens with: the sign-in, then the user's task boards. */
export function FirstPage() {
  const { t } = useTranslation()
  const isReady = useIsReady()
  useRedrawOn(EventBus, SESSION_EVENTS)
  useRedrawOn(openElsewhere, ELSEWHERE_EVENTS)

  const { controller, service } = appInstance
  const notice: TextKey = openElsewhere.isOpenElsewhere
    ? 'Tovra is open in another window. Close that one to go on here.'
    : 'Loading…'
  const draw = () => {
    if (controller?.entityManager?.user) return <Boards controller={controller} />
    if (isReady && controller && !service?.isAuthenticated()) {
      return <SignIn controller={controller} />
    }
    return <Text style={styles.notice}>{t(notice)}</Text>
  }
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {draw()}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colours.ground },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 24, paddingTop: 48 },
  notice: { color: colours.quiet, fontSize: 16, textAlign: 'center', marginTop: 96 },
})
