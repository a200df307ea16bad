import type { TextStyle } from 'react-native'

/** Makes an emoji about so wide and high: fonts draw it larger than a letter. */
export const emojiStyle = (size: number): TextStyle => ({
  width: size * 1.1,
  fontSize: size * 0.82,
  lineHeight: size * 1.1,
  textAlign: 'center',
  color: '#3c3f43',
  includeFontPadding: false,
})
