import { useCallback, useLayoutEffect, useRef } from 'react'
import { getPressTime } from './skipDoublePress'

/** So long a finger may be on its way to where a row was. */
const SETTLED = 500

/**
 * Runs what a press on a row asks for, unless a row above or in its place has just left the list: it has
 * then moved up under the finger.
 */
export function useSteadyPress<Row>(rows: readonly Row[]): (row: Row, onPress: () => void) => void {
  const shown = useRef(rows)
  const leftAt = useRef(Number.NEGATIVE_INFINITY)
  const inPlace = useRef(rows)
  useLayoutEffect(() => {
    const now = new Set(rows)
    const gap = shown.current.findIndex((row) => !now.has(row))
    if (gap >= 0) {
      leftAt.current = performance.now()
      inPlace.current = shown.current.slice(0, gap)
    }
    shown.current = rows
  }, [rows])
  return useCallback((row, onPress) => {
    const isSettled = getPressTime() - leftAt.current >= SETTLED
    if (isSettled || inPlace.current.includes(row)) onPress()
  }, [])
}
