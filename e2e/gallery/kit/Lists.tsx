/*
 * Stacks list rows of different kinds as a settings page would: header, plain items, a row with a
 * choice, a busy item and an expanding one, with dividers between some of them.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { ChoiceRow } from '../../../src/ui/kit/ChoiceRow'
import { Divider } from '../../../src/ui/kit/Divider'
import { ExpandingItem } from '../../../src/ui/kit/ExpandingItem'
import { ListHeader } from '../../../src/ui/kit/ListHeader'
import { ListItem } from '../../../src/ui/kit/ListItem'
import { Switch } from '../../../src/ui/kit/Switch'

export function Lists() {
  // Belongs to 'Weekly summary' alone; the 'Archive' switch is given a constant `isOn`.
  const [isChecked, setIsChecked] = useState(false)
  // The negative margin widens the list by 16 on each side, which cancels a parent's padding of
  // that size. `titleLines={0}` goes with the longest title, as zero lifts the line limit in React
  // Native's `Text`.
  return (
    <View style={{ marginHorizontal: -16 }}>
      <ListHeader title="Account" />
      <ListItem title="Language" text="English" icon="translate" onPress={() => {}} />
      <Divider inset={56} />
      <ListItem
        title="Complete tasks and archive them at once, also those that others have assigned to me"
        titleLines={0}
        text="They stay in the list of completed tasks."
        right={<Switch label="Archive" isOn />}
      />
      <Divider />
      <ChoiceRow
        label="Weekly summary"
        text="On Mondays, by email"
        isChecked={isChecked}
        onChange={setIsChecked}
      />
      <Divider />
      <ListItem title="Export" icon="download" isBusy />
      <ListItem
        title="Delete account"
        icon="trash-can-outline"
        color="#b00020"
        onPress={() => {}}
      />
      <ExpandingItem title="Filters" icon="filter-variant" isInitiallyOpen>
        <Text style={{ padding: 16 }}>What belongs to it.</Text>
      </ExpandingItem>
    </View>
  )
}
