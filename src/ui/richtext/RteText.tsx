import type { StyleProp, TextStyle } from 'react-native'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import { cutContent } from '../../text/richText/cutContent'
import { draftToRte } from '../../text/richText/draftToRte'
import { useForceRender } from '../base/useForceRender'
import { Text } from '../widgets/Text'
import { FormattedItem } from './FormattedItem'
import { lineDirections } from './lineDirections'
import { plainText } from './plainText'
import { getRunStyle } from './runStyle'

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
  const words = item.getUnstyledText() || item.getName() || ''
  const runs = draftToRte(cutContent(item.get('text')), cutContent(words))
  const fit: LineFit = height === undefined ? { numberOfLines } : fitLines(runs, height)
  return (
    <Text style={[LINES, style, fit.style]} numberOfLines={fit.numberOfLines} ellipsizeMode="tail">
      {runs.map(({ key, text, styles }) => (
        <FormattedItem key={key} text={text} styles={styles} style={NO_SHADOW} />
      ))}
    </Text>
  )
}

interface Run {
  text: string
  styles: readonly string[]
}

interface LineFit {
  numberOfLines?: number
  style?: TextStyle
}

const NORMAL_SIZE = 16
const LINE_HEIGHT = 1.4

const readSize = ({ styles }: Run): number => getRunStyle(styles, {}).fontSize ?? NORMAL_SIZE

/**
 * How many lines a box of this height shows in full, and how high they are. Lines of several sizes
 * can't be counted beforehand: they are cut by the box.
 */
function fitLines(runs: readonly Run[], height: number): LineFit {
  const sizes = new Set(runs.filter(({ text }) => text.trim()).map(readSize))
  const [fontSize = NORMAL_SIZE] = sizes
  if (sizes.size > 1) return {}
  const lineHeight = Math.round(fontSize * LINE_HEIGHT)
  const numberOfLines = Math.max(1, Math.floor(height / lineHeight))
  return { numberOfLines, style: { fontSize, lineHeight, ...leaveRoom(fontSize / 2) } }
}

/** Browsers set the ellipsis behind a centred line, where half of it may stand beyond the text's own width. */
const leaveRoom = (room: number): TextStyle => ({
  marginHorizontal: -room,
  paddingHorizontal: room,
  maxWidth: '200%',
})
