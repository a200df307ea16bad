import { StyleSheet } from 'react-native'
import { theme } from '../../ui/kit/theme'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'

// Without a smallest width, a long word would push out what stands beside it.
const text = { ...typography.body1, flex: 1, minWidth: 0 }

export const cardStyles = StyleSheet.create({
  /** What stands beside each other at the head of a card. */
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.inside },
  column: { flex: 1, gap: space.part },
  text,
  // Else a browser turns it round where it begins with a Hebrew or Arabic name: who did what to whom?
  sentence: { ...text, writingDirection: 'ltr' },
  title: { fontWeight: 'bold' },
  quiet: { ...typography.caption, color: theme.colors.quiet },
})
