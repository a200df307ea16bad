/*
 * Shows an editable rich text whose runs and alignment are both held in state. Draft blocks become
 * the first runs, edits replace them, and the end of editing joins their texts into the line
 * below.
 */
import { useState } from 'react'
import { draftToRte } from '../../../src/text/richText/draftToRte'
import { RichTextEditor } from '../../../src/ui/richtext/RichTextEditor'
import { RichTextInput } from '../../../src/ui/richtext/RichTextInput'
import type { TextAlignment } from '../../../src/ui/richtext/RichTextInputAccessory'
import { Text } from '../../../src/ui/widgets/Text'
import { block } from './createItem'

/**
 * A range is offset, length and style, and ranges may overlap: in "Launch plan" the size covers
 * all 11 characters, while `[7, 4, 'purple']` covers "plan".
 */
const blocks = [
  block('Launch plan', [0, 11, 'fontsize-30'], [0, 6, 'BOLD'], [7, 4, 'purple']),
  block('Tell everyone what happens when, in words that fit', [5, 8, 'UNDERLINE'], [14, 4, 'red']),
  block('発売の計画 · 출시 계획 · 发布计划', [0, 5, 'BOLD'], [8, 5, 'green'], [16, 4, 'ITALIC']),
]

/** The title of a branch: the whole text has an alignment, and is written when editing ends. */
export function AlignedInput() {
  // The function form converts the blocks on the first render alone; later renders keep the edited
  // items.
  const [items, setItems] = useState(() => draftToRte({ blocks }))
  const [alignment, setAlignment] = useState<TextAlignment>('center')
  const [written, setWritten] = useState('')
  return (
    <RichTextEditor>
      <RichTextInput
        items={items}
        onChangeItems={setItems}
        onEndEditing={() => setWritten(items.map(({ text }) => text).join(''))}
        richTextAlignment={alignment}
        onChangeTextAlignment={setAlignment}
        horizontallyScrolling={false}
        style={{ backgroundColor: '#f4f6fa', borderRadius: 12, paddingVertical: 12 }}
      />
      {written !== '' && <Text testID="written">{written}</Text>}
    </RichTextEditor>
  )
}
