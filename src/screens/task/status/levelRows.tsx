import { memo, type ReactElement } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import type { GroupStyle } from '../../../models/boards/groupAttributes'
import {
  Importances,
  Sizes,
  type TaskAttributes,
  type TaskSize,
  Urgencies,
} from '../../../models/tasks/taskAttributes'
import { getImportanceLabel, getSizeLabel, getUrgencyLabel } from '../../../models/tasks/taskLabels'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import type { IconName } from '../../../ui/icons/BKIcons'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { LevelButton, type LevelButtonProps } from './LevelButton'

export const TaskImportance = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="importance"
      icon="flag"
      label={t('Importance')}
      levels={Object.values(Importances)}
      getLabel={getImportanceLabel}
      onChoose={(level) => section.task.updateImportance(entityManager, level)}
      renderButton={(level, button) => (
        <TaskImportanceUrgencyCircleButton {...button} value={level} />
      )}
    />
  )
})

export const TaskUrgency = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="urgency"
      icon="urgent"
      label={t('Urgency')}
      levels={Object.values(Urgencies)}
      getLabel={getUrgencyLabel}
      onChoose={(level) => section.task.updateUrgency(entityManager, level)}
      renderButton={(level, button) => (
        <TaskImportanceUrgencyCircleButton {...button} value={level} />
      )}
    />
  )
})

export const TaskEffort = memo((section: SectionProps) => {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <TaskLevels
      section={section}
      attribute="size"
      icon="task_size"
      label={t('Effort')}
      levels={Object.values(Sizes)}
      getLabel={getSizeLabel}
      onChoose={(level) => section.task.updateSize(entityManager, level)}
      renderButton={(level, button) => (
        <TaskEffortCircleButton {...button} sizeKey={level} themeStyle={section.themeStyle} />
      )}
    />
  )
})

/** A window below this width has no room for a word beside the circles. */
const NARROW = 350

interface TaskLevelsProps<Name extends 'importance' | 'urgency' | 'size'> {
  section: SectionProps
  /** What has the levels. */
  attribute: Name
  icon: IconName
  label: string
  /** A narrow window has room for three. */
  levels: readonly TaskAttributes[Name][]
  getLabel: (level: TaskAttributes[Name], t: Translate) => string
  onChoose: (level: TaskAttributes[Name]) => void
  renderButton: (level: TaskAttributes[Name], button: LevelButtonProps) => ReactElement
}

/** Something that a task has more or less of, with one button a level. */
function TaskLevels<Name extends 'importance' | 'urgency' | 'size'>({
  section,
  attribute,
  icon,
  label,
  levels,
  getLabel,
  onChoose,
  renderButton,
}: TaskLevelsProps<Name>) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { width } = useWindowDimensions()
  const chosen = useTaskValue(section.task, attribute)
  const right = useTaskRight(section, `update/${attribute}`)
  return (
    <TaskSection icon={icon} label={label}>
      {/* The chosen circle says it already. */}
      <Text
        aria-hidden
        numberOfLines={2}
        style={[typography.caption, styles.chosen, { color: colors.quiet }]}
      >
        {width >= NARROW && getLabel(chosen, t)}
      </Text>
      <View role="radiogroup" aria-label={label} style={styles.levels}>
        {levels.map((level) => (
          <View key={level}>
            {renderButton(level, {
              label: getLabel(level, t),
              selected: level === chosen,
              onPress: () => right.ask() && onChoose(level),
            })}
          </View>
        ))}
      </View>
    </TaskSection>
  )
}

const COLORS = { NORMAL: '#ddd', HIGH: '#ff852b', VHIGH: '#ff0000' }

/** Tells a level of importance or urgency by its colour. */
function TaskImportanceUrgencyCircleButton({
  value,
  ...button
}: LevelButtonProps & { value: keyof typeof COLORS }) {
  const color = COLORS[value]
  return <LevelButton {...button} radius={14} ringWidth={1.5} ring={color} fill={color} />
}

const RADII: Readonly<Record<TaskSize, number>> = { SMALL: 10, MEDIUM: 12, LARGE: 14 }

/** Tells a level of effort by its size. */
function TaskEffortCircleButton({
  sizeKey,
  themeStyle,
  ...button
}: LevelButtonProps & { sizeKey: TaskSize; themeStyle: GroupStyle }) {
  const { fill, stroke } = getStyleColors(themeStyle).task
  const ring = button.selected ? stroke : '#dbdbdb'
  return <LevelButton {...button} radius={RADII[sizeKey]} ringWidth={1} ring={ring} fill={fill} />
}

const styles = StyleSheet.create({
  // The pressable areas of the circles touch.
  levels: { flexDirection: 'row', gap: 12, paddingEnd: 8 },
  // In line with the texts of other rows.
  chosen: { flex: 1, minWidth: 0, marginStart: 8 },
})
