import { useEffect } from 'react'
import { useWindowDimensions } from 'react-native'
import type { Point } from '../../layout/engine/types'

interface Drag {
  grip: { value: unknown }
  drop: (by: Point, isDone: boolean) => void
}

/** On a phone that is turned, the finger is somewhere else at once: what it held goes back. */
export function useEndAtTurn(drag: Drag): void {
  const { width } = useWindowDimensions()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a phone that is turned has another width
  useEffect(() => {
    drag.grip.value = null
    drag.drop({ x: 0, y: 0 }, false)
  }, [drag, width])
}
