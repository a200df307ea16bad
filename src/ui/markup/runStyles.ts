import { StyleSheet } from 'react-native'

/** The looks that stretches of a text can have. */
export const runStyles = StyleSheet.create({
  strong: { fontWeight: 'bold' },
  link: { color: '#666', textDecorationLine: 'underline' },
  externalLink: { color: '#3c8ff7', textDecorationLine: 'underline' },
  mention: { backgroundColor: '#ffff6e' },
})

/** For a whole text, in browsers: piles of accents don't reach over what stands above or below it. */
export const withinLines: object = { overflow: 'clip', overflowClipMargin: '4px' }
