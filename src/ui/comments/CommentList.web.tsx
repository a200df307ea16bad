import { Fragment, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { type NativeScrollEvent, ScrollView, StyleSheet } from 'react-native'
import { column, space } from '../kit/tokens'
import type { CommentListProps } from './commentListTypes'

/** From here on, new comments are followed. */
const NEAR_END = 40

/** In a list that is upside down, keys and screen readers would go from the newest to the oldest. */
export function CommentList<Entry extends { key: string }>({
  entries,
  renderEntry,
  ref,
}: CommentListProps<Entry>) {
  const scroller = useRef<ScrollView>(null)
  const isAtEnd = useRef(true)
  const top = useRef(0)
  const follow = () => {
    if (isAtEnd.current) scroller.current?.scrollToEnd({ animated: false })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change may have made it longer
  useLayoutEffect(follow, [entries])
  useImperativeHandle(ref, () => ({
    scrollToEnd() {
      isAtEnd.current = true
      scroller.current?.scrollToEnd()
    },
  }))
  const note = ({ contentSize, contentOffset, layoutMeasurement }: NativeScrollEvent) => {
    const rest = contentSize.height - contentOffset.y - layoutMeasurement.height
    // Only who scrolls up leaves it, not a keyboard that has just risen.
    isAtEnd.current = rest < NEAR_END || (isAtEnd.current && contentOffset.y >= top.current)
    top.current = contentOffset.y
  }
  return (
    <ScrollView
      ref={scroller}
      onLayout={follow}
      onContentSizeChange={follow}
      onScroll={({ nativeEvent }) => note(nativeEvent)}
      scrollEventThrottle={16}
      contentContainerStyle={[column.text, styles.list]}
    >
      {entries.toReversed().map((entry) => (
        <Fragment key={entry.key}>{renderEntry(entry)}</Fragment>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: space.part },
})
