/*
 * Shows the shared cards in a sortable column list and lets a timer play the part of other
 * editors. A drop is written to the log and passed to the store, which notifies the component
 * through useSyncExternalStore, and the list gets the new columns. The store is also published
 * globally, so tests can edit the same data that is on screen.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { ListPanResponder } from '../../../src/ui/sortable/ListPanResponder'
import type { HeaderProps } from '../../../src/ui/sortable/SectionHeader'
import { SortableColumnList } from '../../../src/ui/sortable/SortableColumnList'
import type { RowProps } from '../../../src/ui/sortable/SortableItem'
import { Text } from '../../../src/ui/widgets/Text'
import { columnProps as boardProps, getId } from './Board'
import { Row } from './Row'
import { type Card, SharedCards } from './SharedCards'

declare global {
  /** For tests, which edit them as others would. */
  var sharedCards: SharedCards | undefined
}

/**
 * Defined outside the component, so the list gets the same object on each render.
 */
const columnProps = {
  renderSectionHeader: (header: HeaderProps) => boardProps.renderSectionHeader(header),
  renderItem: ({ item, isDraggable, setDraggable, onPressOut }: RowProps<Card>) => (
    <Row
      name={item.name}
      height={item.height}
      isCopy={isDraggable}
      onLongPress={(event) => setDraggable({ event })}
      onPressOut={onPressOut}
    />
  ),
}

/** Columns that somebody else edits too, at the press of a button. */
export function SharedColumns() {
  // The initializer function makes one store per mount; later renders keep it.
  const [cards] = useState(() => new SharedCards())
  const [isShared, setShared] = useState(false)
  const [log, setLog] = useState('')
  const data = useSyncExternalStore(cards.subscribe, cards.getColumns)
  useEffect(() => {
    globalThis.sharedCards = cards
    // No id is passed, so every 1.5 seconds a new card appears behind the second one of "Many".
    const timer = isShared && setInterval(() => cards.move('Many', 2), 1500)
    // While sharing is off, timer is false, and the cleanup turns that into undefined, which
    // clearInterval ignores.
    return () => clearInterval(timer || undefined)
  }, [cards, isShared])
  return (
    <View style={{ height: 700 }}>
      <ListPanResponder>
        <Text testID="log" style={{ padding: 12 }}>
          {log}
        </Text>
        <SortableColumnList
          data={data}
          keyExtractor={getId}
          columnProps={columnProps}
          maxColumnWidth={320}
          onSortItem={(report) => {
            const { activeItemId, previousItemId, nextItemId, newSectionId } = report
            setLog(`${activeItemId} in ${newSectionId}, ${previousItemId} – ${nextItemId}`)
            // The store places the card by previousItemId; nextItemId goes no further than the
            // log.
            cards.sort(report)
          }}
        />
        <Button
          label={isShared ? 'Work alone' : 'Let others add cards'}
          onPress={() => setShared(!isShared)}
        />
      </ListPanResponder>
    </View>
  )
}
