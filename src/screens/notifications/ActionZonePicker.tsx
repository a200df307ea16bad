import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { type TaskZone, zonesInOrder } from '../../models/tasks/taskAttributes'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import { planTask } from '../../models/tasks/taskPlanner'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { FontIcon } from '../../ui/icons/FontIcon'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import { Menu } from '../../ui/kit/Menu'
import { tellChoice } from '../../ui/kit/press/tellChoice'
import { appNavigation } from '../../ui/kit/screen/navigation'
import { Touchable } from '../../ui/kit/Touchable'
import { radius, space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { mayEditTask } from '../../ui/rights/taskRights'
import { Text } from '../../ui/widgets/Text'

/** The user's planner zone for a task, which can be changed. */
export function ActionZonePicker({ task }: { task: TaskModel }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const userId = entityManager.user?.id ?? ''
  const [isOpen, setIsOpen] = useState(false)
  const zone = useEntityValue(task, 'change:zones', () => task.getZones(userId)?.zone ?? null)

  const onChangeZone = (chosen: TaskZone | null) => {
    if (mayEditTask(task, 'update/zones', { entityManager, navigation: appNavigation, t })) {
      planTask(task, entityManager, chosen)
    }
  }
  const getLabel = (each: TaskZone | null) => (each ? getFriendlyZoneName(each, t) : t('Not set'))
  const trigger = (
    <Touchable
      role="combobox"
      label={t('My Planner')}
      {...tellChoice(getLabel(zone))}
      aria-expanded={isOpen}
      onPress={() => setIsOpen(true)}
      hitSlop={9}
      style={styles.trigger}
    >
      {zone && <FontIcon name="action_zone" size={16} color={BORDER} />}
      <Text style={typography.body2}>{zone ? getLabel(zone) : t('Plan this')}</Text>
      {!zone && <MaterialIcon name="menu-down" size={22} color="#1f1f1f" />}
    </Touchable>
  )
  return (
    <Menu
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      trigger={trigger}
      role="listbox"
      entries={[null, ...zonesInOrder].map((each) => ({
        key: each ?? '',
        label: getLabel(each),
        isChosen: each === zone,
        onPress: () => onChangeZone(each),
      }))}
    />
  )
}

const BORDER = '#727272'

const styles = StyleSheet.create({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.line,
    minHeight: 26,
    paddingHorizontal: space.part,
    borderWidth: 1,
    borderColor: BORDER,
    borderRadius: radius.dialog,
  },
})
