import type { Alarm } from './Alarm'
import type { Limiter } from './auth/limiter'
import type { Realtime } from './realtime'
import type { FileStore } from './store/files'
import type { Store } from './store/Store'
import type { Change } from './sync/changes'

export interface Clock {
  now(): number
  timestamp(): string
}

/** What every handler works with; one for each running service. */
export interface Context {
  store: Store
  files: FileStore
  clock: Clock
  /** The service's own address. */
  origin: string
  /** Where browsers on this machine find the app; empty while nobody serves it. */
  appUrl: string
  realtime: Realtime
  limiter: Limiter
  /** Wakes the service for what falls due: reminders, news of unread chats, ends of statuses. */
  alarm: Alarm
  /** Also where mails and codes go that a real service would send. */
  log: (line: string) => void
  /** Sees to what follows from a change that has been stored. */
  react: (change: Change) => void
}
