import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { ProgressBar } from '../kit/ProgressBar'

/** Most answers come sooner. */
const PATIENCE = 500

/** Tells that more is on its way, over the upper edge of what is shown meanwhile. Nothing moves for it. */
export function PageProgress({ isRunning }: { isRunning: boolean }) {
  return isRunning ? <LateBar /> : null
}

function LateBar() {
  const { t } = useTranslation()
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  if (!isLate) return null
  return (
    <View style={styles.bar}>
      <ProgressBar label={t('Loading…')} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
})
