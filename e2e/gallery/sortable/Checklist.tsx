/*
 * Shows six short and long entries in a sortable list. A long press on a row starts the drag, and
 * a drop writes the positions and the resulting order to the log. This component doesn't store the
 * new order; `entries` stays the same.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SortableFlatList } from '../../../src/ui/sortable/SortableFlatList'
import { SortableFlatListItem } from '../../../src/ui/sortable/SortableFlatListItem'
import { Text } from '../../../src/ui/widgets/Text'
import { Row } from './Row'

/**
 * The log prints the last character of each id, which is enough while there are at most ten
 * entries. With the first row moved behind the third it ends in "120345".
 */
const entries = [
  'Book the hall',
  'Ask the neighbours whether the noise in the evening is all right with them, and until when',
  'Order drinks',
  'Print the programme',
  'Find somebody who brings tables, benches and the big umbrella back on Sunday before noon',
  'Write to everybody who helped',
].map((name, index) => ({ _id: `entry-${index}`, name }))

/** Rows of different heights, which stay where they are dropped. */
export function Checklist() {
  const [log, setLog] = useState('')
  return (
    <View style={{ height: 560 }}>
      <Text testID="log" style={styles.log}>
        {log}
      </Text>
      <SortableFlatList
        data={entries}
        keyExtractor={({ _id }) => _id}
        onSort={({ data, from, to }) =>
          setLog(`${from} to ${to}: ${data.map(({ _id }) => _id.slice(-1)).join('')}`)
        }
        renderItem={({ item, isActive, drag }) => (
          <SortableFlatListItem isActive={isActive}>
            <Row name={item.name} isCopy={isActive} onLongPress={drag} />
          </SortableFlatListItem>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({ log: { padding: 12 } })
