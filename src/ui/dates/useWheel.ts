import { useEffect, useReducer, useState } from 'react'
import {
  type SharedValue,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { type WheelEntries, WheelTurns } from './WheelTurns'
import { slowDown } from './wheelLook'
import type { Ends } from './wheelMath'

/** While the wheel turns, entries are drawn so many at a time. */
const PART = 8

export interface WheelMotion {
  turns: WheelTurns
  position: SharedValue<number>
  ends: SharedValue<Ends | null>
  /** The places near the middle. */
  near: Ends
}

/** A wheel that stands on its chosen entry, or turns. */
export function useWheel(entries: WheelEntries): WheelMotion {
  const { selected } = entries
  const position = useSharedValue(selected)
  const ends = useSharedValue<Ends | null>(null)
  const [part, setPart] = useState(() => Math.round(selected / PART))
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const [turns] = useState(() => {
    const turnTo: WheelTurns['view']['turnTo'] = ({ place, duration }) => {
      position.value = withTiming(place, { duration, easing: slowDown })
    }
    return new WheelTurns(entries, { turnTo, redraw })
  })
  turns.update(entries)
  useEffect(() => {
    ends.value = turns.ends
    turns.follow()
  })
  useEffect(() => () => turns.end(), [turns])
  useAnimatedReaction(
    () => Math.round(position.value / PART),
    (next, last) => {
      if (next !== last) scheduleOnRN(setPart, next)
    },
  )
  const near = { first: part * PART - 1.5 * PART, last: part * PART + 1.5 * PART }
  return { turns, position, ends, near }
}
