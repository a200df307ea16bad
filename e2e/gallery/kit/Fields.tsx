/*
 * Shows text fields in their plain, outlined, filled, faulty, multiline and locked forms, followed
 * by a chip input and two dropdowns. The text fields get only a `defaultValue`, so what is typed
 * stays inside them, while the dropdowns are driven by state.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ChipInput } from '../../../src/ui/kit/ChipInput'
import { Dropdown } from '../../../src/ui/kit/Dropdown'
import { TextField } from '../../../src/ui/kit/TextField'

/**
 * The state holds a `value` such as 'NEXT'; the `label` 'Next' is for display.
 */
const ZONES = [
  { label: 'Now', value: 'NOW' },
  { label: 'Next', value: 'NEXT' },
  { label: 'Soon', value: 'SOON' },
]

export function Fields() {
  // Shared by both dropdowns, so a choice in one is passed to the other too. They differ only in
  // `loading`.
  const [zone, setZone] = useState('NEXT')
  return (
    <View style={{ gap: 16 }}>
      <TextField label="Task name" />
      <TextField label="Task name" defaultValue="Book the hall" />
      <TextField
        label="Email address"
        defaultValue="anna@"
        errorText="Please enter a valid email address"
      />
      <TextField label="Name" kind="outlined" helperText="As others see it" />
      <TextField label="Name" kind="outlined" defaultValue="Anna Lindqvist" />
      <TextField
        label="Notes"
        kind="outlined"
        multiline
        defaultValue={'First line\nSecond line\nThird line'}
      />
      <TextField label="Locked" defaultValue="Nobody can change this" editable={false} />
      <ChipInput
        label="Tags"
        placeholder="Add a tag"
        chips={['garden', 'a rather long tag that wraps', 'music'].map((label) => ({
          key: label,
          label,
          // The chips come from a constant list, so removing one has no effect.
          onRemove: () => {},
        }))}
      />
      <Dropdown label="Zone" entries={ZONES} value={zone} onChangeValue={setZone} />
      <Dropdown label="Zone" entries={ZONES} value={zone} onChangeValue={setZone} loading />
    </View>
  )
}
