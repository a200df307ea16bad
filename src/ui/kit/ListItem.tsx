import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { type IconSource, KitIcon } from './KitIcon'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface ListItemProps {
  title: string
  text?: ReactNode
  /** What a press does, for screen readers, where the title doesn't tell. */
  label?: string
  icon?: IconSource
  /** Takes the place of the icon. */
  left?: ReactNode
  right?: ReactNode
  onPress?: () => void
  onLongPress?: () => void
  color?: string
  isBusy?: boolean
  isSelected?: boolean
  disabled?: boolean
}

/** One row of a list. Without `onPress` it only shows. */
export function ListItem({
  title,
  text,
  label,
  icon,
  left,
  right,
  onPress,
  onLongPress,
  color,
  isBusy = false,
  isSelected = false,
  disabled = false,
}: ListItemProps) {
  const { colors } = useTheme()
  const look = [
    styles.row,
    isSelected && { backgroundColor: colors.tint },
    disabled && styles.disabled,
  ]
  const content = (
    <>
      {left ?? (icon && <KitIcon icon={icon} size={24} color={color ?? colors.quiet} />)}
      <View style={styles.texts}>
        <Text style={[typography.body1, { color: color ?? colors.onSurface }]}>{title}</Text>
        {text && <Text style={[typography.body2, { color: colors.quiet }]}>{text}</Text>}
      </View>
      {isBusy ? <ActivityIndicator size="small" color={colors.primary} /> : right}
    </>
  )
  if (!onPress && !onLongPress) return <View style={look}>{content}</View>
  return (
    <Touchable
      label={label}
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled || isBusy}
      aria-busy={isBusy}
      style={look}
    >
      {content}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  texts: { flex: 1, gap: 2 },
  disabled: { opacity: 0.4 },
})
