/*
 * Shows the controls for choosing a value, and chips, in free, fixed and disabled forms. The
 * controls hold no value of their own here: the state lives in the example, goes down as a prop
 * and comes back through `onChange`. Those given a constant value therefore stay as they are.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Checkbox } from '../../../src/ui/kit/Checkbox'
import { Chip } from '../../../src/ui/kit/Chip'
import { ProgressBar } from '../../../src/ui/kit/ProgressBar'
import { RadioList } from '../../../src/ui/kit/RadioList'
import { Slider } from '../../../src/ui/kit/Slider'
import { Switch } from '../../../src/ui/kit/Switch'

export function Choices() {
  // Drives the first checkbox and two switches at once. It starts as true, so 'Dark mode' is on
  // and 'Voting', which shows the opposite, is off; switching 'Voting' on makes it false and turns
  // the other two off.
  const [isChecked, setIsChecked] = useState(true)
  // Must equal the `value` of an option, not its label: 'M' selects 'Medium'.
  const [size, setSize] = useState('M')
  // Only the first slider shows this number; the locked one stays at 70.
  const [volume, setVolume] = useState(40)
  return (
    <View style={{ gap: 16 }}>
      <Checkbox label="Notify me about this task" isChecked={isChecked} onChange={setIsChecked} />
      <Checkbox label="Not chosen" isChecked={false} />
      <Checkbox label="Locked" isChecked disabled />
      <RadioList
        label="Size"
        value={size}
        onChange={setSize}
        options={[
          { value: 'S', label: 'Small' },
          { value: 'M', label: 'Medium' },
          { value: 'L', label: 'Large', disabled: true },
        ]}
      />
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <Switch label="Dark mode" isOn={isChecked} onChange={setIsChecked} />
        <Switch label="Voting" isOn={!isChecked} onChange={() => setIsChecked(!isChecked)} />
        <Switch label="Locked" isOn disabled />
      </View>
      <Slider label="Volume" value={volume} step={5} onChange={setVolume} />
      <Slider label="Locked volume" value={70} disabled onChange={setVolume} />
      <ProgressBar value={0.4} />
      <ProgressBar label="Sending" />
    </View>
  )
}

export function Chips() {
  // Only 'My tasks' follows this state. 'Due today' can be pressed but stays unselected, and the
  // chips with `onRemove` stay in place because their handlers do nothing.
  const [isSelected, setIsSelected] = useState(true)
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <Chip label="garden" />
      <Chip label="My tasks" isSelected={isSelected} onPress={() => setIsSelected(!isSelected)} />
      <Chip label="Due today" isSelected={false} onPress={() => {}} icon="calendar" />
      <Chip label="Anna Lindqvist" onRemove={() => {}} />
      <Chip
        label="A name that is far too long to fit into a single line of any phone"
        onRemove={() => {}}
      />
    </View>
  )
}
