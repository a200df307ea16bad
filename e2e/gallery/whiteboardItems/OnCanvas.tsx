/*
 * Puts a few items under the gestures of a canvas and writes down which gestures were heard, so
 * that touches taken by an item can be told from those that reach the canvas. A button swaps an
 * entry of a list in the store.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { Button } from '../../../src/ui/kit/Button'
import { Items } from './Items'
import { store } from './store'

/** At once, as one message of somebody else may do it: the list stays as long as it was. */
function changeEntries() {
  const items = store.getCollection('PROJECT_BOARD_ITEM')
  const [first] = items.getChildren('markedList')
  if (!first) return
  items.remove(first)
  const name = 'Table lamp'
  // The copy keeps parent and position of the removed entry. The text is set to null so that the
  // old rich text does not come along with the new name.
  items.add(items.build({ ...first.attributes, _id: 'new', name, plainText: name, text: null }))
}

/** The gestures of a canvas around items that take some touches themselves. */
export function OnCanvas() {
  const [heard, setHeard] = useState<string[]>([])
  const gesture = useMemo(() => {
    // Appends through the updater function, because the memoised gestures keep the first hear for
    // good and would otherwise add to an outdated list.
    const hear = (name: string) => setHeard((names) => [...names, name])
    // None of the three waits for another to fail. Moving more than 6 points ends the hold and
    // lets the pan begin. The callbacks set React state, hence runOnJS.
    return Gesture.Simultaneous(
      Gesture.LongPress()
        .runOnJS(true)
        .minDuration(175)
        .maxDistance(6)
        .onStart(() => hear('hold')),
      Gesture.Pan()
        .runOnJS(true)
        .minDistance(6)
        .onEnd((_event, isDone) => {
          if (isDone) hear('pan')
        }),
      Gesture.Tap()
        .runOnJS(true)
        .onEnd(() => hear('tap')),
    )
  }, [])
  return (
    <View style={styles.page}>
      <Text testID="heard">{heard.join()}</Text>
      <Button label="Change entries" onPress={changeEntries} />
      <GestureDetector gesture={gesture}>
        <View style={styles.canvas}>
          <Items ids={['markedNote', 'markedList', 'manyFiles', 'images']} />
        </View>
      </GestureDetector>
    </View>
  )
}

const styles = StyleSheet.create({ page: { padding: 16 }, canvas: { minHeight: 1000 } })
