import { useLayoutEffect, useRef } from 'react'
import { Platform, type View } from 'react-native'

/** Who ends the editing with a key goes on from the name; a press elsewhere takes the focus along. */
export function useFocusOfKeys(isEditing: boolean) {
  const button = useRef<View>(null)
  const isKept = useRef(false)
  useLayoutEffect(() => {
    if (isEditing) return
    if (isKept.current) button.current?.focus()
    isKept.current = false
  }, [isEditing])
  const keepFocus = () => {
    // On phones only text fields can be focused.
    isKept.current = Platform.OS === 'web'
  }
  return { button, keepFocus }
}
