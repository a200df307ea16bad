import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import type { IconName } from '../../../ui/icons/BKIcons'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import type { LevelButtonProps } from './LevelButton'

interface TaskLevelsProps<Name extends 'importance' | 'urgency' | 'size'> {
  section: SectionProps
  /** What has the levels. */
  attribute: Name
  icon: IconName
  label: string
  levels: readonly TaskAttributes[Name][]
  getLabel: (level: TaskAttributes[Name], t: Translate) => string
  onChoose: (level: TaskAttributes[Name]) => void
  renderButton: (level: TaskAttributes[Name], button: LevelButtonProps) => ReactElement
}

/** Something that a task has more or less of, with one button a level. */
export function TaskLevels<Name extends 'importance' | 'urgency' | 'size'>({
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
  const chosen = useTaskValue(section.task, attribute)
  const right = useTaskRight(section, `update/${attribute}`)
  return (
    <TaskSection icon={icon} label={label}>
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

const styles = StyleSheet.create({
  // Their pressable areas touch.
  levels: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 12, paddingEnd: 8 },
})
