/*
 * Shows twenty rows and a rich text note inside a full-screen dialog. Typing updates `items`, and
 * the end of editing adds their joined text to `written`, which is printed outside the dialog and
 * so remains after closing.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { RteItem } from '../../../src/text/richText/types'
import { FullScreenDialog } from '../../../src/ui/kit/FullScreenDialog'
import { ListItem } from '../../../src/ui/kit/ListItem'
import { RichTextEditor } from '../../../src/ui/richtext/RichTextEditor'
import { RichTextInput } from '../../../src/ui/richtext/RichTextInput'
import { Text } from '../../../src/ui/widgets/Text'

const ROWS = Array.from({ length: 20 }, (_, index) => `Row ${index + 1}`)
const field = { borderWidth: 1, borderColor: '#dfe3ea', borderRadius: 12, paddingVertical: 12 }

/** A note at the end of a page, written when its editing ends. */
export function LongPage() {
  // Starts open. Nothing here opens it again, so after closing it takes a new mount.
  const [isOpen, setIsOpen] = useState(true)
  const [items, setItems] = useState<RteItem[]>([])
  // A list and not one string, so that a second end of editing shows: writing "a" twice prints
  // "a,a".
  const [written, setWritten] = useState<string[]>([])
  // The function form appends to the latest list, even if two calls come before a render.
  const write = () => setWritten((texts) => [...texts, items.map(({ text }) => text).join('')])
  return (
    <>
      <Text testID="written">{written.join()}</Text>
      <FullScreenDialog isVisible={isOpen} onClose={() => setIsOpen(false)} label="Long page">
        {ROWS.map((title) => (
          <ListItem key={title} title={title} />
        ))}
        <View style={{ padding: 16 }}>
          <RichTextEditor>
            <RichTextInput
              items={items}
              onChangeItems={setItems}
              onEndEditing={write}
              horizontallyScrolling={false}
              placeholder="Note"
              style={field}
            />
          </RichTextEditor>
        </View>
      </FullScreenDialog>
    </>
  )
}
