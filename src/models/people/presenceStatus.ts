import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Instant } from '../../i18n/DateUtils'
import { type DateTime, dayjs } from '../../i18n/dayjs'
import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'
import { getNow } from '../dates/calendarDays'
import { sendEdit } from '../itemEdits'
import type { UserModel } from './UserModel'
import type { StatusClearType, StatusType, UserAttributes } from './userAttributes'

const STATUS_TYPE_LABELS: Readonly<Partial<Record<string, TextKey>>> = {
  ONLINE: 'Online',
  AWAY: 'Away',
  BUSY: 'Busy',
  OFFLINE: 'Offline',
}

export function getStatusTypeLabel(t: Translate, type: string): string | undefined {
  const label = STATUS_TYPE_LABELS[type]
  return label && t(label)
}

export function getStatusClearTypeLabel(t: Translate, type: StatusClearType): string {
  const labels: Record<StatusClearType, string> = {
    NEVER: t('Never'),
    HALF_HOUR: t('{{count}} minute', { count: 30 }),
    ONE_HOUR: t('{{count}} hour', { count: 1 }),
    TODAY: t('Today'),
    THIS_WEEK: t('This week'),
    CUSTOM: t('Custom'),
  }
  return labels[type]
}

type SuggestedStatus = { type: StatusType; text: string; clearAfter: StatusClearType }

export const getSuggestedStatuses = (t: Translate) =>
  ({
    MEETING: { type: 'BUSY', text: t('In a meeting'), clearAfter: 'ONE_HOUR' },
    LUNCH: { type: 'AWAY', text: t('On lunch'), clearAfter: 'HALF_HOUR' },
    OUT_OF_OFFICE: { type: 'AWAY', text: t('Out of office'), clearAfter: 'TODAY' },
  }) satisfies Record<string, SuggestedStatus>

/** When a status ends that is chosen now, in UTC; null for one that stays. */
export function calculateStatusClearAt(
  clearType: StatusClearType,
  clearAt?: Instant | null,
): DateTime | null {
  const end = clearAt ? dayjs(clearAt.valueOf()) : getEnd(clearType)
  return end?.utc() ?? null
}

function getEnd(clearType: StatusClearType): DateTime | null {
  const now = getNow()
  switch (clearType) {
    case 'HALF_HOUR':
      return now.add(30, 'minute').second(0)
    case 'ONE_HOUR':
      return now.add(1, 'hour').second(0)
    case 'TODAY':
      // Where clocks go back at midnight, the last hour of that day comes twice.
      return now.add(1, 'day').startOf('day').subtract(1, 'millisecond')
    case 'THIS_WEEK':
      return now.endOf('isoWeek')
    default:
      return null
  }
}

export type ChosenStatus = {
  statusType: StatusType
  statusText: string
  statusClearType: StatusClearType
  /** For a status that ends at a time of the user's own choice. */
  statusClearAt?: Instant | null
}

type StatusAttribute = 'presenceStatusType' | 'presenceStatusText' | 'presenceStatusClearType'

/** Sends what differs from the status that the user has. */
export function updateStatus(
  user: UserModel,
  entityManager: EntityManager,
  chosen: ChosenStatus,
): number | undefined {
  const { presenceStatusType, presenceStatusText, presenceStatusClearType, presenceStatusClearAt } =
    user.attributes
  const builder = new PatchBuilder<UserAttributes>()
  const update = <Name extends StatusAttribute>(
    attribute: Name,
    value: UserAttributes[Name],
    current: UserAttributes[Name],
  ) => {
    if (value !== current) builder.update(attribute, value)
  }
  update('presenceStatusType', chosen.statusType, presenceStatusType || 'ONLINE')
  update('presenceStatusText', chosen.statusText, presenceStatusText || '')
  update('presenceStatusClearType', chosen.statusClearType, presenceStatusClearType || 'NEVER')
  const clearAt = calculateStatusClearAt(chosen.statusClearType, chosen.statusClearAt)
  if (!clearAt?.isSame(presenceStatusClearAt ?? null)) {
    builder.update('presenceStatusClearAt', clearAt?.toISOString() ?? null)
  }
  return sendEdit(user, entityManager, builder)
}
