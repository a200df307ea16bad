/*
 * Shows an overflow menu and a dropdown, each with one entry too long for a narrow list.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { Dropdown } from '../../../src/ui/kit/Dropdown'
import { MaterialIcon } from '../../../src/ui/kit/MaterialIcon'
import { Menu } from '../../../src/ui/kit/Menu'

export function OverflowMenu() {
  // Starts open. The trigger only sets it to true and the menu's `onClose` only sets it to false,
  // so neither has to know the current state.
  const [isOpen, setIsOpen] = useState(true)
  return (
    <View style={{ padding: 16, alignItems: 'flex-end' }}>
      <Menu
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        trigger={<Button kind="outlined" label="Open" onPress={() => setIsOpen(true)} />}
        entries={[
          { key: 'copy', label: 'Copy link', icon: 'link-variant' },
          { key: 'move', label: 'Move to another task board', icon: 'arrow-right' },
          {
            key: 'lock',
            label: 'Members',
            icon: 'account-multiple',
            trailingIcon: <MaterialIcon name="lock" size={16} />,
            disabled: true,
          },
        ]}
      />
    </View>
  )
}

/**
 * Each name is used as both label and value, so the names must be distinct. 'None' is an ordinary
 * entry here, not an empty value.
 */
const BOARDS = [
  'None',
  'Summer festival',
  'Garden',
  'A board with a name that is longer than the list',
]

export function DropdownMenu() {
  // Has to match one of `BOARDS` exactly, as the value is the name itself.
  const [board, setBoard] = useState('Garden')
  return (
    <View style={{ padding: 16 }}>
      <Dropdown
        label="Task Board"
        entries={BOARDS.map((label) => ({ label, value: label }))}
        value={board}
        onChangeValue={setBoard}
      />
    </View>
  )
}
