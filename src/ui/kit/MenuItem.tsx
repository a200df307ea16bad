import { StyleSheet, Text } from 'react-native'
import { KitIcon } from './KitIcon'
import { MaterialIcon } from './MaterialIcon'
import type { MenuEntry } from './Menu'
import { rowStyles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export function MenuItem({ entry, onClose }: { entry: MenuEntry; onClose: () => void }) {
  const { colors } = useTheme()
  const { label, icon, trailingIcon, onPress, disabled, isChosen } = entry
  const press = () => {
    onClose()
    onPress?.()
  }
  return (
    <Touchable
      role={isChosen === undefined ? 'menuitem' : 'option'}
      aria-selected={isChosen}
      onPress={press}
      disabled={disabled}
      style={[rowStyles.row, styles.row, disabled && rowStyles.disabled, isChosen && styles.chosen]}
    >
      {icon && <KitIcon icon={icon} size={20} color={colors.quiet} />}
      <Text style={[typography.body2, styles.label, { color: colors.onSurface }]}>{label}</Text>
      {trailingIcon}
      {isChosen && <MaterialIcon name="check" size={20} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { gap: 12, minHeight: 44 },
  chosen: { backgroundColor: '#eee' },
  label: { flexGrow: 1, flexShrink: 1 },
})
