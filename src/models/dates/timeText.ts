import type { Instant } from '../../i18n/DateUtils'

const LENGTH = 'YYYY-MM-DDTHH:mm:ss.SSSZ'.length

/**
 * A stored time in the one form that entities use, should it have come in another. Such texts compare
 * like the times that they name, many times faster than times can be read.
 */
export const toTimeText = (time: string): string =>
  time.length === LENGTH ? time : writeTime(time)

/** What can't be read comes after every time. */
export const writeTime = (moment: Instant): string => new Date(moment.valueOf()).toJSON() ?? 'never'
