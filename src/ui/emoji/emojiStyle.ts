import { Platform, type TextStyle } from 'react-native'

/** Browsers take the first font that knows a character, which may have it in black and white only. */
export const emojiFont: TextStyle =
  Platform.OS === 'web'
    ? { fontFamily: '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji", sans-serif' }
    : {}

/** Makes an emoji about so wide and high: fonts draw it larger than a letter. */
export const emojiStyle = (size: number): TextStyle => ({
  ...emojiFont,
  width: size * 1.1,
  fontSize: size * 0.82,
  lineHeight: size * 1.1,
  textAlign: 'center',
  color: '#3c3f43',
  includeFontPadding: false,
})
