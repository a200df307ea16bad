import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { DiscussionModel } from '../../models/chats/DiscussionModel'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../../ui/avatar/Avatar'
import { withBoundary } from '../../ui/base/Boundary'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { Button } from '../../ui/kit/Button'
import { Divider } from '../../ui/kit/Divider'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { rowStyles } from '../../ui/kit/rowStyles'
import { Touchable } from '../../ui/kit/Touchable'
import { column, space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { brokenRow } from '../../ui/lists/brokenRow'
import { useGroupMembers } from './chatForm/useGroupMembers'

interface DiscussionMembersProps {
  discussion: DiscussionModel
  onPressEditDiscussion: () => void
}

/** Who is in a group, under the bar of its chat. */
export function DiscussionMembers({ discussion, onPressEditDiscussion }: DiscussionMembersProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isOpen, setIsOpen] = useState(false)
  const members = useGroupMembers(discussion)
  return (
    <View style={[column.text, { backgroundColor: colors.surface }]}>
      <Touchable
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[rowStyles.row, styles.header]}
      >
        <WrapperIcon name="users" size={24} color={colors.onSurface} aria-label={t('Members')} />
        <Text style={[typography.body1, styles.count]}>{members.length}</Text>
        <MaterialIcon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} />
      </Touchable>
      {isOpen && (
        <>
          <Divider />
          <MemberList users={members} />
          <Divider />
          <View style={styles.actions}>
            <Button label={t('Edit Chat')} onPress={onPressEditDiscussion} />
          </View>
        </>
      )}
    </View>
  )
}

/** The bars, the buttons and the line to write in, in a window as low as a phone held sideways. */
const REST = 300

/** In two columns. However many there are, the chat stays in sight below them. */
function MemberList({ users }: { users: readonly UserModel[] }) {
  const { height } = useWindowDimensions()
  const maxHeight = Math.max(40, Math.min(height * 0.4, height - REST))
  return (
    <ScrollView style={{ maxHeight }} contentContainerStyle={styles.members}>
      {users.map((user) => (
        <Member key={user.id} user={user} />
      ))}
    </ScrollView>
  )
}

function PlainMember({ user }: { user: UserModel }) {
  const name = useEntityValue(user, 'change:fullname', () => user.getDisplayName())
  return (
    <View style={styles.member}>
      <View aria-hidden>
        <Avatar user={user} diameter={30} />
      </View>
      <Text numberOfLines={1} style={[typography.caption, styles.name]}>
        {name}
      </Text>
    </View>
  )
}

const Member = withBoundary('member', PlainMember, ({ user }) => user, brokenRow)

const styles = StyleSheet.create({
  header: { gap: space.part, minHeight: 48 },
  count: { flex: 1 },
  members: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: space.part },
  member: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    paddingHorizontal: space.edge,
    paddingVertical: space.line,
  },
  name: { flexShrink: 1 },
  actions: {
    minHeight: 48,
    paddingHorizontal: space.part,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
})
