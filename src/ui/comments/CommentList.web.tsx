import { Fragment, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { column, space } from '../kit/tokens'
import { useIsAtEnd } from '../lists/useIsAtEnd'
import type { CommentListProps } from './commentListTypes'

/** In a list that is upside down, keys and screen readers would go from the newest to the oldest. */
export function CommentList<Entry extends { key: string }>({
  entries,
  renderEntry,
  ref,
}: CommentListProps<Entry>) {
  const scroller = useRef<ScrollView>(null)
  const { isAtEnd, onScroll } = useIsAtEnd()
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
  return (
    <ScrollView
      ref={scroller}
      onLayout={follow}
      onContentSizeChange={follow}
      onScroll={onScroll}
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
