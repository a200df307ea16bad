import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { ProgressBar } from '../kit/ProgressBar'
import { useIsSlow } from './useIsSlow'

/** Tells that more is on its way, over the upper edge of what is shown meanwhile. Nothing moves for it. */
export function PageProgress({ isRunning }: { isRunning: boolean }) {
  const { t } = useTranslation()
  if (!useIsSlow(isRunning)) return null
  return (
    <View style={styles.bar}>
      <ProgressBar label={t('Loading…')} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
})
