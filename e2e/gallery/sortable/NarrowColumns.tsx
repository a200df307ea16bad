/*
 * Shows four columns of very different lengths, limited to a width of 320 each, with the rows and
 * headers of `Board`. A drop is only logged.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ListPanResponder } from '../../../src/ui/sortable/ListPanResponder'
import { SortableColumnList } from '../../../src/ui/sortable/SortableColumnList'
import { Text } from '../../../src/ui/widgets/Text'
import { columnProps, getId } from './Board'

/**
 * A count of 0 gives "Nothing" an empty section, a target without rows. The section repeats the
 * column's id, so the log names the column, as in "Plans 1 in Many". Columns stand in the order
 * written here.
 */
const data = Object.entries({ Plans: 5, Nothing: 0, Many: 40, Few: 2 }).map(([id, count]) => ({
  id,
  sections: [
    {
      id,
      data: Array.from({ length: count }, (_, index) => ({
        id: `${id} ${index + 1}`,
        name: `${id} ${index + 1}`,
      })),
    },
  ],
}))

/** Several columns at once where the window is wide. */
export function NarrowColumns() {
  const [log, setLog] = useState('')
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
          onSortItem={({ activeItemId, newSectionId }) =>
            setLog(`${activeItemId} in ${newSectionId}`)
          }
        />
      </ListPanResponder>
    </View>
  )
}
