import { useState } from 'react'
import { toLocalDate } from '../../i18n/dates/userDate'
import { formatDate } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { DateTimeDialog } from '../dates/DateTimeDialog'
import { ChipLine } from '../kit/ChipLine'
import { type FilterProps, FilterRow } from './FilterRow'
import type { DateChoice } from './filterSelection'

interface FilterByTaskDateProps extends FilterProps<DateChoice> {
  type: 'START' | 'DUE'
}

const rows = {
  START: { title: 'Start Date', icon: 'schedule_start' },
  DUE: { title: 'Due Date', icon: 'schedule_due' },
} as const

/** Asks for tasks of a day, or for those without the date. */
export function FilterByTaskDate({ type, value, onChangeSelection }: FilterByTaskDateProps) {
  const { t } = useTranslation()
  const [isDialogOpen, setIsDialogOpen] = useState(false)
  const isUnset = value === null
  const day = value ? formatDay(value) : ''
  const chips = [
    {
      key: 'unset',
      label: t('Not set'),
      isSelected: isUnset,
      onPress: () => onChangeSelection(isUnset ? undefined : null),
    },
    {
      key: 'day',
      label: day || t('Choose date...'),
      isSelected: day !== '',
      onPress: () => (day ? onChangeSelection(undefined) : setIsDialogOpen(true)),
    },
  ]
  return (
    <FilterRow {...rows[type]} summary={isUnset ? t('Not set') : day}>
      <ChipLine chips={chips} />
      {isDialogOpen && (
        <DateTimeDialog
          isVisible
          viewType="DATE"
          onChange={({ date }) => onChangeSelection(date)}
          onClose={() => setIsDialogOpen(false)}
        />
      )}
    </FilterRow>
  )
}

const formatDay = (day: NonNullable<DateChoice>): string =>
  typeof day === 'string' ? day : formatDate(toLocalDate(day), 'D MMM YYYY')
