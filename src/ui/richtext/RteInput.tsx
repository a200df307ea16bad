import { type Ref, useState } from 'react'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import { draftToRte } from '../../text/richText/draftToRte'
import { rteToDraft } from '../../text/richText/rteToDraft'
import type { DraftContent } from '../../text/richText/types'
import { plainText } from './plainText'
import { RichTextEditor } from './RichTextEditor'
import { RichTextInput, type RichTextInputProps } from './RichTextInput'

export interface RteInputProps extends Partial<RichTextInputProps> {
  ref?: Ref<RichTextInput>
  item: ProjectBoardItemModel
  /** What the user has written there before, and which isn't stored yet. */
  written?: DraftContent
  onChange: (text: DraftContent) => void
}

/** An input for the text of a whiteboard item. What others change meanwhile isn't shown. */
export function RteInput({ item, written, onChange, ...rest }: RteInputProps) {
  const [items, setItems] = useState(() =>
    draftToRte(written ?? item.get('text'), item.get('name') ?? '', 'center'),
  )
  return (
    <RichTextEditor>
      <RichTextInput
        items={items}
        onChangeItems={(runs, lines) => {
          setItems(runs)
          onChange(rteToDraft(lines))
        }}
        showTextAlignmentControl={false}
        horizontallyScrolling={false}
        autoCorrect={false}
        style={plainText}
        {...rest}
      />
    </RichTextEditor>
  )
}

/** Holds what an `RteInput` reports until it is stored. */
export const useRteInputState = () => useState<DraftContent>()
