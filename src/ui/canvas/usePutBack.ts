import { useCallback, useEffect } from 'react'
import { useWindowDimensions } from 'react-native'
import type { Point } from '../../layout/engine/types'
import { useBackButton } from '../kit/useBackButton'
import { useCover } from '../kit/useCover'

interface Drag {
  drop: (by: Point, isDone: boolean) => void
}

/**
 * What a finger holds goes back when back is pressed or another screen covers this one, and when the
 * phone is turned: then the finger is somewhere else at once.
 */
export function usePutBack(drag: Drag, isHeld: boolean): void {
  const { width } = useWindowDimensions()
  const putBack = useCallback(() => drag.drop({ x: 0, y: 0 }, false), [drag])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a phone that is turned has another width
  useEffect(putBack, [putBack, width])
  useBackButton(isHeld, putBack)
  useCover(putBack)
}
