import { useId, useRef } from 'react'
import { type AccessibilityActionEvent, Platform, type Role, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { clipped } from '../canvas/clipped'
import { useTheme } from '../kit/useTheme'
import { useWheel } from './useWheel'
import { useWheelGesture } from './useWheelGesture'
import { useWheelKeys } from './useWheelKeys'
import { WheelColumn } from './WheelColumn'
import type { WheelEntries, WheelTurns } from './WheelTurns'
import { WHEEL_HEIGHT, WHEEL_ROW } from './wheelLook'

interface WheelProps extends WheelEntries {
  /** For screen readers. */
  label: string
}

/** A column of texts that turns until the wanted one is in its middle. */
export function Wheel({ label, ...entries }: WheelProps) {
  const { colors } = useTheme()
  const { items, selected } = entries
  const id = useId()
  const wheel = useRef<View>(null)
  const motion = useWheel(entries)
  const { turns, position } = motion
  const gesture = useWheelGesture(motion)
  useWheelKeys(wheel, turns, items)
  const turned = useAnimatedStyle(() => ({
    transform: [{ translateY: (WHEEL_HEIGHT - WHEEL_ROW) / 2 - position.value * WHEEL_ROW }],
  }))
  return (
    <GestureDetector gesture={gesture}>
      <View
        ref={wheel}
        aria-label={label}
        {...(Platform.OS === 'web'
          ? { role: 'listbox' as Role, tabIndex: 0, 'aria-activedescendant': `${id}-${selected}` }
          : describeToPhone(items[selected], turns))}
        style={[styles.wheel, clipped]}
      >
        <View style={[styles.middle, { backgroundColor: colors.tint }]} />
        <Animated.View style={[styles.column, turned]}>
          <WheelColumn
            id={id}
            entries={entries}
            first={turns.first}
            chosen={turns.chosen}
            near={motion.near}
          />
        </Animated.View>
        <View style={[styles.veil, styles.upper, { backgroundColor: colors.surface }]} />
        <View style={[styles.veil, styles.lower, { backgroundColor: colors.surface }]} />
      </View>
    </GestureDetector>
  )
}

/** Phones know a list that shows one of its entries as something to be turned up and down. */
function describeToPhone(text: string | undefined, turns: WheelTurns) {
  return {
    accessible: true,
    role: 'slider' as Role,
    'aria-valuetext': text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) =>
      turns.turnBy(actionName === 'increment' ? 1 : -1),
  }
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: WHEEL_HEIGHT, borderRadius: 8 },
  column: { position: 'absolute', top: 0, left: 0, right: 0 },
  middle: {
    position: 'absolute',
    top: (WHEEL_HEIGHT - WHEEL_ROW) / 2,
    left: 0,
    right: 0,
    height: WHEEL_ROW,
    borderRadius: 8,
  },
  veil: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: (WHEEL_HEIGHT - WHEEL_ROW) / 2,
    opacity: 0.45,
    pointerEvents: 'none',
  },
  upper: { top: 0 },
  lower: { bottom: 0 },
})
