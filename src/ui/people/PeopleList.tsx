import { type ReactElement, useCallback } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import type { UserModel } from '../../models/people/UserModel'
import { useLiveList } from '../base/useLiveList'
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
    (entityManager: EntityManager) => {
      const users = entityManager.getCollection('USER').getByIds(userIds).orderByFullname()
      return [{ id: 'users', data: users.models }]
    },
    [userIds],
  )
  const [section] = useLiveList<UserModel>(TYPES, read)
  const selected = new Set(selectedUserIds)
  return (
    <FlatList
      data={section?.data}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <UserCard
          user={item}
          cardType="PICKER"
          isSelected={selected.has(item.id)}
          onSelect={onSelect}
        />
      )}
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={header}
      ListEmptyComponent={userIds.length === 0 ? empty : null}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      windowSize={7}
      contentContainerStyle={styles.content}
    />
  )
}

const BESIDE_AVATAR = 60

const Separator = () => <Divider inset={BESIDE_AVATAR} />

const styles = StyleSheet.create({
  content: { ...column.text, flexGrow: 1, paddingBottom: space.edge },
})
