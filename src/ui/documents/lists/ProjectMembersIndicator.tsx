import { StyleSheet, Text, View } from 'react-native'
import type { DocumentMember } from '../../../models/documents/documentAttributes'
import { Avatar } from '../../avatar/Avatar'
import { useEntityManager } from '../../base/useEntityManager'
import { useForceRender } from '../../base/useForceRender'
import { typography } from '../../kit/typography'
import { useTheme } from '../../kit/useTheme'

/** With more members, the last place tells how many others there are. */
const PLACES = 8
const DIAMETER = 30
const SPACING = 6

/** The members of a document that its row has room for. */
export function ProjectMembersIndicator({
  members,
}: {
  members: readonly Pick<DocumentMember, 'userId'>[]
}) {
  const { colors } = useTheme()
  const users = useEntityManager().getCollection('USER')
  useForceRender(users, 'add remove')
  if (members.length === 0) return null
  const shown = members.length > PLACES ? members.slice(0, PLACES - 1) : members
  const others = members.length - shown.length
  return (
    <View aria-hidden style={styles.row}>
      {shown.map(({ userId }) => {
        const user = users.get(userId)
        return user && <Avatar key={user.id} user={user} diameter={DIAMETER} spacing={SPACING} />
      })}
      {others > 0 && (
        <View style={[styles.others, { backgroundColor: colors.tint }]}>
          <Text style={[typography.caption, { color: colors.quiet }]}>{`+${others}`}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // At most two lines of them.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    minHeight: 34,
    maxHeight: 68,
    overflow: 'hidden',
  },
  others: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    marginTop: SPACING,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
