import { StyleSheet, View } from 'react-native'
import { Button } from './Button'
import { space } from './tokens'
import { useTheme } from './useTheme'

export interface DialogAction {
  id: string
  label: string
  onPress: () => void
  align?: 'left' | 'right'
  labelColor?: string
  disabled?: boolean
  isBusy?: boolean
}

interface DialogActionsProps {
  actions: readonly DialogAction[]
  hasDivider?: boolean
}

/** The buttons at the foot of a dialog, in two groups; they wrap where they need more room. */
export function DialogActions({ actions, hasDivider = false }: DialogActionsProps) {
  const { colors } = useTheme()
  const draw = ({ id, label, align: _, ...rest }: DialogAction) => (
    <Button key={id} label={label} {...rest} style={styles.button} />
  )
  return (
    <View style={[styles.row, hasDivider && { borderTopWidth: 1, borderTopColor: colors.line }]}>
      <View style={styles.group}>{actions.filter(({ align }) => align === 'left').map(draw)}</View>
      <View style={[styles.group, styles.right]}>
        {actions.filter(({ align }) => align !== 'left').map(draw)}
      </View>
    </View>
  )
}

/** Inside the buttons. With the row's it makes the distance that everything has from the edge. */
const INSIDE = 12

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.part,
    paddingVertical: 8,
    paddingHorizontal: space.edge - INSIDE,
  },
  group: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: space.part },
  right: { flexGrow: 1, justifyContent: 'flex-end' },
  button: { minWidth: 64, paddingHorizontal: INSIDE },
})
