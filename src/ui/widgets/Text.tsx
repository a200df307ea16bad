import { StyleSheet, type TextProps, Text as ToolkitText } from 'react-native'

/** The app's text element: 14 high unless its style says otherwise. */
export function Text({ style, ...rest }: TextProps) {
  return <ToolkitText {...rest} style={[styles.text, style]} />
}

const styles = StyleSheet.create({ text: { fontSize: 14 } })
