import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { ActivityIndicator, StyleSheet, Text } from 'react-native'
import { useOpenWhile } from './layers/useOpenWhile'
import { MaterialIcon } from './MaterialIcon'
import { Menu } from './Menu'
import { tellChoice } from './press/tellChoice'
import { rowStyles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

interface DropdownEntry<Value> {
  label: string
  value: Value
}

interface DropdownItem<Entry> {
  entry: Entry
  index: number
  isSelected: boolean
}

export interface DropdownHandle {
  close(): void
}

interface DropdownProps<Value, Entry extends DropdownEntry<Value>> {
  /** What is chosen here, for screen readers. */
  label: string
  entries: readonly Entry[]
  value: Value
  onChangeValue: (value: Value) => void
  placeholder?: string
  disabled?: boolean
  loading?: boolean
  renderClosed?: (item: DropdownItem<Entry>) => ReactNode
  renderItem?: (item: DropdownItem<Entry>) => ReactNode
  /** Stands under the entries. */
  footer?: ReactNode
  ref?: Ref<DropdownHandle>
}

/** A field that opens the list of what it can be set to. */
export function Dropdown<Value, Entry extends DropdownEntry<Value>>({
  label,
  entries,
  value,
  onChangeValue,
  placeholder = '',
  disabled = false,
  loading = false,
  renderClosed = drawLabel,
  renderItem = drawLabel,
  footer,
  ref,
}: DropdownProps<Value, Entry>) {
  const { colors, components } = useTheme()
  const [isOpen, setIsOpen] = useOpenWhile(!disabled)
  const close = () => setIsOpen(false)
  useImperativeHandle(ref, () => ({ close: () => setIsOpen(false) }), [setIsOpen])
  const index = entries.findIndex((entry) => entry.value === value)
  const chosen = entries[index]
  const pick = (entry: Entry) => {
    close()
    onChangeValue(entry.value)
  }
  const field = (
    <Touchable
      role="combobox"
      label={label}
      aria-expanded={isOpen}
      {...tellChoice(chosen?.label)}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={() => setIsOpen(true)}
      style={[
        styles.field,
        { borderColor: colors.outline, borderRadius: components.field.radius },
        disabled && rowStyles.disabled,
      ]}
    >
      {chosen ? (
        renderClosed({ entry: chosen, index, isSelected: true })
      ) : (
        <Label text={placeholder} />
      )}
      {loading ? <ActivityIndicator size="small" /> : <MaterialIcon name="menu-down" />}
    </Touchable>
  )
  return (
    <Menu isOpen={isOpen} onClose={close} trigger={field} isTriggerWide role="listbox">
      {entries.map((entry, position) => (
        <Touchable
          key={String(entry.value)}
          role="option"
          aria-selected={entry === chosen}
          onPress={() => pick(entry)}
          style={[styles.item, entry === chosen && { backgroundColor: colors.tint }]}
        >
          {renderItem({ entry, index: position, isSelected: entry === chosen })}
        </Touchable>
      ))}
      {footer}
    </Menu>
  )
}

function Label({ text }: { text: string }) {
  const { colors } = useTheme()
  return (
    <Text numberOfLines={1} style={[typography.body1, styles.label, { color: colors.onSurface }]}>
      {text}
    </Text>
  )
}

function drawLabel({ entry }: DropdownItem<{ label: string }>): ReactNode {
  return <Label text={entry.label} />
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    borderWidth: 1,
    paddingStart: 12,
    paddingEnd: 8,
  },
  item: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 16 },
  label: { flex: 1 },
})
