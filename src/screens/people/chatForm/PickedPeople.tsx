import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import type { UserModel } from '../../../models/people/UserModel'
import { Avatar } from '../../../ui/avatar/Avatar'
import { Chip } from '../../../ui/kit/Chip'
import { removables } from '../../../ui/kit/focus/focusPlace'
import { KEEPS_FOCUS } from '../../../ui/kit/focus/typingFocus'
import { column, space } from '../../../ui/kit/tokens'

interface PickedPeopleProps {
  people: readonly UserModel[]
  /** The ids of those who can't leave. */
  fixedIds: readonly (string | undefined)[]
  /** Whether the last ones were just picked, and are to be seen. */
  showsEnd: boolean
  onRemove: (user: UserModel) => void
}

const MAX_HEIGHT = 224

/** Those who will be in a chat, each with a cross that takes them out. */
export function PickedPeople({ people, fixedIds, showsEnd, onRemove }: PickedPeopleProps) {
  const { height } = useWindowDimensions()
  const list = useRef<ScrollView>(null)
  const contentHeight = useRef(0)
  const followGrowth = (_: number, now: number) => {
    if (showsEnd && now > contentHeight.current) list.current?.scrollToEnd({ animated: true })
    contentHeight.current = now
  }
  return (
    <ScrollView
      ref={list}
      {...KEEPS_FOCUS}
      {...removables}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={followGrowth}
      style={[styles.area, { maxHeight: Math.min(MAX_HEIGHT, height / 4) }]}
      contentContainerStyle={[column.text, styles.chips]}
    >
      {people.map((user) => (
        <Chip
          key={user.id}
          label={user.getDisplayName()}
          icon={<Avatar user={user} diameter={24} initialsStyle={styles.initials} />}
          onRemove={fixedIds.includes(user.id) ? undefined : () => onRemove(user)}
        />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  area: { flexGrow: 0, minHeight: 40 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.part,
    paddingHorizontal: space.edge,
    paddingVertical: space.part,
  },
  initials: { fontSize: 10 },
})
