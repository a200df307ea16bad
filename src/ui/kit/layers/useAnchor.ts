import { type RefObject, useLayoutEffect, useState } from 'react'
import { useWindowDimensions, type View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { space } from '../tokens'
import { useFreeHeight } from '../window/useFreeHeight'
import { placeBeside, type Rect, type Size } from './placeBeside'

/** A menu doesn't touch its trigger. */
const keepClear = ({ y, height, ...place }: Rect): Rect => ({
  ...place,
  y: y - space.line,
  height: height + 2 * space.line,
})

/** Where the trigger of an open menu is in the window, and where its menu of this size belongs. */
export function useAnchor(
  trigger: RefObject<View | null>,
  size: Size | null,
): { anchor: Rect | null; place: ReturnType<typeof placeBeside> | null } {
  const [measured, setMeasured] = useState<Rect | null>(null)
  const { width, height } = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const freeHeight = useFreeHeight()

  // biome-ignore lint/correctness/useExhaustiveDependencies: another window puts the trigger elsewhere.
  useLayoutEffect(() => {
    trigger.current?.measureInWindow((x, y, ownWidth, ownHeight) =>
      setMeasured({ x, y, width: ownWidth, height: ownHeight }),
    )
  }, [trigger, width, height])

  const anchor = measured && keepClear(measured)
  const bottom = Math.min(height - insets.bottom, freeHeight)
  const area = { x: 0, y: insets.top, width, height: bottom - insets.top }
  const isAtEnd = anchor !== null && anchor.x + anchor.width / 2 > width / 2
  return {
    anchor,
    place:
      anchor &&
      placeBeside(anchor, size ?? { width: 0, height: 0 }, area, isAtEnd ? 'end' : 'start'),
  }
}
