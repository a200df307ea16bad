import { useState } from 'react'
import type { TextInputProps } from 'react-native'

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>

/** Whether a text field has the focus, and the handlers that find it out before they call the owner's. */
export function useFieldFocus({ onFocus, onBlur }: FocusHandlers): [boolean, FocusHandlers] {
  const [isFocused, setIsFocused] = useState(false)
  return [
    isFocused,
    {
      onFocus(event) {
        setIsFocused(true)
        onFocus?.(event)
      },
      onBlur(event) {
        setIsFocused(false)
        onBlur?.(event)
      },
    },
  ]
}
