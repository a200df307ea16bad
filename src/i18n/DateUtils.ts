import {
  compareDates,
  isDateSameDay,
  isDateSameTime,
  isSameDateOrAfter,
  isSameDateOrBefore,
} from './dates/compareDates'
import {
  formatUserDate,
  formatUserDateRange,
  formatUserDateTime,
  get5MinuteInterval,
  getDateString,
  getDayLabel,
  getFormattedDateDiscussionHeader,
  getFormattedDateShort,
  getFormattedMyPeopleColumnGroupHeader,
  getFormattedScheduleColumnHeader,
} from './dates/formatDates'
import { createDateFast, createUserDateFromLocalDate, getDateFromUserDate } from './dates/userDate'

export type { Instant, UserDate } from './dates/userDate'

/** The dates of users as texts in their language, and their comparison by calendar day. */
export const DateUtils = {
  getDateString,
  formatUserDate,
  formatUserDateTime,
  formatUserDateRange,
  getFormattedDateShort,
  getFormattedDateDiscussionHeader,
  getFormattedMyPeopleColumnGroupHeader,
  getFormattedCompletedColumnGroupHeader: getFormattedMyPeopleColumnGroupHeader,
  getDayLabel,
  getFormattedScheduleColumnHeader,
  createUserDateFromLocalDate,
  getDateFromUserDate,
  createDateFast,
  compareDates,
  isSameDateOrBefore,
  isSameDateOrAfter,
  isDateSameDay,
  isDateSameTime,
  get5MinuteInterval,
}
