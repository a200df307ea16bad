import { useMemo } from 'react'
import { Gesture, type PanGesture, State } from 'react-native-gesture-handler'
import { cancelAnimation, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { isSecondHalf } from '../kit/press/skipDoublePress'
import type { WheelMotion } from './useWheel'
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

const STOP_TIME = 250

/** Lets a finger or a mouse pull the wheel, throw it, stop it, or press the entry that it wants. */
export function useWheelGesture({ turns, position, ends }: WheelMotion): PanGesture {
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
