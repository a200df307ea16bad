import { useId, useMemo, useRef } from 'react'
import { type AccessibilityActionEvent, Platform, type Role, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector, type PanGesture, State } from 'react-native-gesture-handler'
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { clipped } from '../canvas/clipped'
import { isSecondHalf } from '../kit/press/skipDoublePress'
import { useTheme } from '../kit/useTheme'
import { NextPicture } from '../page/NextPicture'
import { useWheel, type WheelMotion } from './useWheel'
import { useWheelKeys } from './useWheelKeys'
import { WheelColumn } from './WheelColumn'
import type { WheelEntries, WheelTurns } from './WheelTurns'
import { slowDown, WHEEL_HEIGHT, WHEEL_ROW } from './wheelLook'
import {
  followPull,
  getSpeed,
  glideFrom,
  keepInside,
  type Pull,
  pullTo,
  type Rest,
} from './wheelMath'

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
          <NextPicture>
            <WheelColumn
              id={id}
              entries={entries}
              first={turns.first}
              chosen={turns.chosen}
              near={motion.near}
            />
          </NextPicture>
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

const STOP_TIME = 250

/** Lets a finger or a mouse pull the wheel, throw it, stop it, or press the entry that it wants. */
function useWheelGesture({ turns, position, ends }: WheelMotion): PanGesture {
  const start = useSharedValue({ position: 0, y: 0, isStill: true })
  const pull = useSharedValue<Pull>([])
  return useMemo(() => {
    const hold = () => turns.hold()
    const land = (rest: Rest) => turns.land(rest)
    // The double press that has opened the wheel may end on it.
    const press = (way: number) => turns.turnBy(isSecondHalf() ? 0 : way)
    return Gesture.Pan()
      .minDistance(4)
      .onBegin(({ y }) => {
        const isStill = Math.abs(position.value - Math.round(position.value)) < 0.05
        cancelAnimation(position)
        start.value = { position: position.value, y, isStill }
        pull.value = []
        scheduleOnRN(hold)
      })
      .onUpdate(({ translationY }) => {
        position.value = pullTo(start.value.position - translationY / WHEEL_ROW, ends.value)
        pull.value = followPull(pull.value, position.value, Date.now())
      })
      .onFinalize(({ state }, isPulled) => {
        const { y, isStill } = start.value
        if (!isPulled && isStill && state !== State.CANCELLED) {
          scheduleOnRN(press, Math.round((y - WHEEL_HEIGHT / 2) / WHEEL_ROW))
          return
        }
        const rest = isPulled
          ? glideFrom(position.value, getSpeed(pull.value, Date.now()), ends.value)
          : { place: keepInside(Math.round(position.value), ends.value), duration: STOP_TIME }
        position.value = withTiming(rest.place, { duration: rest.duration, easing: slowDown })
        scheduleOnRN(land, rest)
      })
  }, [turns, position, ends, start, pull])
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
