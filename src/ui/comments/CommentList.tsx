import { useImperativeHandle, useRef } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { column, space } from '../kit/tokens'
import type { CommentListProps } from './commentListTypes'

/** Upside down, a list begins at its end and stays there. */
export function CommentList<Entry extends { key: string }>({
  entries,
  renderEntry,
  ref,
}: CommentListProps<Entry>) {
  const list = useRef<FlatList<Entry>>(null)
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => list.current?.scrollToOffset({ offset: 0 }),
  }))
  return (
    <FlatList
      ref={list}
      inverted
      data={entries}
      renderItem={({ item }) => renderEntry(item)}
      keyExtractor={({ key }) => key}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[column.text, styles.list]}
    />
  )
}

const styles = StyleSheet.create({ list: { paddingVertical: space.part } })
