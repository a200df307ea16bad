import type { StyleProp, ViewStyle } from 'react-native'
import { View } from 'react-native'
import type { Assignment } from '../../models/tasks/taskAttributes'
import { Avatar } from '../avatar/Avatar'
import { useEntityManager } from '../base/useEntityManager'
import { useUser } from '../base/useUser'

interface TaskAssignerProps {
  assigned: readonly Assignment[]
  style: StyleProp<ViewStyle>
}

/** Who gave the task to the signed-in user. Nobody while the device doesn't hold them. */
export function TaskAssigner({ assigned, style }: TaskAssignerProps) {
  const ownId = useEntityManager().user?.id
  const user = useUser(assigned.find(({ userId }) => userId === ownId)?.byUserId)
  if (!user) return null
  return (
    <View style={[{ pointerEvents: 'none' }, style]}>
      <Avatar key={user.id} user={user} diameter={40} />
    </View>
  )
}
