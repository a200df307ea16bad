import { StyleSheet, Text, type TextProps } from 'react-native'
import { iconFontFamily } from '../../platform/fonts'
import { glyphMap, type IconName } from './BKIcons'

const DEFAULT_SIZE = 24

export interface FontIconProps extends Omit<TextProps, 'children'> {
  name: IconName
  /** Its width and height. */
  size?: number
  color?: string
}

/** An icon as a letter of the icon font. Screen readers pass over it unless it has a label. */
export function FontIcon({ name, size, color, style, pointerEvents, ...rest }: FontIconProps) {
  const look = { fontSize: size || DEFAULT_SIZE, color, pointerEvents }
  return (
    <Text
      selectable={false}
      allowFontScaling={false}
      aria-hidden={!rest['aria-label']}
      {...rest}
      style={[look, style, styles.font]}
    >
      {String.fromCodePoint(glyphMap[name])}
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
