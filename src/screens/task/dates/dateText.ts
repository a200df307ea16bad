import { DateUtils } from '../../../i18n/DateUtils'
import { formatDate } from '../../../i18n/I18nHelpers'
import type { UserDate } from '../../../models/attributeTypes'
import { getNow } from '../../../models/calendarDays'

/** A date in full, such as "5 Mar 2:30pm"; the year only where it isn't this one. */
export function getDateText(date: UserDate): string {
  const shown = DateUtils.getDateFromUserDate(date)
  const year = shown.year() === getNow().year() ? '' : ' YYYY'
  return formatDate(shown, `D MMM${year}${date.hasTime ? ' h:mma' : ''}`)
}
