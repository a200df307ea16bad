import { StyleSheet, Text } from 'react-native'
import { KitIcon } from './KitIcon'
import type { MenuEntry } from './Menu'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export function MenuItem({ entry, onClose }: { entry: MenuEntry; onClose: () => void }) {
  const { colors } = useTheme()
  const { label, icon, trailingIcon, onPress, disabled } = entry
  const press = () => {
    onClose()
    onPress?.()
  }
  return (
    <Touchable
      role="menuitem"
      onPress={press}
      disabled={disabled}
      style={[styles.row, disabled && styles.disabled]}
    >
      {icon && <KitIcon icon={icon} size={20} color={colors.quiet} />}
      <Text style={[typography.body2, styles.label, { color: colors.onSurface }]}>{label}</Text>
      {trailingIcon}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  label: { flexGrow: 1, flexShrink: 1 },
  disabled: { opacity: 0.4 },
})
