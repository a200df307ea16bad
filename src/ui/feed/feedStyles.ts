import { StyleSheet } from 'react-native'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'

/** What the rows of a task's history have in common. */
export const feedStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: space.edge,
    paddingTop: space.inside,
    paddingBottom: space.part,
    borderTopWidth: 1,
    borderTopColor: theme.colors.line,
  },
  /** Between the avatar and the rest. */
  spacer: { width: space.inside },
  entry: { flex: 1 },
  text: typography.body2,
  info: { minHeight: 28 },
  reactionsContainer: { rowGap: space.part, marginEnd: space.alone },
})
