/*
 * Delays the way from the input to its owner, so the input has to cope with `items` that lag
 * behind the typing.
 */
import { useState } from 'react'
import type { RteItem } from '../../../src/text/richText/types'
import { RichTextEditor } from '../../../src/ui/richtext/RichTextEditor'
import { RichTextInput } from '../../../src/ui/richtext/RichTextInput'
import { Text } from '../../../src/ui/widgets/Text'

const LATE = 120

/** What is typed takes a way before it comes back. */
export function LateOwner() {
  // Several timers can be under way: changes at 0 and 50 ms arrive at about 120 and 170, each with
  // its complete list of runs.
  const [items, setItems] = useState<RteItem[]>([])
  return (
    <RichTextEditor>
      <RichTextInput
        items={items}
        onChangeItems={(runs) => setTimeout(() => setItems(runs), LATE)}
        horizontallyScrolling={false}
        placeholder="Type fast"
      />
      <Text testID="stored">{JSON.stringify(items.map(({ text }) => text).join(''))}</Text>
    </RichTextEditor>
  )
}
