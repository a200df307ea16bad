import { memo } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskStatus } from '../../../models/tasks/taskAttributes'
import { updateDone } from '../../../models/tasks/taskCompletion'
import { getStatusLabel } from '../../../models/tasks/taskLabels'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import type { IconName } from '../../../ui/icons/BKIcons'
import { Slider } from '../../../ui/kit/Slider'
import { Touchable } from '../../../ui/kit/Touchable'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { sayDone } from './sayDone'
import { toggleStarted } from './toggleStarted'

/** Narrower windows have no room for a word of that length beside the slider. */
const getNeededWidth = (word: string): number => Math.max(350, 270 + 10 * word.length)

/** How far an open task is. */
export const TaskProgress = memo((section: SectionProps) => {
  const { task, themeStyle } = section
  const { t } = useTranslation()
  const { width } = useWindowDimensions()
  const entityManager = useEntityManager()
  const percent = useTaskValue(task, 'percentComplete')
  const right = useTaskRight(section, 'update/status')
  const color = getStyleColors(themeStyle).task.fill
  const look = { task, color }
  const change = (update: () => void) => {
    if (!right.ask()) return
    update()
    sayDone(task)
  }
  return (
    <TaskSection
      icon="task_progress"
      label={width < getNeededWidth(t('Progress')) ? undefined : t('Progress')}
    >
      <StatusButton
        {...look}
        status="IN_PROGRESS"
        icon="task_status_inprogress2"
        onPress={() => change(() => toggleStarted(task, entityManager))}
      />
      <View style={styles.slider}>
        <Slider
          label={t('Progress')}
          value={percent}
          step={5}
          color={color}
          disabled={!right.isGranted}
          onChange={(value) => change(() => task.updatePercentComplete(entityManager, value))}
        />
        {!right.isGranted && (
          <Touchable label={t('Progress')} onPress={right.ask} style={StyleSheet.absoluteFill} />
        )}
      </View>
      <StatusButton
        {...look}
        status="COMPLETED"
        icon="task_status_completed"
        isLarge
        onPress={() => change(() => updateDone(task, true, entityManager))}
      />
      <StatusButton
        {...look}
        status="ON_HOLD"
        icon="task_status_onhold"
        onPress={() => change(() => task.updateStatus(entityManager, 'ON_HOLD'))}
      />
    </TaskSection>
  )
})

interface StatusButtonProps extends Pick<SectionProps, 'task'> {
  status: TaskStatus
  icon: IconName
  color: string
  isLarge?: boolean
  onPress: () => void
}

/** Is filled while the task has its status. */
function StatusButton({ task, status, icon, color, isLarge, onPress }: StatusButtonProps) {
  const { t } = useTranslation()
  const isOn = useTaskValue(task, 'status') === status
  return (
    <CircleIconButton
      label={getStatusLabel(status, t)}
      isOn={isOn}
      iconName={icon}
      iconSize={isLarge ? 30 : 24}
      iconColor={isOn ? '#fff' : '#757575'}
      backgroundColor={isOn ? color : undefined}
      onPress={onPress}
      style={[styles.button, isLarge && styles.large, { borderColor: isOn ? color : '#ccc' }]}
    />
  )
}

const styles = StyleSheet.create({
  slider: { flex: 1 },
  button: { borderWidth: 1 },
  large: { width: 40, height: 40 },
})
