/*
 * Feeds the task filters with sample states, from none at all to one with nearly every kind of
 * filter. The full panels turn a filter state into a selection once and then edit that selection
 * locally. The button row works on the filter state itself and prints it, so the outcome of a tap
 * can be read from the screen.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import type { FilterState } from '../../../src/models/tasks/taskFilterState'
import { TasksForUserPicker } from '../../../src/ui/people/TasksForUserPicker'
import { Filters } from '../../../src/ui/taskFilters/Filters'
import { FiltersPanel } from '../../../src/ui/taskFilters/FiltersPanel'
import { readSelection } from '../../../src/ui/taskFilters/filterSelection'
import { LONG_TAG } from './store'

/**
 * `due: null` is a key that is present without a value, which is not the same as leaving `due`
 * out.
 */
const few: FilterState = { importances: ['HIGH', 'NORMAL'], users: ['ann'], due: null }

/**
 * 'left long ago' has no project in the sample store, and ' (ash) ' carries spaces and brackets.
 * Months count from zero in `Date`, so `new Date(2024, 4, 15)` is 15 May, at local midnight.
 */
const all: FilterState = {
  projects: ['shop', 'autumn', 'left long ago'],
  keywords: ['oak', ' (ash) '],
  users: ['yamada', 'ann'],
  usersOperator: 'AND',
  zones: ['NOW', 'UNSCHEDULED'],
  sizes: ['SMALL'],
  importances: ['NORMAL', 'HIGH', 'VHIGH'],
  urgencies: ['VHIGH'],
  tags: ['autumn', 'shop'],
  attachments: true,
  start: new Date(2024, 4, 15),
  due: null,
  statusOnHold: true,
}

const long: FilterState = {
  projects: ['festival', 'shop'],
  keywords: ['the colours for the autumn collection', 'the printers in Leeds', 'samples'],
  users: ['max', 'ann'],
  tags: [LONG_TAG, 'print'],
}

/**
 * A change brings only the part that differs; it is laid over the last selection, so the other
 * keys keep their values. Clearing reads a selection from no state at all.
 */
function Panel({ state }: { state?: FilterState }) {
  // The function form runs `readSelection` for the first render only, so a later change of `state`
  // would not reach the selection.
  const [selection, setSelection] = useState(() => readSelection(state))
  return (
    <FiltersPanel
      isOpen
      selection={selection}
      switches={{}}
      onChange={(part) => setSelection((last) => ({ ...last, ...part }))}
      onClose={() => {}}
      onClear={() => setSelection(readSelection())}
    />
  )
}

export const Empty = () => <Panel />
export const Full = () => <Panel state={all} />
export const Long = () => <Panel state={long} />

/** As a screen has them, with what it hears. */
export function Buttons() {
  // `JSON.stringify` keeps a `null` in the printed text but drops a key that is `undefined`.
  const [filterState, setFilterState] = useState(few)
  return (
    <View style={{ height: 260 }}>
      <Text testID="filterState">{JSON.stringify(filterState)}</Text>
      <Filters initialFilterState={filterState} onFiltersChanged={setFilterState} />
    </View>
  )
}

export function People() {
  // All three pickers write here, but only the first one reads it: a choice made in the second or
  // third shows up in the first, while their own selected ids stay fixed.
  const [userId, setUserId] = useState('me')
  return (
    <View>
      <TasksForUserPicker selectedUserId={userId} onValueChange={setUserId} />
      <TasksForUserPicker selectedUserId="max" onValueChange={setUserId} asDialog />
      <TasksForUserPicker
        selectedUserId="ASSIGNED_ANYBODY"
        onValueChange={setUserId}
        showSpecialSelectors={false}
      />
    </View>
  )
}
