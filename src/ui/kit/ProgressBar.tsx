import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { RunningView } from './motion/RunningView'
import { useTheme } from './useTheme'

interface ProgressBarProps {
  /** From 0 to 1; without it the bar only tells that something goes on. */
  value?: number
  color?: string
  label?: string
}

export function ProgressBar({ value, color, label }: ProgressBarProps) {
  const { colors } = useTheme()
  const { t } = useTranslation()
  const ground = { backgroundColor: color ?? colors.primary }
  const share = Math.min(Math.max(value ?? 0, 0), 1)
  return (
    <View
      role="progressbar"
      aria-label={label ?? t('Loading…')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value === undefined ? undefined : Math.round(share * 100)}
      style={[styles.track, { backgroundColor: colors.line }]}
    >
      {value === undefined ? (
        <RunningView style={[styles.part, styles.running, ground]} />
      ) : (
        <View style={[styles.part, ground, { width: `${share * 100}%` }]} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  part: { height: '100%', borderRadius: 2 },
  running: { position: 'absolute', width: '40%' },
})
