import { memo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskZone } from '../../../models/tasks/taskAttributes'
import { planTask } from '../../../models/tasks/taskPlanner'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { space } from '../../../ui/kit/tokens'
import type { Picker } from '../../../ui/pickers/Picker'
import { tellUnless } from '../../../ui/rights/checkPermissions'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { TaskPlannerPicker } from '../../../ui/taskForm/TaskPlannerPicker'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'

/** Where the user has the task in their own planner. */
export const TaskMyPlanner = memo((section: SectionProps) => {
  const { task, project } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const userId = entityManager.user?.id ?? ''
  const zone = useEntityValue(task, 'change:zones', () => task.getZones(userId)?.zone ?? null)
  const { isGranted } = useTaskRight(section, 'update/zones')
  const list = useRef<Picker<TaskZone | null>>(null)
  return (
    <TaskSection
      icon="action_zone"
      label={t('My Planner')}
      onPressLabel={() => list.current?.onOpenPicker()}
    >
      <View style={styles.picker}>
        <TaskPlannerPicker
          ref={list}
          value={zone}
          isOptional={!project?.isTypeInbox()}
          disabled={!isGranted}
          // A planner is one's own, so an archived board is no reason to name.
          onDisabledPress={() => tellUnless(false, t)}
          onChangeValue={(chosen) => planTask(task, entityManager, chosen)}
        />
      </View>
    </TaskSection>
  )
})

// In line with the dates.
const styles = StyleSheet.create({ picker: { flex: 1, paddingStart: space.part } })
