/*
 * Shows fixed rich text in a disabled input, drawing its runs with a custom `renderItem`.
 */
import { draftToRte } from '../../../src/text/richText/draftToRte'
import { FormattedItem } from '../../../src/ui/richtext/FormattedItem'
import { RichTextEditor } from '../../../src/ui/richtext/RichTextEditor'
import { RichTextInput } from '../../../src/ui/richtext/RichTextInput'
import { block } from './createItem'

/**
 * The first range covers "Black on black". The second starts at the space before "red" and ends at
 * 23, the end of the text.
 */
const blocks = [
  block('Black on black, and red', [0, 14, 'black'], [19, 4, 'red']),
  block('Not one line only'),
]
const items = draftToRte({ blocks })

/** Text on a black box. */
export function Disabled() {
  // `key` is taken out of the item because React wants it passed directly, not in a spread.
  return (
    <RichTextEditor>
      <RichTextInput
        disabled
        items={items}
        renderItem={({ key, ...item }) => <FormattedItem key={key} {...item} isBlackBackground />}
        style={{ backgroundColor: '#000', color: '#fff', borderRadius: 12, paddingVertical: 12 }}
      />
    </RichTextEditor>
  )
}
