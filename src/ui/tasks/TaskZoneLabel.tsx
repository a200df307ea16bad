import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { WrapperIcon } from '../icons/WrapperIcon'
import { Text } from '../widgets/Text'

/** The ground of the frame around a task that the user has planned. */
export const getZoneFrameColour = (zone: TaskZone): string => `#${TaskModel.GetZoneColor(zone)}`

/** Stands under the card, in the frame of its zone. */
export function TaskZoneLabel({ zone }: { zone: TaskZone }) {
  const { t } = useTranslation()
  return (
    <View style={styles.label}>
      <WrapperIcon name="action_zone" size={14} color="#fff" />
      <Text style={styles.name}>{TaskModel.GetFriendlyZoneName(zone, t).toUpperCase()}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    pointerEvents: 'none',
  },
  name: { fontSize: 10, fontWeight: '600', color: '#fff' },
})
