/*
 * Draws single emoji given by short name or by character, in several sizes, without a margin and
 * as a native string.
 */
import { View } from 'react-native'
import { Emoji } from '../../../src/ui/emoji/Emoji'

export const SingleEmoji = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <Emoji emoji=":globe_with_meridians:" size={24} />
    <Emoji emoji="👋🏽" size={40} />
    <Emoji emoji="❤️" size={24} noMargin />
    <Emoji emoji="🎉" nativeString />
  </View>
)
