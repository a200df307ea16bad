import { ServerTime } from '../../basics/serverTime'
import { DateUtils } from '../../i18n/DateUtils'
import type { DateTime } from '../../i18n/dayjs'
import type { Translate } from '../../i18n/lookup'
import { enumeration } from '../enumeration'
import {
  calculateStatusClearAt,
  getStatusClearTypeLabel,
  getStatusTypeLabel,
  getSuggestedStatuses,
} from './presenceStatus'
import type { UserModel } from './UserModel'
import { STATUS_CLEAR_TYPES, STATUS_TYPES, type StatusType } from './userAttributes'

const STATUS_TYPE_COLORS: Readonly<Record<StatusType, string>> = {
  ONLINE: '#83ce52',
  AWAY: '#ffa831',
  BUSY: '#ff676c',
  OFFLINE: '#747474',
}

/** Every client reports its user this often, so one who is silent for longer has left. */
const INACTIVE_TIMEOUTS_IN_MINUTES = { OFFLINE: 15 } as const

const toSeconds = (date: { valueOf(): number }): number => Math.floor(date.valueOf() / 1000)

type PresenceOptions = { user: UserModel; onStatusChange?: () => void }

/** Whether others see a user as present, and a call when the user goes offline by being silent. */
export class UserPresence {
  static readonly STATUSES = enumeration('OFFLINE', 'ONLINE')
  static readonly STATUS_TYPES = STATUS_TYPES
  static readonly STATUS_CLEAR_TYPES = STATUS_CLEAR_TYPES
  static readonly STATUS_TYPE_COLORS = STATUS_TYPE_COLORS
  static readonly INACTIVE_TIMEOUTS_IN_MINUTES = INACTIVE_TIMEOUTS_IN_MINUTES

  static readonly getStatusTypeLabel = getStatusTypeLabel
  static readonly getStatusClearTypeLabel = getStatusClearTypeLabel
  static readonly getSuggestedStatuses = getSuggestedStatuses
  static readonly calculateStatusClearAt = calculateStatusClearAt

  static getStatusTypeColor(type: StatusType): string {
    return STATUS_TYPE_COLORS[type]
  }

  readonly user: UserModel
  readonly onStatusChange: (() => void) | undefined
  statusTimeout: ReturnType<typeof setTimeout> | undefined

  constructor({ user, onStatusChange }: PresenceOptions) {
    if (!user) throw new Error('Must specify opts.user')
    this.user = user
    this.onStatusChange = onStatusChange
    this.resetStatusTimeout()
  }

  destroy(): void {
    clearTimeout(this.statusTimeout)
    this.statusTimeout = undefined
  }

  resetStatusTimeout(): void {
    this.destroy()
    if (!this.isOnline()) return
    const now = ServerTime.calculateServerTime()
    const seconds = this.getTimeWhenUserWillBeSeenAsOffline().diff(now, 'second')
    // In the last second nothing is left, but the user is still online.
    this.statusTimeout = setTimeout(() => this.onTimeout(), Math.max(1, seconds) * 1000)
  }

  getStatus(): StatusType {
    if (!this.user.has('lastActiveAt')) return 'OFFLINE'
    const now = ServerTime.calculateServerTime()
    const isSilent = toSeconds(now) >= toSeconds(this.getTimeWhenUserWillBeSeenAsOffline())
    return isSilent ? 'OFFLINE' : this.user.get('presenceStatusType') || 'ONLINE'
  }

  /** Somebody who is away or busy is not online. */
  isOnline(): boolean {
    return this.getStatus() === 'ONLINE'
  }

  getStatusColor(): string {
    return STATUS_TYPE_COLORS[this.getStatus()]
  }

  /** No valid date for a user who has never been active. */
  getTimeWhenUserWillBeSeenAsOffline(): DateTime {
    const lastActiveAt = this.user.get('lastActiveAt') ?? Number.NaN
    return DateUtils.createDateFast(lastActiveAt).add(
      INACTIVE_TIMEOUTS_IN_MINUTES.OFFLINE,
      'minute',
    )
  }

  private onTimeout(): void {
    this.onStatusChange?.()
    this.resetStatusTimeout()
  }

  // Promised to other programs. Nothing here calls what follows.

  isOffline(): boolean {
    return this.getStatus() === 'OFFLINE'
  }

  getStatusText(t: Translate): string {
    return this.user.get('presenceStatusText') || (getStatusTypeLabel(t, this.getStatus()) ?? '')
  }
}
