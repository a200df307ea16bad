import { I18nManager, StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { type IconSource, KitIcon } from './KitIcon'
import { MaterialIcon } from './MaterialIcon'
import { rowStyles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface ChipProps {
  label: string
  icon?: IconSource
  /** Outlined for what can be chosen, highlighted for what a press adds. */
  kind?: 'plain' | 'outlined' | 'highlighted'
  isSelected?: boolean
  /** A ground that means something, under white words. */
  color?: string
  onPress?: () => void
  /** Adds a cross at the end. */
  onRemove?: () => void
  disabled?: boolean
}

/** A small rounded label that can be pressed, chosen or taken away. */
export function Chip({
  label,
  icon,
  kind = 'plain',
  isSelected,
  color,
  onPress,
  onRemove,
  disabled,
}: ChipProps) {
  const { colors } = useTheme()
  const { t } = useTranslation()
  const isOutlined = kind === 'outlined'
  const isFilled = isSelected || kind === 'highlighted' || color !== undefined
  const plain = isOutlined ? colors.surface : colors.tint
  const ground = color ?? (isFilled ? colors.primaryVariant : plain)
  const text = isFilled ? colors.onPrimary : colors.onSurface
  const edge = isOutlined && { borderWidth: 1, borderColor: isFilled ? ground : colors.edge }
  const content = (
    <>
      {isOutlined && isSelected && <MaterialIcon name="check" size={18} color={text} />}
      {icon && <KitIcon icon={icon} size={18} color={text} />}
      <Text numberOfLines={1} style={[typography.body2, styles.label, { color: text }]}>
        {label}
      </Text>
    </>
  )
  return (
    <View style={[styles.chip, { backgroundColor: ground }, edge, disabled && rowStyles.disabled]}>
      {onPress ? (
        <Touchable
          isOn={isSelected}
          onPress={onPress}
          disabled={disabled}
          hitSlop={{ top: 6, bottom: 6 }}
          style={[styles.content, styles.toStart, !onRemove && styles.toEnd]}
        >
          {content}
        </Touchable>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {onRemove && (
        <Touchable
          label={t('Remove {{name}}', { name: label })}
          onPress={onRemove}
          disabled={disabled}
          hitSlop={AROUND_CROSS}
          style={styles.remove}
        >
          <MaterialIcon name="close-circle" size={18} color={isFilled ? text : colors.quiet} />
        </Touchable>
      )}
    </View>
  )
}

const INSIDE = 12

/** Up to the next chip, but not over the name. */
const AROUND_CROSS = {
  top: 13,
  bottom: 13,
  ...(I18nManager.isRTL ? { left: 20, right: 6 } : { left: 6, right: 20 }),
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 32,
    maxWidth: '100%',
    borderRadius: 16,
    paddingHorizontal: INSIDE,
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1, minHeight: 32 },
  // What can be pressed reaches the edges of the chip.
  toStart: { marginStart: -INSIDE, paddingStart: INSIDE, borderRadius: 16 },
  toEnd: { marginEnd: -INSIDE, paddingEnd: INSIDE },
  label: { flexShrink: 1 },
  remove: { borderRadius: 9 },
})
