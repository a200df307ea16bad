import { StyleSheet, Text, type TextProps } from 'react-native'
import { iconFontFamily } from '../../platform/fonts'
import { glyphMap, type IconName } from './BKIcons'

const DEFAULT_SIZE = 24

interface Look extends Omit<TextProps, 'children'> {
  /** Its width and height. */
  size?: number
  color?: string
}

export interface FontIconProps extends Look {
  name: IconName
}

/** An icon as a letter of the icon font. Screen readers pass over it unless it has a label. */
export function FontIcon({ name, ...look }: FontIconProps) {
  return <FontGlyph {...look} codePoint={glyphMap[name]} />
}

interface FontGlyphProps extends Look {
  codePoint: number
}

export function FontGlyph({
  codePoint,
  size,
  color,
  style,
  pointerEvents,
  ...rest
}: FontGlyphProps) {
  const letter = String.fromCodePoint(codePoint)
  const label = rest['aria-label']
  const look = { fontSize: size || DEFAULT_SIZE, color, pointerEvents }
  return (
    <Text
      selectable={false}
      allowFontScaling={false}
      aria-hidden={!label}
      {...rest}
      style={[look, style, styles.font]}
    >
      {/* Some readers would add the letter to the label. */}
      {label ? <Text aria-hidden>{letter}</Text> : letter}
    </Text>
  )
}

const styles = StyleSheet.create({
  font: {
    fontFamily: iconFontFamily,
    fontWeight: 'normal',
    fontStyle: 'normal',
    includeFontPadding: false,
  },
})
