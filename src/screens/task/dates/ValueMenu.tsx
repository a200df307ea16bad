import { StyleSheet } from 'react-native'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { Menu } from '../../../ui/kit/Menu'
import { MenuItem } from '../../../ui/kit/MenuItem'
import { tellChoice } from '../../../ui/kit/press/tellChoice'
import { rowStyles } from '../../../ui/kit/rowStyles'
import { Touchable } from '../../../ui/kit/Touchable'
import { typography } from '../../../ui/kit/typography'
import { ListBox } from '../../../ui/pickers/ListBox'
import { Text } from '../../../ui/widgets/Text'

interface ValueMenuProps<Value> {
  /** What is chosen here, for screen readers. */
  label: string
  entries: readonly { value: Value; label: string }[]
  value: Value
  /** Stands for a value from elsewhere that isn't offered here. */
  otherText?: string
  onChange: (value: Value) => void
  disabled: boolean
}

const ENTRY_HEIGHT = 44
const MAX_HEIGHT = 200

/** A value inside of a sentence, and the menu that changes it. */
export function ValueMenu<Value extends string | number>({
  label,
  entries,
  value,
  otherText = '',
  onChange,
  disabled,
}: ValueMenuProps<Value>) {
  const [isOpen, setIsOpen] = useOpenWhile(!disabled)
  const close = () => setIsOpen(false)
  const index = entries.findIndex((entry) => entry.value === value)
  const text = entries[index]?.label ?? otherText
  const trigger = (
    <Touchable
      role="combobox"
      label={label}
      {...tellChoice(text)}
      aria-expanded={isOpen}
      disabled={disabled}
      onPress={() => setIsOpen(true)}
      style={[styles.trigger, disabled && rowStyles.disabled]}
    >
      <Text style={typography.body2}>{text}</Text>
      <MaterialIcon name="menu-down" />
    </Touchable>
  )
  return (
    <Menu
      isOpen={isOpen}
      onClose={close}
      trigger={trigger}
      role="dialog"
      maxHeight={MAX_HEIGHT}
      scrolledBy={Math.max(0, index) * ENTRY_HEIGHT}
    >
      <ListBox label={label}>
        {entries.map((entry, position) => (
          <MenuItem
            key={entry.value}
            entry={{
              key: String(entry.value),
              label: entry.label,
              isChosen: position === index,
              onPress: () => onChange(entry.value),
            }}
            onClose={close}
          />
        ))}
      </ListBox>
    </Menu>
  )
}

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', minHeight: 44, borderRadius: 8 },
})
