/*
 * Shows a board of three paged columns with tabs above it. Tabs and list are tied both ways: a
 * press asks the list for a page through its ref, and the list reports the selected page, which
 * sets the active tab. A drop is written to the log and leaves `data` as it is. The id getter and
 * the column props are exported for another example.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { typography } from '../../../src/ui/kit/typography'
import type { ColumnDrag } from '../../../src/ui/sortable/ColumnDrag'
import { ListPanResponder } from '../../../src/ui/sortable/ListPanResponder'
import { PagerTabs } from '../../../src/ui/sortable/PagerTabs'
import type { HeaderProps } from '../../../src/ui/sortable/SectionHeader'
import { SortableColumnList } from '../../../src/ui/sortable/SortableColumnList'
import type { RowProps } from '../../../src/ui/sortable/SortableItem'
import { Tab } from '../../../src/ui/sortable/Tab'
import { Text } from '../../../src/ui/widgets/Text'
import { Row } from './Row'

interface Card {
  id: string
  name: string
}

const names = ['Ideas', 'Doing', 'Done']

/**
 * Three columns with two sections of four cards make 24 cards. Column and section are part of the
 * id, as in "Doing later 2", so no two cards share one.
 */
const data = names.map((column) => ({
  id: column,
  sections: ['urgent', 'later'].map((section) => ({
    id: `${column} ${section}`,
    data: Array.from({ length: 4 }, (_, index) => ({
      id: `${column} ${section} ${index + 1}`,
      name: `${column}, ${section} ${index + 1}`,
    })),
  })),
}))

/**
 * Columns, sections and cards all have an `id`, so one getter fits them.
 */
export const getId = ({ id }: { id: string }) => id

export const columnProps = {
  // A long press hands its event to `setDraggable`, and a row drawn with `isDraggable` shows
  // itself as the copy.
  renderItem: ({ item, isDraggable, setDraggable, onPressOut }: RowProps<Card>) => (
    <Row
      name={item.name}
      isCopy={isDraggable}
      onLongPress={(event) => setDraggable({ event })}
      onPressOut={onPressOut}
    />
  ),
  // The cast is needed because the header's type doesn't promise an id. Data used with these props
  // must give its sections one, or the header stays empty.
  renderSectionHeader: ({ section }: HeaderProps) => (
    <Text style={[typography.subtitle2, { padding: 16, backgroundColor: '#eaf3fe' }]}>
      {(section as unknown as Card).id}
    </Text>
  ),
}

/** Columns with sections, one a page. */
export function Board() {
  const [log, setLog] = useState('')
  // An index into `names`, whose entries are also the tab ids: page 1 makes "Doing" active.
  const [page, setPage] = useState(0)
  const list = useRef<ColumnDrag>(null)
  return (
    <View style={{ height: 760 }}>
      <ListPanResponder>
        <PagerTabs activeKey={names[page]} onPress={({ index }) => list.current?.setPage(index)}>
          {names.map((name) => (
            <Tab key={name} id={name} label={name} />
          ))}
        </PagerTabs>
        <Text testID="log" style={{ padding: 12 }}>
          {log}
        </Text>
        <SortableColumnList
          ref={list}
          data={data}
          keyExtractor={getId}
          columnProps={columnProps}
          onPageSelected={setPage}
          onSortItem={({ activeItemId, previousItemId, nextItemId, newSectionId }) =>
            setLog(`${activeItemId} in ${newSectionId}, ${previousItemId} – ${nextItemId}`)
          }
        />
      </ListPanResponder>
    </View>
  )
}
