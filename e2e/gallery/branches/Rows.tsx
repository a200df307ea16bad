/*
 * Draws the same few branches as the rows of different screens. Rows looks up each id in the store
 * and gives the row handlers that write presses to the address, where tests can read them. The
 * examples differ only in the ids and options they pass, and some keep a selection or an edited
 * text in their own state.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { BranchRow, type BranchRowProps } from '../../../src/ui/branches/BranchRow'
import { type ExampleId, store } from './store'

interface RowsProps extends Partial<BranchRowProps> {
  ids: readonly ExampleId[]
  gap?: number
  /** What sets a row apart from the others. */
  special?: Partial<Record<ExampleId, Partial<BranchRowProps>>>
}

/** What a test can see of a press. */
const tell = (text: string) => {
  window.location.hash = text
}

/**
 * Gives a handler for one kind of press: say('open') on the oak row writes 'open-oak'.
 */
const say = (did: string) => (_event: unknown, id: string) => tell(`${did}-${id}`)

/**
 * Later spreads win: options replace the default handlers for all rows, and special replaces both
 * for a single row.
 */
function Rows({ ids, gap = 16, special, ...options }: RowsProps) {
  return (
    <View style={{ gap }}>
      {ids.map((id) => {
        // An id that the store doesn't have gives no row.
        const paperItem = store.getCollection('PAPER_ITEM').get(id)
        return (
          paperItem && (
            <BranchRow
              key={id}
              paperItem={paperItem}
              onPress={say('open')}
              onLongPress={({ offsetX, offsetY }) => tell(`lift-${offsetX}-${offsetY}`)}
              {...options}
              {...special?.[id]}
            />
          )
        )
      })}
    </View>
  )
}

const right = { isLastItem: false }
/**
 * A row on the left comes after the whole right side, so isLastRightItem holds for it as it does
 * for the last row on the right.
 */
const left = { side: 'left', isLastItem: false, isLastRightItem: true } as const

/** As the branch screen shows what hangs on a central idea: first the right side, then the left one. */
export const Tree = () => (
  <Rows
    ids={['oak', 'ash', 'long', 'lines', 'japanese', 'german']}
    gap={0}
    special={{
      oak: { ...right, numberOfChildren: 3 },
      ash: right,
      long: { ...right, numberOfChildren: 1234, isLastRightItem: true },
      lines: { ...left, numberOfChildren: 12 },
      japanese: left,
      german: { ...left, isLastItem: true, numberOfChildren: 1 },
    }}
  />
)

export const Roots = () => (
  <Rows ids={['oak', 'ash']} isRoot special={{ oak: { numberOfChildren: 3 } }} />
)

export const Dragged = () => <Rows ids={['oak']} isDraggable numberOfChildren={3} />

export const Members = () => (
  <Rows
    ids={['oak', 'long', 'ash']}
    isInCategoryMemberList
    onPressRemoveBranchFromCategory={say('remove')}
    special={{ ash: { disabled: true } }}
  />
)

/**
 * The words are found in different ways: 'the' in oak and long, 'Tables' with a capital in lines,
 * 木材 within unspaced Japanese text, and nothing in the empty branch.
 */
export const Found = () => (
  <Rows
    ids={['oak', 'long', 'lines', 'japanese', 'empty']}
    isIdea
    isInCategoryMemberList
    editable={false}
    searchTerm="the tables 木材"
  />
)

/**
 * Starts with ash chosen. Pressing oak gives ash and oak, pressing ash then leaves oak. The list
 * is worked out from the latest state, so quick presses don't undo each other. Its onPress
 * replaces the one that writes to the address.
 */
function useSelection() {
  const [selectedItemIds, setSelected] = useState<readonly string[]>(['ash'])
  const toggle = (_event: unknown, id: string) =>
    setSelected((ids) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id]))
  return { enableMultiSelect: true, selectedItemIds, onPress: toggle, onPressSelect: toggle }
}

export const Candidates = () => (
  <Rows ids={['oak', 'ash', 'long']} isInCategoryMemberList {...useSelection()} />
)

export const SelectableTree = () => (
  <Rows
    ids={['oak', 'ash', 'lines']}
    gap={0}
    {...useSelection()}
    special={{ oak: { ...right, numberOfChildren: 3 }, ash: right, lines: left }}
  />
)

export const SelectableIdeas = () => (
  <Rows ids={['oak', 'ash', 'long']} isIdea {...useSelection()} />
)

/** As the idea bank edits them. */
export function Ideas() {
  // Holds the one row being edited and its text so far; null means none is. Editing another row
  // drops the text of the first.
  const [edited, setEdited] = useState<{ id: string; text: string } | null>(null)
  // Writes what was done to the address, then closes the field. Saving 'Elm' for oak gives
  // 'save-Elm-oak'; the new text isn't put into the store here.
  const end = (did: string) => (event: unknown, id: string) => {
    say(did)(event, id)
    setEdited(null)
  }
  // The entry of the edited row is added last in special, and it replaces an entry of the same id
  // instead of merging with it. While nothing is edited, spreading null adds nothing.
  return (
    <Rows
      ids={['oak', 'ash', 'long']}
      isIdea
      editingItemId={edited?.id}
      onPressEdit={(_event, id, text) => setEdited({ id, text })}
      onChangeText={(id, text) => setEdited({ id, text })}
      onPressSave={(event, id, text) => end(`save-${text}`)(event, id)}
      onPressCancel={end('cancel')}
      onPressDelete={end('delete')}
      special={{
        ash: { disabled: true },
        ...(edited && { [edited.id]: { typedText: edited.text } }),
      }}
    />
  )
}
