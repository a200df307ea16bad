import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../i18n/useTranslation'
import { pressAgain } from '../platform/firstPicture/index.web'
import { toElement } from '../ui/kit/focus/toElement'

/**
 * The app is busy. The picture is the page's own (public/index.html), which shows it before any code
 * has come, or at a start the home screen as it was left (`src/pageBody.ts`).
 */
export function LoadingScreen() {
  const { t } = useTranslation()
  const screen = useRef<View>(null)
  useLayoutEffect(() => {
    const place = toElement(screen.current)
    const picture = document.querySelector('.loading')
    const home = document.querySelector('.first-picture')
    if (home) place?.append(home)
    if (picture) place?.append(picture.cloneNode(true))
    return () => void requestAnimationFrame(pressAgain)
  }, [])
  return <View ref={screen} style={styles.screen} role="status" aria-label={t('Loading…')} />
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
