import { StyleSheet, Text, View } from 'react-native'
import { typography } from '../kit/typography'

export interface TopBarTagProps {
  text: string
  backgroundColor: string
  textColor: string
}

/** Tells the state of what the screen shows, such as "ARCHIVED". */
export function TopBarTag({ text, backgroundColor, textColor }: TopBarTagProps) {
  return (
    <View style={[styles.tag, { backgroundColor }]}>
      <Text numberOfLines={1} style={[typography.overline, { color: textColor }]}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: { borderRadius: 8, paddingHorizontal: 8, paddingVertical: 2 },
})
