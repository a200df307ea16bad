import type { TextProps } from 'react-native'
import { replaceEmojiStringsWithEmoji } from '../../text/replaceEmojiStringsWithEmoji'
import { Text } from '../widgets/Text'
import { emojiFont, emojiStyle } from './emojiStyle'

interface EmojiProps extends Omit<TextProps, 'children'> {
  /** The emoji itself, or its short name, such as ":wave:". */
  emoji: string
  /** Shows it as a letter of the text around it. */
  nativeString?: boolean
  /** Its width and height. */
  size?: number
  noMargin?: boolean
}

const SHORT_NAME = /^[a-z0-9_+-]+$/i

/** A single emoji, drawn by the device's own font. */
export function Emoji({
  emoji,
  nativeString = false,
  size = 24,
  noMargin = false,
  style,
  ...rest
}: EmojiProps) {
  const look = nativeString
    ? { ...emojiFont, fontSize: 13 }
    : { ...emojiStyle(size), margin: noMargin ? 0 : 4 }
  const name = SHORT_NAME.test(emoji) ? `:${emoji}:` : emoji
  return (
    <Text allowFontScaling={nativeString} {...rest} style={[look, style]}>
      {nativeString ? emoji : replaceEmojiStringsWithEmoji(name)}
    </Text>
  )
}
