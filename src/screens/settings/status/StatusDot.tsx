import { View } from 'react-native'
import { UserPresence } from '../../../models/people/UserPresence'
import type { StatusType } from './statusReducer'

/** The colour that stands for a status everywhere. */
export function StatusDot({ type }: { type: StatusType }) {
  const backgroundColor = UserPresence.getStatusTypeColor(type)
  return <View style={{ width: 12, height: 12, borderRadius: 6, backgroundColor }} />
}
