import type { NotificationRecord } from '../entities/records'

/**
 * So many of the newest notifications, and those of the same moment as the last one: clients ask for
 * what came before that.
 */
export function pickNewest(all: NotificationRecord[], count: number): NotificationRecord[] {
  const sorted = [...all].sort((a, b) => Date.parse(b.timestamp) - Date.parse(a.timestamp))
  const last = sorted[count - 1]?.timestamp ?? ''
  return sorted.filter(({ timestamp }, at) => at < count || timestamp === last)
}
