import { memo } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { getRunStyle, type TextGround } from './runStyle'

interface FormattedItemProps extends TextGround {
  text: string
  styles: readonly string[]
  style?: StyleProp<TextStyle>
}

/** One run of a styled text. */
export const FormattedItem = memo(function FormattedItem({
  text,
  styles,
  style,
  ...ground
}: FormattedItemProps) {
  return <Text style={[style, getRunStyle(styles, ground)]}>{text}</Text>
})
