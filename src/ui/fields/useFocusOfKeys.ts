import { useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { focusView } from '../kit/focus/focusView'

/** Who ends the editing with a key goes on from the name; a press elsewhere takes the focus along. */
export function useFocusOfKeys(isEditing: boolean) {
  const button = useRef<View>(null)
  const isKept = useRef(false)
  useLayoutEffect(() => {
    if (isEditing) return
    if (isKept.current) focusView(button.current)
    isKept.current = false
  }, [isEditing])
  const keepFocus = () => {
    isKept.current = true
  }
  return { button, keepFocus }
}
