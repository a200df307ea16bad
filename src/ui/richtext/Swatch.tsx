import { StyleSheet, View } from 'react-native'
import { RICH_TEXT_COLOURS, type RichTextColour } from '../../text/richText/richTextColours'

/** A colour that text can have. White gets an edge. */
export function Swatch({ colour }: { colour: RichTextColour }) {
  const borderColor = colour === 'white' ? RICH_TEXT_COLOURS.black : 'transparent'
  return <View style={[styles.box, { backgroundColor: RICH_TEXT_COLOURS[colour], borderColor }]} />
}

const styles = StyleSheet.create({
  box: { width: 24, height: 24, borderRadius: 8, borderWidth: 1 },
})
