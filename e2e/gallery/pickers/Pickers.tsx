/*
 * Draws the picker widgets in many of their states: enabled, locked, loading, small, hidden and as
 * a dialog. The components keep the choices in React state and hand them back to the pickers, so a
 * pick goes out through a change callback and returns as `selectedValue`. In `Pickers` the chosen
 * board is shared: the Task Board picker and the hidden picker behind the Move button both set it,
 * and the category picker takes it as its project. Boards, maps and branches come from the local
 * `store`.
 */
import { type ReactNode, useRef, useState } from 'react'
import { ScrollView, Text, TextInput, View } from 'react-native'
import type { GroupStyle } from '../../../src/models/boards/groupAttributes'
import { showToast } from '../../../src/platform/toasts'
import { Button } from '../../../src/ui/kit/Button'
import type { PickerHandle } from '../../../src/ui/pickers/BasePicker'
import { GroupPicker } from '../../../src/ui/pickers/GroupPicker'
import { LinkPaperItemPicker } from '../../../src/ui/pickers/LinkPaperItemPicker'
import { LinkPaperPicker } from '../../../src/ui/pickers/LinkPaperPicker'
import { Picker, type PickerProps } from '../../../src/ui/pickers/Picker'
import { ProjectPicker } from '../../../src/ui/pickers/ProjectPicker'
import { StylePickerItem } from '../../../src/ui/pickers/StylePickerItem'
import { defaultTheme } from '../../../src/ui/theme/defaultTheme'
import { store } from './store'

/**
 * Values are strings and numbers on purpose of the type below: index 0 gives value 0 with the
 * label "Order 1", so a falsy value is among the choices and has to be told apart from null. With
 * the three named entries the list has 33 rows, one of them disabled.
 */
const ORDERS = [
  { value: 'name', label: 'By name' },
  { value: 'due', label: 'By due date, and those without one at the end of the list' },
  { value: 'votes', label: 'By votes', disabled: true },
  ...Array.from({ length: 30 }, (_, index) => ({ value: index, label: `Order ${index + 1}` })),
]

/**
 * Puts a grey caption above whatever picker it is given; the caption is separate from the picker's
 * own `label`.
 */
function Field({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={{ gap: 4 }}>
      <Text style={{ color: '#6b7280' }}>{title}</Text>
      {children}
    </View>
  )
}

type Order = string | number

/**
 * Holds its own selection, so two of these on one page don't affect each other. The props are
 * spread last and therefore win over the defaults: `label="Locked"` replaces "Order". A caller
 * that passes `onValueChange` also replaces `setOrder`, and must then pass `selectedValue` too, or
 * the selection stays null.
 */
function OrderPicker(props: Partial<PickerProps<Order>>) {
  const [order, setOrder] = useState<Order | null>(null)
  return (
    <Picker<Order>
      label="Order"
      items={ORDERS}
      selectedValue={order}
      placeholder="Choose an order"
      onValueChange={setOrder}
      {...props}
    />
  )
}

function LinkPickers() {
  const [map, setMap] = useState<string | null>(null)
  const [branch, setBranch] = useState<string | null>(null)
  // Filtered again on each render, so the branches follow the chosen map. While no map is chosen
  // the filter gets an empty id, and the same null keeps the branch picker disabled.
  const branches = store.getCollection('PAPER_ITEM').filterByPaperId(map ?? '')
  return (
    <>
      <LinkPaperPicker
        papers={store.getCollection('PAPER').models}
        selectedValue={map}
        onValueChange={setMap}
      />
      <LinkPaperItemPicker
        paperItems={branches.models}
        showBlankOption
        enabled={map !== null}
        selectedValue={branch}
        onValueChange={setBranch}
      />
      <LinkPaperItemPicker paperItems={[]} loading />
    </>
  )
}

export function Pickers() {
  // The hidden picker has no row to press, so the Move button opens it through this handle.
  const hidden = useRef<PickerHandle>(null)
  // These starting values are ids from the store: `board` is a project there, and `Icons` is a
  // group whose `projectId` is `board`. Rename them in both places together.
  const [board, setBoard] = useState<string | null>('board')
  const [category, setCategory] = useState<string | null>('Icons')
  return (
    <View style={{ gap: 16 }}>
      <Field title="Order">
        <OrderPicker />
      </Field>
      <Field title="Locked">
        <OrderPicker
          label="Locked"
          enabled={false}
          onDisabledPress={() => showToast('Only the owner can change this', 'short')}
        />
      </Field>
      <Field title="Task Board">
        <ProjectPicker
          label="Task Board"
          selectedValue={board}
          onChange={setBoard}
          showClearOption
        />
      </Field>
      <Field title="Category">
        <GroupPicker
          label="Category"
          projectId={board}
          selectedValue={category}
          theme={defaultTheme}
          showSelectedGroupIndicator
          onChange={setCategory}
        />
      </Field>
      <Field title="Mind map, branch, branches on their way">
        <LinkPickers />
      </Field>
      <Field title="Archived, small, as a dialog">
        <ProjectPicker label="Archived" projectType="ARCHIVED" small asDialog />
      </Field>
      <Field title="As a dialog">
        <OrderPicker label="Long dialog" asDialog />
      </Field>
      <ProjectPicker ref={hidden} hidden asDialog onChange={setBoard} />
      <Button label="Move" kind="outlined" onPress={() => hidden.current?.onOpenPicker()} />
    </View>
  )
}

/**
 * Makes one swatch for each key of the theme's groups and compares its name with the single
 * `chosen` value, so at most one is selected. The cast is needed because `Object.keys` returns
 * plain strings.
 */
export function Swatches() {
  const [chosen, setChosen] = useState<GroupStyle>('STYLE_3')
  const styles = Object.keys(defaultTheme.groups) as GroupStyle[]
  return (
    <View role="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap', width: 216 }}>
      {styles.map((name) => (
        <StylePickerItem
          key={name}
          styleName={name}
          theme={defaultTheme}
          selected={name === chosen}
          onChange={setChosen}
        />
      ))}
    </View>
  )
}

/** Rows in both halves of a page that scrolls, and a field that brings the keyboard. */
export function PickersOnAPage() {
  // Four children leave three gaps of 200, so 600 of the height is empty space that pushes the
  // pickers apart.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 200 }}>
      <TextInput aria-label="Name" style={{ borderWidth: 1, padding: 8 }} />
      <OrderPicker label="Upper" />
      <OrderPicker label="Lower" />
      <OrderPicker label="Last" />
    </ScrollView>
  )
}
