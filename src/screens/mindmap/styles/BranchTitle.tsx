import { type Ref, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { getBranchBoxTrickyBackground } from '../../../layout/text/branchColours'
import { draftToRte } from '../../../text/richText/draftToRte'
import type { RteItem } from '../../../text/richText/types'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { FormattedItem } from '../../../ui/richtext/FormattedItem'
import { RichTextEditor } from '../../../ui/richtext/RichTextEditor'
import { RichTextInput } from '../../../ui/richtext/RichTextInput'
import type { TextAlignment } from '../../../ui/richtext/RichTextInputAccessory'
import { changeTitle, type StyledPlace } from './branchStyleChanges'

interface BranchTitleProps {
  place: StyledPlace
  mayEdit: boolean
  ref?: Ref<RichTextInput>
}

const getAlignment = ({ item }: StyledPlace) => (item.getFontAlign() ?? 'center') as TextAlignment

/** The text of a branch with its styles, written where it stands. */
export function BranchTitle({ place, mayEdit, ref }: BranchTitleProps) {
  const { item, entityManager } = place
  const [runs, setRuns] = useState(() =>
    draftToRte(item.getRichText(), item.getText(), getAlignment(place)),
  )
  /** What has been typed and isn't stored yet. */
  const typed = useRef<RteItem[][]>([])
  useEntityListener(item, 'change:text change:richText', () =>
    setRuns(draftToRte(item.getRichText(), item.getText())),
  )
  const store = () => {
    const lines = typed.current
    typed.current = []
    if (lines.length > 0) changeTitle(place, lines)
  }
  const ground = getBranchBoxTrickyBackground(item)
  const color = item.getTextColour()
  return (
    <RichTextEditor>
      <RichTextInput
        ref={ref}
        items={runs}
        disabled={!mayEdit}
        horizontallyScrolling={false}
        autoCorrect={false}
        style={[styles.text, color ? { color } : null]}
        renderItem={(run) => (
          <FormattedItem key={run.key} text={run.text} styles={run.styles} {...ground} />
        )}
        richTextAlignment={getAlignment(place)}
        onChangeTextAlignment={(align) =>
          item.setTextProperties(entityManager, { ...item.getTextProperties(), align })
        }
        onChangeItems={(items, lines) => {
          typed.current = lines
          setRuns(items)
        }}
        onEndEditing={store}
      />
    </RichTextEditor>
  )
}

const styles = StyleSheet.create({ text: { width: '100%' } })
