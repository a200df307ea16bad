/*
 * Sorts 500 rows in one column. A drop reaches `sort`, which keeps the report for the text on top
 * and puts the row in its new place; the new `items` make new `data`, which goes back to the list.
 * The button restores the first order.
 */
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { ListPanResponder } from '../../../src/ui/sortable/ListPanResponder'
import { SortableColumnList } from '../../../src/ui/sortable/SortableColumnList'
import type { RowProps } from '../../../src/ui/sortable/SortableItem'
import type { ItemSortReport } from '../../../src/ui/sortable/types'
import { Text } from '../../../src/ui/widgets/Text'
import { Row } from './Row'

interface Branch {
  id: string
  name: string
}

/**
 * Sorting copies this array and doesn't change it, so "Start again" can simply set it back.
 */
const branches: Branch[] = Array.from({ length: 500 }, (_, index) => ({
  id: `b${index + 1}`,
  name: `Branch ${index + 1}`,
}))

/**
 * The single column and its single section carry no id, so they get "all".
 */
const getId = (record: { id?: string }) => record.id ?? 'all'

const drawRow = ({ item, isDraggable, setDraggable, onPressOut }: RowProps<Branch>) => (
  <Row
    name={item.name}
    isCopy={isDraggable}
    onLongPress={(event) => setDraggable({ event })}
    onPressOut={onPressOut}
  />
)

const columnProps = { renderItem: drawRow }

/** A long list in one column, which keeps the order that it is given. */
export function BranchList() {
  const [items, setItems] = useState(branches)
  const [report, setReport] = useState<ItemSortReport | null>(null)
  // Keeps the same `data` while just the report changes, so the list gets a new array only for new
  // items.
  const data = useMemo(() => [{ sections: [{ data: items }] }], [items])
  const sort = (drop: ItemSortReport) => {
    setReport(drop)
    setItems((last) => {
      // Taken as a list, so an unknown id gives an empty one and the order stays as it was.
      const moved = last.filter(({ id }) => id === drop.activeItemId)
      const rest = last.filter(({ id }) => id !== drop.activeItemId)
      // The place is counted after the moved row is taken out, or moves downwards would land one
      // too far. Dropping b1 after b3 in b1 to b4 leaves b2, b3, b4; b3 is at 1, the place is 2,
      // and the result is b2, b3, b1, b4. Without a previous row the place is 0, the top.
      const place = drop.previousItemId
        ? rest.findIndex(({ id }) => id === drop.previousItemId) + 1
        : 0
      return [...rest.slice(0, place), ...moved, ...rest.slice(place)]
    })
  }
  return (
    <View style={{ height: 700 }}>
      <ListPanResponder>
        <Text testID="report" style={{ padding: 12 }}>
          {report
            ? `${report.activeItemId} between ${report.previousItemId} and ${report.nextItemId}`
            : 'Hold a row, then move it.'}
        </Text>
        <SortableColumnList
          data={data}
          keyExtractor={getId}
          columnProps={columnProps}
          onSortItem={sort}
        />
        <Button label="Start again" onPress={() => setItems(branches)} />
      </ListPanResponder>
    </View>
  )
}
