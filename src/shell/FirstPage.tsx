import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { appInstance } from '../app/appInstance'
import { EventBus } from '../app/eventBus'
import { openElsewhere } from '../app/openElsewhere'
import type { TextKey } from '../i18n/tables'
import { useTranslation } from '../i18n/useTranslation'
import { useForceRender } from '../ui/base/useForceRender'
import { KitProvider } from '../ui/kit/KitProvider'
import { Text } from '../ui/widgets/Text'
import { Boards } from './firstPage/Boards'
import { SignIn } from './firstPage/SignIn'

function useIsReady(): boolean {
  const [isReady, setIsReady] = useState(appInstance.ready)
  useEffect(() => appInstance.registerOnReadyCallback(() => setIsReady(true)), [])
  return isReady
}

/** What the app opens with: the sign-in, then the user's task boards. */
export function FirstPage() {
  const { t } = useTranslation()
  const isReady = useIsReady()
  useForceRender(EventBus, 'loggingIn loggingOut loggedOut em:user:set')
  useForceRender(openElsewhere)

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
    <KitProvider>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        {draw()}
      </ScrollView>
    </KitProvider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f4f6fa' },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 24, paddingTop: 48 },
  notice: { textAlign: 'center', marginTop: 96 },
})
