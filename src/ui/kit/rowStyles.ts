import { StyleSheet } from 'react-native'
import { space } from './tokens'

/** What the rows of lists, menus and choices have in common. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.edge,
    paddingVertical: space.part,
  },
  /** A box or a dot beside its label. */
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, borderRadius: 8 },
  reversed: { flexDirection: 'row-reverse' },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.4 },
})
