import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isEqual } from '../../basics/isEqual'
import type { Assignment } from '../../models/tasks/taskAttributes'
import { Avatar } from '../avatar/Avatar'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { Text } from '../widgets/Text'

const SHOWN = 2

interface TaskAssignedUsersIndicatorProps {
  assigned: readonly Assignment[]
}

/** Who has to do a task: two of them, and how many others there are. */
export const TaskAssignedUsersIndicator = memo(function TaskAssignedUsersIndicator(
  props: TaskAssignedUsersIndicatorProps,
) {
  return props.assigned.length > 0 ? <People {...props} /> : null
}, isEqual)

function People({ assigned }: TaskAssignedUsersIndicatorProps) {
  const collection = useEntityManager().getCollection('USER')
  useForceRender(collection, 'add remove')
  const users = assigned
    .slice(0, SHOWN)
    .map(({ userId }) => collection.get(userId))
    .filter((user) => user !== undefined)
  const isAlone = assigned.length === 1
  return (
    <View style={styles.column}>
      <View style={styles.avatars}>
        {users.map((user, index) => (
          <View key={user.id} style={!isAlone && index === 0 && styles.overlapping}>
            <Avatar
              user={user}
              diameter={isAlone ? 32 : 28}
              initialsStyle={{ fontSize: isAlone ? 14 : 11 }}
              border
            />
          </View>
        ))}
      </View>
      {assigned.length > SHOWN && <Text style={styles.others}>+{assigned.length - SHOWN}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  column: {
    minHeight: 46,
    maxHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  avatars: { flexDirection: 'row' },
  overlapping: { marginEnd: -5 },
  others: { marginTop: -2, fontSize: 11, fontWeight: '600', color: '#abb0ae' },
})
