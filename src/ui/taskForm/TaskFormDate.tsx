import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { ServerTime } from '../../basics/serverTime'
import { dayjs } from '../../i18n/dayjs'
import { formatDate } from '../../i18n/I18nHelpers'
import { inOwnClock } from '../../i18n/inOwnClock'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import type { DateName } from '../../models/tasks/dates/taskDates'
import { DateTimeModal } from '../dates/DateTimeModal'
import type { DateView, LocalDate } from '../dates/dateTimeModalValue'
import { FormRow } from '../fields/FormRow'
import { Touchable } from '../kit/Touchable'
import { typography } from '../kit/typography'

interface TaskFormDateProps {
  name: DateName
  value: LocalDate | null
  /** Null: the user has removed the date. */
  onChange: (view: DateView, picked: LocalDate | null) => void
}

const getToday = (): LocalDate => ({
  date: dayjs(ServerTime.calculateServerTime()).startOf('day').toDate(),
  hasTime: false,
})

/** The start or the due date: a line for its day, and one for its time. */
export function TaskFormDate({ name, value, onChange }: TaskFormDateProps) {
  const { t } = useTranslation()
  // The dialog begins anew with each new record, so it keeps the one that it was opened with.
  const [opened, setOpened] = useState<{ view: DateView; start: LocalDate } | null>(null)
  const open = (view: DateView) => setOpened({ view, start: value ?? getToday() })
  const day = value && formatDate(dayjs(value.date), 'dddd Do MMMM YYYY')
  const time = value?.hasTime ? formatDate(dayjs(value.date), inOwnClock('hh:mm a')) : t('No time')
  return (
    <>
      <FormRow icon={name === 'startAt' ? 'schedule_start' : 'schedule_due'}>
        <Line text={nameDay(t, name, day)} onPress={() => open('DATE')} />
      </FormRow>
      {value && (
        <FormRow>
          <Line text={time} onPress={() => open('TIME')} />
        </FormRow>
      )}
      {opened && (
        <DateTimeModal
          isVisible
          viewType={opened.view}
          initialDate={opened.start}
          allowPast
          allowRemove={opened.view === 'DATE' ? value !== null : value?.hasTime}
          onSaveChanges={({ date }) => onChange(opened.view, date)}
          onCloseModal={() => setOpened(null)}
        />
      )}
    </>
  )
}

function nameDay(t: Translate, name: DateName, day: string | null): string {
  if (name === 'startAt')
    return day ? t('Start {{startAt}}', { startAt: day }) : t('Set start date')
  return day ? t('Due {{dueAt}}', { dueAt: day }) : t('Set due date')
}

function Line({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.line}>
      <Text style={typography.body1}>{text}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({ line: { minHeight: 44, justifyContent: 'center' } })
