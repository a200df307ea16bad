import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { Checkbox } from '../../../ui/kit/Checkbox'
import { useBoardRight } from '../../../ui/rights/useBoardRight'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { SectionProps } from '../info/sectionProps'

/** Whether the user hears of what happens to a task. For everybody who may choose people for it. */
export const TaskFollowToggle = memo((section: SectionProps) => {
  const { task, project } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const userId = entityManager.user?.id ?? ''
  const right = useTaskRight(section, 'update/followers/add')
  const isShown = useBoardRight(project, 'task/update/followers/add')
  const isFollowing = useEntityValue(task, 'change:followers', () => task.isUserFollowing(userId))
  if (!isShown) return null
  const toggle = () => {
    if (!right.ask()) return
    const patches = new PatchBuilder<TaskAttributes>()
    // Somebody else may have noted a reason for it.
    if (task.isUserFollowing(userId)) patches.removeByObject('followers', { userId })
    else patches.add('followers', { userId }, { userId })
    entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
  }
  return (
    <View style={styles.row}>
      <Checkbox
        label={t('Notify me about this task')}
        isBoxLast
        isChecked={isFollowing}
        onChange={toggle}
      />
    </View>
  )
})

const styles = StyleSheet.create({ row: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' } })
