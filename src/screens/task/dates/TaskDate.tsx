import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DateReminderType } from '../../../models/tasks/DateReminderModel'
import type { DateName } from '../../../models/tasks/taskDates'
import { useClockValue } from '../../../ui/base/useClockValue'
import { useTaskDates } from '../../../ui/base/useTaskDates'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import type { IconName } from '../../../ui/icons/BKIcons'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { rowStyles } from '../../../ui/kit/rowStyles'
import { Touchable } from '../../../ui/kit/Touchable'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { DateReminders } from './DateReminders'
import { DateSteps } from './DateSteps'
import { getDateText } from './dateText'

/** In what the rows of the two dates differ. */
export interface DateKind {
  name: DateName
  label: TextKey
  icon: IconName
  noDate: TextKey
  reminderType: DateReminderType
}

interface TaskDateProps extends SectionProps {
  kind: DateKind
  /** What else belongs to the date while there is one. */
  children?: ReactNode
}

/** A date of the task, which a press changes, and what reminds of it. */
export function TaskDate({ kind, children, ...section }: TaskDateProps) {
  const { task } = section
  const { name, label, icon, noDate, reminderType } = kind
  const { t } = useTranslation()
  const { colors } = useTheme()
  const right = useTaskRight(section, `update/${name}`)
  const [isOpen, setIsOpen] = useOpenWhile(right.isGranted)
  useTaskDates(task)
  const date = useTaskValue(task, name)
  const text = useClockValue(() => (date ? getDateText(date) : t(noDate)))
  return (
    <View>
      <TaskSection icon={icon} label={t(label)}>
        <Touchable
          label={date ? `${t(label)}, ${text}` : undefined}
          onPress={() => right.ask() && setIsOpen(true)}
          style={[styles.date, !right.isGranted && rowStyles.disabled]}
        >
          <Text style={[typography.body1, { color: colors.onSurface }]}>{text}</Text>
        </Touchable>
      </TaskSection>
      {date && (
        <View style={styles.more}>
          {children}
          <DateReminders {...section} type={reminderType} dateName={t(label)} />
        </View>
      )}
      {isOpen && (
        <DateSteps task={task} name={name} right={right} onClose={() => setIsOpen(false)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  date: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: space.part,
    borderRadius: radius.field,
  },
  // In line with the label.
  more: { paddingStart: 56, paddingEnd: space.part, paddingBottom: space.part },
})
