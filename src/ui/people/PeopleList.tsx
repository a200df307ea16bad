import { type ReactElement, useCallback, useMemo, useState } from 'react'
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import type { UserModel } from '../../models/people/UserModel'
import { useLiveRows } from '../base/useLiveList'
import { Divider } from '../kit/Divider'
import { column, space } from '../kit/tokens'
import { UserCard } from './UserCard'

interface PeopleListProps {
  userIds: readonly string[]
  selectedUserIds: readonly string[]
  onSelect: (user: UserModel) => void
  /** Stands above the people and scrolls with them. */
  header: ReactElement
  /** Takes the place of the people where no ids are given. */
  empty: ReactElement
}

const TYPES = ['USER'] as const

/** People to be ticked, by name. Each is drawn only near where the list has been scrolled to. */
export function PeopleList({ userIds, selectedUserIds, onSelect, header, empty }: PeopleListProps) {
  const read = useCallback(
    (entityManager: EntityManager) =>
      entityManager.getCollection('USER').getByIds(userIds).orderByFullname().models,
    [userIds],
  )
  const people = useLiveRows(TYPES, read)
  const selected = new Set(selectedUserIds)
  const row = useRowStyle()
  const [headerHeight, setHeaderHeight] = useState(0)
  const length = row.height + LINE
  return (
    <FlatList
      data={people}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <UserCard
          user={item}
          cardType="PICKER"
          style={row}
          isSelected={selected.has(item.id)}
          onSelect={onSelect}
        />
      )}
      ItemSeparatorComponent={Separator}
      // People can then jump to any part of the list before the rows above it are drawn.
      getItemLayout={(_, index) => ({ index, length, offset: headerHeight + length * index })}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
          {header}
        </View>
      }
      ListEmptyComponent={userIds.length === 0 ? empty : null}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      windowSize={7}
      contentContainerStyle={styles.content}
    />
  )
}

/** All rows are as high as one line in the letters' size that the user has chosen. */
function useRowStyle(): { height: number } {
  const { fontScale } = useWindowDimensions()
  return useMemo(() => ({ height: Math.ceil(56 * Math.max(1, fontScale)) }), [fontScale])
}

const LINE = 1
const BESIDE_AVATAR = 68

const Separator = () => <Divider inset={BESIDE_AVATAR} />

const styles = StyleSheet.create({
  content: { ...column.text, flexGrow: 1, paddingBottom: space.edge },
})
