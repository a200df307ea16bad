import { useCallback, useEffect, useState } from 'react'
import type { ViewProps } from 'react-native'

/** No press takes longer. */
const PRESS = 1000

/**
 * Tells while a finger may be on a list. Its rows shouldn't change places then: browsers press what is
 * there when it leaves. The props are for a view around the list.
 */
export function usePressedList(): [isPressed: boolean, props: ViewProps] {
  const [press, setPress] = useState<object | null>(null)
  useEffect(() => {
    if (!press) return
    const timer = setTimeout(() => setPress(null), PRESS)
    return () => clearTimeout(timer)
  }, [press])
  const onStartShouldSetResponderCapture = useCallback(() => {
    setPress({})
    return false
  }, [])
  return [press !== null, { onStartShouldSetResponderCapture }]
}
