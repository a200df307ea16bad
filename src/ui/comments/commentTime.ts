import { DateUtils } from '../../i18n/DateUtils'

/** The time of day; the day stands apart. */
export const formatCommentTime = (addedAt: string | undefined): string =>
  addedAt ? DateUtils.formatUserDateTime({ date: addedAt, hasTime: true }) : ''
