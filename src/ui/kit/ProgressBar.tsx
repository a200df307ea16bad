import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { useTranslation } from '../../i18n/useTranslation'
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
        <RunningPart ground={ground} />
      ) : (
        <View style={[styles.part, ground, { width: `${share * 100}%` }]} />
      )}
    </View>
  )
}

/** Runs from end to end as long as it is shown, or rests in the middle for who wants it calm. */
function RunningPart({ ground }: { ground: { backgroundColor: string } }) {
  const isStill = useReducedMotion()
  const progress = useSharedValue(isStill ? 0.5 : 0)
  useEffect(() => {
    if (isStill) return
    const run = withTiming(1, { duration: 1400, easing: Easing.inOut(Easing.quad) })
    progress.value = withRepeat(run, -1)
  }, [progress, isStill])
  const place = useAnimatedStyle(() => ({ left: `${progress.value * 140 - 40}%` }))
  return <Animated.View style={[styles.part, styles.running, ground, place]} />
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  part: { height: '100%', borderRadius: 2 },
  running: { position: 'absolute', width: '40%' },
})
