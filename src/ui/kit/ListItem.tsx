import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { type IconSource, KitIcon } from './KitIcon'
import { rowStyles } from './rowStyles'
import { Touchable, type TouchableProps } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface ListItemProps
  extends Pick<TouchableProps, 'role' | 'aria-checked' | 'aria-expanded' | 'onPress'> {
  title: string
  /** How many lines a name may take; 0 lets words of ours have as many as they need. */
  titleLines?: number
  text?: ReactNode
  /** How many lines the text may take, where names stand in it. */
  textLines?: number
  /** What a press does, for screen readers, where the title doesn't tell. */
  label?: string
  icon?: IconSource
  /** Takes the place of the icon. */
  left?: ReactNode
  right?: ReactNode
  color?: string
  isBusy?: boolean
  disabled?: boolean
}

/** One row of a list. Without `onPress` it only shows. */
export function ListItem({
  title,
  titleLines = 2,
  text,
  textLines,
  label,
  icon,
  left,
  right,
  onPress,
  color,
  isBusy = false,
  disabled = false,
  ...semantics
}: ListItemProps) {
  const { colors } = useTheme()
  const look = [rowStyles.row, styles.row, disabled && rowStyles.disabled]
  const content = (
    <>
      {left ?? (icon && <KitIcon icon={icon} size={24} color={color ?? colors.quiet} />)}
      <View style={styles.texts}>
        <Text
          numberOfLines={titleLines}
          style={[typography.body1, { color: color ?? colors.onSurface }]}
        >
          {title}
        </Text>
        {text && (
          <Text numberOfLines={textLines} style={[typography.body2, { color: colors.quiet }]}>
            {text}
          </Text>
        )}
      </View>
      {isBusy ? <ActivityIndicator size="small" color={colors.primary} /> : right}
    </>
  )
  if (!onPress) return <View style={look}>{content}</View>
  return (
    <Touchable
      {...semantics}
      label={label}
      onPress={onPress}
      disabled={disabled || isBusy}
      aria-busy={isBusy}
      style={look}
    >
      {content}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { gap: 16, minHeight: 56 },
  texts: { flex: 1, gap: 2 },
})
