/*
 * Places a note editor above a preview and a description of its content. A change arrives through
 * `setContent`; the preview then builds a new item from it, and `describe` prints its blocks, for
 * example "Plan | BOLD 0+4".
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { DraftContent } from '../../../src/text/richText/types'
import { RteInput, useRteInputState } from '../../../src/ui/richtext/RteInput'
import { RteText } from '../../../src/ui/richtext/RteText'
import { Text } from '../../../src/ui/widgets/Text'
import { createItem } from './createItem'

const field = { borderWidth: 1, borderColor: '#dfe3ea', borderRadius: 12, paddingVertical: 12 }

/** The editor of a note, and below it what would be stored. */
export function ItemInput() {
  // Created once, so typing doesn't hand the editor a new model.
  const [item] = useState(() => createItem({ text: null, name: 'Plan' }))
  const [content, setContent] = useRteInputState()
  // The preview's key is the content itself, so different content mounts a new `RteText`.
  return (
    <View style={{ gap: 12 }}>
      <RteInput item={item} onChange={setContent} placeholder="Write a note" style={field} />
      {content && <RteText key={JSON.stringify(content)} item={createItem({ text: content })} />}
      <Text testID="stored">{content && describe(content)}</Text>
    </View>
  )
}

/** "Plan BOLD 0+4 / next line" */
const describe = ({ blocks }: DraftContent) =>
  blocks
    .map(({ text, inlineStyleRanges }) =>
      [
        text,
        ...(inlineStyleRanges ?? []).map(
          ({ offset, length, style }) => `${style} ${offset}+${length}`,
        ),
      ].join(' | '),
    )
    .join(' / ')
