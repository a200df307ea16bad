import { Text, type TextProps } from 'react-native'

/** One line of text that gets smaller where it has too little room. */
export function FittingText(props: TextProps) {
  return <Text numberOfLines={1} adjustsFontSizeToFit {...props} />
}
