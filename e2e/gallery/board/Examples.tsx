/*
 * Shows the board by zone, urgency and category, with one column, without tasks and with very
 * many. Example keeps one BoardCards, whose repository feeds the board. A drop goes to cards.drop,
 * which changes the blocks and later has makeColumns build the columns again, so makeColumns must
 * read its rows through cards.getRows and not from a fixed list. Tests reach the cards and the
 * board through two globals and read presses from the address.
 */
import { useEffect, useRef, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { Board, type BoardHandle, type BoardProps } from '../../../src/ui/board/Board'
import type { BoardColumnData } from '../../../src/ui/board/boardTypes'
import { SORT_TYPES } from '../../../src/ui/board/boardTypes'
import { Button } from '../../../src/ui/kit/Button'
import { type Blocks, BoardCards, getCategory, listCards } from './BoardCards'
import { COLUMNS } from './store'

/**
 * The names in blocks have to be those that makeColumns asks getRows for. A name without a block
 * gives an empty column, not an error.
 */
interface ExampleProps extends Partial<BoardProps> {
  blocks: Blocks
  makeColumns: (cards: BoardCards) => BoardColumnData[]
}

/** What tests see of presses is in the address. */
const note = (text: string) => {
  window.location.hash = text
}

declare global {
  /** For tests. */
  var boardHandle: BoardHandle | null | undefined
}

/**
 * The remaining props are spread last on the board, so they win over the defaults, as sortBy does
 * in Zones.
 */
function Example({ blocks, makeColumns, ...props }: ExampleProps) {
  // Made once for the life of the example. Later values of blocks and makeColumns are ignored, so
  // drawing again doesn't undo what was moved.
  const [cards] = useState(() => new BoardCards(blocks, makeColumns))
  const board = useRef<BoardHandle>(null)
  const { height } = useWindowDimensions()
  // The handle exists only after the board is mounted, hence an effect. If several examples were
  // mounted at once, the globals would belong to the one whose effect ran last.
  useEffect(() => {
    globalThis.boardCards = cards
    globalThis.boardHandle = board.current
  }, [cards])
  return (
    <View style={{ height }}>
      <Board
        ref={board}
        boardRepository={cards.repository}
        sortBy={SORT_TYPES.GROUP}
        showPagination
        onItemPress={({ id }) => note(`open ${id}`)}
        onDragEnd={cards.drop}
        toggleTaskCreate={(value) => note(`create ${value}`)}
        {...props}
      />
    </View>
  )
}

const ZONES = { NOW: 'Now', NEXT: 'Next', LATER: 'Soon' } as const
const URGENCIES = { NORMAL: 'Normal', HIGH: 'Urgent', VHIGH: 'Very Urgent' } as const

export const Zones = () => (
  <Example
    sortBy={SORT_TYPES.ZONE}
    showTaskZone={false}
    showTaskBreadcrumb
    blocks={{ NOW: listCards('Sketches', 4), NEXT: listCards('Shop', 30), LATER: [] }}
    makeColumns={(cards) =>
      (['NOW', 'NEXT', 'LATER'] as const).map((zone, index) => ({
        id: index + 1,
        zone,
        label: ZONES[zone],
        rows: cards.getRows(zone),
      }))
    }
  />
)

export const Urgencies = () => (
  <Example
    sortBy={SORT_TYPES.URGENCY}
    draggable={false}
    blocks={{
      NORMAL: listCards('Sketches', 12),
      HIGH: listCards('Shop', 3),
      VHIGH: listCards('Cellar', 1),
    }}
    makeColumns={(cards) =>
      (['NORMAL', 'HIGH', 'VHIGH'] as const).map((urgency, index) => ({
        id: index + 1,
        urgency,
        label: URGENCIES[urgency],
        rows: cards.getRows(urgency),
      }))
    }
  />
)

const onEditGroup = ({ id }: { id: string }) => note(`edit ${id}`)

/**
 * Runs again at each update. The ids 10 and 11 of the sub-categories stay clear of the columns 1
 * to 4. Their level comes from their place in the list, Windows 1 and Lights 2, so a parent has to
 * stand before its child. 'None' is also the block where drop puts a card that has no target id.
 */
const makeCategories = (cards: BoardCards): BoardColumnData[] => [
  category(cards, 1, 'Sketches'),
  {
    ...category(cards, 2, 'Shop'),
    subGroups: ['Windows', 'Lights'].map((name, index) => ({
      id: 10 + index,
      group: getCategory(name, index + 1),
      rows: cards.getRows(name, { groupId: name }),
      onEditGroup,
    })),
  },
  category(cards, 3, 'Cellar'),
  { id: 4, group: null, rows: cards.getRows('None', { groupId: null }) },
]

const category = (cards: BoardCards, id: number, name: string): BoardColumnData => ({
  id,
  group: getCategory(name, 0),
  rows: cards.getRows(name, { groupId: name }),
  onEditGroup,
})

/**
 * Lights and Cellar are empty, to show a sub-category and a column without cards beside a long one
 * of 40.
 */
const categoryBlocks = (): Blocks => ({
  Sketches: listCards('Sketches', 9),
  Shop: listCards('Shop', 2),
  Windows: listCards('Windows', 2),
  Lights: [],
  Cellar: [],
  None: listCards('None', 40),
})

export const Categories = () => <Example blocks={categoryBlocks()} makeColumns={makeCategories} />

export const OneColumn = () => (
  <Example
    blocks={{ None: listCards('None', 12) }}
    makeColumns={(cards) => [{ id: 1, group: null, rows: cards.getRows('None') }]}
  />
)

export const NoTasks = () => (
  <Example
    blocks={{}}
    makeColumns={(cards) => [
      category(cards, 1, 'Sketches'),
      { id: 2, group: null, rows: cards.getRows('None') },
    ]}
  />
)

/** Five columns, for measuring. */
function Numbers({ count }: { count: number }) {
  const [isOpen, setOpen] = useState(false)
  // The board is mounted by a press, so its drawing can be timed apart from the loading of the
  // page.
  if (!isOpen) return <Button label="Open the board" onPress={() => setOpen(true)} />
  // The first five are real categories. 'None' and 'More' aren't, and getCategory would throw for
  // them.
  const names = COLUMNS.slice(0, 5)
  return (
    <Example
      blocks={Object.fromEntries(names.map((name) => [name, listCards(name, count)]))}
      makeColumns={(cards) => names.map((name, index) => category(cards, index + 1, name))}
    />
  )
}

export const Few = () => <Numbers count={20} />
/**
 * The store has no more than 500 tasks for a column; ids beyond that would give rows without a
 * task.
 */
export const Many = () => <Numbers count={500} />

/** One that others change all the time. */
export function Shared() {
  useEffect(() => {
    let turn = 0
    // Odd turns move a card to the second place in Sketches, even ones rename 'Sketches 2'. Turn 1
    // moves 'None 2', turn 3 'None 4', turn 29 'None 30', and turn 31 starts over with 'None 2'.
    const timer = setInterval(() => {
      const cards = globalThis.boardCards
      turn += 1
      if (turn % 2 === 0) cards?.rename('Sketches 2', `Sketches 2: renamed for the ${turn}th time`)
      else cards?.move(`None ${(turn % 30) + 1}`, 'Sketches', 1)
    }, 1500)
    // Without this the timer would go on changing cards after the example is gone.
    return () => clearInterval(timer)
  }, [])
  return <Categories />
}
