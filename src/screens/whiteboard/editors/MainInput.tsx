import { createContext, use, useEffect, useLayoutEffect, useRef } from 'react'
import { getItemWords } from '../../../models/whiteboards/itemDefaults'
import type { RichTextInput } from '../../../ui/richtext/RichTextInput'
import { RteInput, type RteInputProps } from '../../../ui/richtext/RteInput'
import { forgetTyped, keepTyped, writeTyped } from '../../../ui/richtext/typedAhead'

/** Whether the sheet around an editor has risen. */
export const SheetHasRisen = createContext(false)

/** The field that takes the focus, but no keyboard comes while the sheet still moves. */
export function MainInput(props: RteInputProps) {
  const field = useRef<RichTextInput>(null)
  const { item } = props
  const hasRisen = use(SheetHasRisen)
  useEffect(() => {
    if (!hasRisen) return
    field.current?.focus()
    // What is written first takes the place of the words that every new item has.
    if (field.current?.text === getItemWords(item.getType())) field.current?.selectAll()
    writeTyped()
  }, [hasRisen, item])
  // Whoever has opened the editor writes at once.
  useLayoutEffect(() => {
    keepTyped()
    return forgetTyped
  }, [])
  return <RteInput {...props} ref={field} />
}
