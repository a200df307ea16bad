import type { TextStyle } from 'react-native'
import { theme } from '../kit/theme'

/**
 * The text of a whiteboard item where its own styles say nothing else. Lines are as high as their
 * largest letters: a text may have any sizes.
 */
export const plainText: TextStyle = { color: theme.colors.onSurface, fontSize: 16 }
