import { memo } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { isEqual } from '../../basics/isEqual'
import { DateUtils } from '../../i18n/DateUtils'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { withinSentence } from '../../i18n/withinSentence'
import type { AttachmentRecord, UserDate } from '../../models/attributeTypes'
import { type DueState, getDueState } from '../../models/tasks/dates/dueState'
import type { Subtask } from '../../models/tasks/taskAttributes'
import { useClockValue } from '../base/useClockValue'
import { WrapperIcon } from '../icons/WrapperIcon'
import { Text } from '../widgets/Text'
import { hasTaskMeta } from './hasTaskMeta'

const COLOURS = {
  open: {
    text: 'rgba(117, 117, 117, 1)',
    today: 'rgba(247, 105, 0, 1)',
    overdue: 'rgba(244, 37, 37, 1)',
  },
  completed: {
    text: 'rgba(117, 117, 117, 0.5)',
    today: 'rgba(247, 105, 0, 0.5)',
    overdue: 'rgba(244, 37, 37, 0.5)',
  },
}

/** Keeps an icon and its count on one line. */
const NARROW_SPACE = '\u202f'

interface TaskMetaProps {
  startAt?: UserDate | null
  dueAt?: UserDate | null
  isCompletedCache: boolean
  attachments: readonly AttachmentRecord[]
  subtasks: readonly Subtask[]
  completedSubtask: readonly Subtask[]
  tags: readonly string[]
}

/** The line under the name of a task: its dates, and how much there is to find in it. */
export const TaskMeta = memo(function TaskMeta(props: TaskMetaProps) {
  return hasTaskMeta(props) ? <Line {...props} /> : null
}, isEqual)

function Line(props: TaskMetaProps) {
  const { startAt, dueAt, isCompletedCache, attachments, subtasks, completedSubtask, tags } = props
  const { t } = useTranslation()
  const colours = COLOURS[isCompletedCache ? 'completed' : 'open']
  const moreTags = tags.length > 1 ? ` +${tags.length - 1}` : ''
  const counts = [
    attachments.length > 0 && (['attachments', t('Attachments'), attachments.length] as const),
    subtasks.length > 0 &&
      (['checklist', t('Checklist'), `${completedSubtask.length}/${subtasks.length}`] as const),
    tags.length > 0 && (['tags', t('Tags'), tags[0] + moreTags] as const),
  ].filter((count) => count !== false)
  const dates = useDates(startAt, dueAt)
  const hasDates = Boolean(startAt || dueAt)
  const words = [
    startAt && t('Start {{date}}', { date: dates.startDate }),
    dueAt && t('Due {{date}}', { date: dates.endDate }),
    ...counts.map(([, label, text]) => `${label} ${text}`),
  ].filter(Boolean)
  return (
    <Text
      // Phones would read icons inside of a text as letters, browsers read their labels.
      aria-label={Platform.OS === 'web' ? undefined : words.join(', ')}
      style={[styles.line, { color: colours.text }]}
    >
      {hasDates && <Dates {...dates} colours={colours} />}
      {hasDates && counts.length > 0 && ', '}
      {counts.map(([icon, label, text], index) => (
        <Text key={icon} style={styles.line}>
          {index > 0 && '  '}
          <WrapperIcon role="img" aria-label={label} name={icon} size={11} color={colours.text} />
          {NARROW_SPACE + text}
        </Text>
      ))}
    </Text>
  )
}

interface DateTexts {
  /** Empty where there is none. */
  startDate: string
  endDate: string
  dueState: DueState
}

/** They read "Today" until midnight, also in a list that stays open. */
function useDates(startAt?: UserDate | null, dueAt?: UserDate | null): DateTexts {
  const { t } = useTranslation()
  const getText = (date: UserDate | null | undefined) =>
    date ? DateUtils.formatUserDate(t, date, true) : ''
  return {
    startDate: useClockValue(() => getText(startAt)),
    endDate: useClockValue(() => getText(dueAt)),
    dueState: useClockValue<DueState>(() => (dueAt ? getDueState(dueAt) : 'later')),
  }
}

interface DatesProps extends DateTexts {
  colours: Record<'text' | 'today' | 'overdue', string>
}

function Dates({ startDate, endDate, dueState, colours }: DatesProps) {
  const { t } = useTranslation()
  const due = [styles.line, { color: colours[dueState === 'later' ? 'text' : dueState] }]
  const end = withinSentence(endDate)
  if (!endDate) return t('Start {{date}}', { date: withinSentence(startDate) })
  if (!startDate) return <Text style={due}>{t('Due {{date}}', { date: end })}</Text>
  return (
    <Text style={styles.line}>
      <Trans>
        {named({ startDate })} - <Text style={due}>{named({ endDate: end })}</Text>
      </Trans>
    </Text>
  )
}

const styles = StyleSheet.create({
  line: { fontSize: 11, fontWeight: '600' },
})
