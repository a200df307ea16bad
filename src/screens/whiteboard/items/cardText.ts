import { StyleSheet } from 'react-native'
import { scale } from '../../../ui/kit/scale'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'

/** The two lines of a file or a link. */
export const cardText = StyleSheet.create({
  title: typography.subtitle2,
  description: {
    ...typography.caption,
    fontSize: scale(12),
    fontStyle: 'italic',
    color: theme.colors.quiet,
  },
})
