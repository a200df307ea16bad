import type { StyleProp, TextStyle } from 'react-native'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import { draftToRte } from '../../text/richText/draftToRte'
import { useForceRender } from '../base/useForceRender'
import { Text } from '../widgets/Text'
import { FormattedItem } from './FormattedItem'
import { fitLines, type LineFit } from './fitLines'
import { lineDirections } from './lineDirections'
import { plainText } from './plainText'

interface RteTextProps {
  item: ProjectBoardItemModel
  style?: StyleProp<TextStyle>
  numberOfLines?: number
  /** Of the box that it stands in, to end with an ellipsis where it would be cut off. */
  height?: number
}

const LINES: TextStyle = { ...plainText, textAlignVertical: 'top', ...lineDirections }
/** Runs would take the shadow of the text around them; a browser has its own name for it. */
const NO_SHADOW = {
  textShadowRadius: 0,
  textShadowOffset: { width: 0, height: 0 },
  textShadow: 'none',
} as TextStyle

/** The text of a whiteboard item, with its styles. */
export function RteText({ item, style, numberOfLines, height }: RteTextProps) {
  useForceRender(item, 'change:text change:plainText change:name')
  const [plain, name] = [item.get('plainText'), item.get('name')]
  // An entry of a list is renamed; its plain text may still say what it was called before.
  const words = item.getType() === 'list_item' ? name || plain : plain || name
  const runs = draftToRte(item.get('text'), words || '')
  const fit: LineFit = height === undefined ? { numberOfLines } : fitLines(runs, height)
  return (
    <Text style={[LINES, style, fit.style]} numberOfLines={fit.numberOfLines} ellipsizeMode="tail">
      {runs.map(({ key, text, styles }) => (
        <FormattedItem key={key} text={text} styles={styles} style={NO_SHADOW} />
      ))}
    </Text>
  )
}
