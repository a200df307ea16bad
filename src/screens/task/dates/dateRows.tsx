import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateUtils } from '../../../i18n/DateUtils'
import { formatDate } from '../../../i18n/I18nHelpers'
import { inOwnClock } from '../../../i18n/inOwnClock'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import type { UserDate } from '../../../models/attributeTypes'
import { getNow } from '../../../models/dates/calendarDays'
import type { DateName } from '../../../models/tasks/dates/taskDates'
import type { DateReminderType } from '../../../models/tasks/reminders/dateReminderAttributes'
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
import { TaskRepeats } from './TaskRepeats'

export const TaskStart = memo((section: SectionProps) => <TaskDate kind={START} {...section} />)

export const TaskDue = memo((section: SectionProps) => (
  <TaskDate kind={DUE} {...section}>
    <TaskRepeats {...section} />
  </TaskDate>
))

/** In what their rows differ. */
interface DateKind {
  name: DateName
  label: TextKey
  icon: IconName
  noDate: TextKey
  reminderType: DateReminderType
}

const START: DateKind = {
  name: 'startAt',
  label: 'Start',
  icon: 'schedule_start',
  noDate: 'No start date',
  reminderType: 'TASK_START',
}

const DUE: DateKind = {
  name: 'dueAt',
  label: 'Due',
  icon: 'schedule_due',
  noDate: 'No due date',
  reminderType: 'TASK_DUE',
}

interface TaskDateProps extends SectionProps {
  kind: DateKind
  /** What else belongs to the date while there is one. */
  children?: ReactNode
}

/** A date of the task, which a press changes, and what reminds of it. */
function TaskDate({ kind, children, ...section }: TaskDateProps) {
  const { task } = section
  const { name, label, icon, noDate, reminderType } = kind
  const { t } = useTranslation()
  const { colors } = useTheme()
  const right = useTaskRight(section, `update/${name}`)
  const [isOpen, setIsOpen] = useOpenWhile(right.isGranted)
  useTaskDates(task)
  const date = useTaskValue(task, name)
  const text = useClockValue(() => (date ? getDateText(date) : t(noDate)))
  const open = () => {
    if (right.ask()) setIsOpen(true)
  }
  return (
    <View>
      <TaskSection icon={icon} label={t(label)} onPressLabel={open}>
        <Touchable
          label={`${t(label)}, ${text}`}
          onPress={open}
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

/** A date in full, such as "5 Mar 2:30pm"; the year only where it isn't this one. */
function getDateText(date: UserDate): string {
  const shown = DateUtils.getDateFromUserDate(date)
  const year = shown.year() === getNow().year() ? '' : ' YYYY'
  return formatDate(shown, inOwnClock(`D MMM${year}${date.hasTime ? ' h:mma' : ''}`))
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
