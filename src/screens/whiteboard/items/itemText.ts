import { StyleSheet } from 'react-native'
import { scale } from '../../../ui/kit/scale'
import { theme } from '../../../ui/kit/theme'

/** Lines are as high as their largest letters: a text may have any sizes. */
const text = { color: theme.colors.onSurface, fontSize: scale(16) }

/** The texts of items, where their own styles say nothing else. */
export const itemText = StyleSheet.create({
  plain: text,
  centred: { ...text, textAlign: 'center' },
  title: { ...text, fontWeight: '600' },
})
