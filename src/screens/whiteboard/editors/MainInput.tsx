import { createContext, use, useEffect, useRef } from 'react'
import type { RichTextInput } from '../../../ui/richtext/RichTextInput'
import { RteInput, type RteInputProps } from '../../../ui/richtext/RteInput'

/** Whether the sheet around an editor has risen. */
export const SheetHasRisen = createContext(false)

/** For editors with one field: it takes the focus, but no keyboard comes while the sheet still moves. */
export function MainInput(props: RteInputProps) {
  const field = useRef<RichTextInput>(null)
  const hasRisen = use(SheetHasRisen)
  useEffect(() => {
    if (hasRisen) field.current?.focus()
  }, [hasRisen])
  return <RteInput {...props} ref={field} />
}
