import { useEffect, useMemo, useState } from 'react'
import { appInstance } from '../../../app/appInstance'
import type { EntityType } from '../../../entities/EntityTypes'
import { log } from '../../../log'
import { getLastCrashTimestamp } from '../../../platform/crashTime'
import { type DeviceFigures, readDeviceFigures } from '../../../platform/deviceFigures'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useLoadCount } from '../../../ui/base/useLoadCount'
import { type Counters, readCounters, removeCounters } from '../counters'

const COUNTED: readonly [type: EntityType, title: string][] = [
  ['DATE_REMINDER', 'Date Reminders'],
  ['DEPENDENCY', 'Dependencies'],
  ['DISCUSSION', 'Discussions'],
  ['DISCUSSION_MESSAGE', 'Discussion Messages'],
  ['GROUP', 'Groups'],
  ['NOTIFICATION', 'Notifications'],
  ['PAPER', 'Paper'],
  ['PAPER_ITEM', 'Paper Item'],
  ['PROJECT', 'Projects'],
  ['REMINDER', 'Reminders'],
  ['TASK', 'Tasks'],
  ['TASK_FEED_ITEM', 'Task Feed Items'],
  ['USER', 'Users'],
  ['USER_TASK_DATA', 'User Task Data'],
]

const countEntities = () =>
  COUNTED.map(([type, title]) => ({
    title,
    count: appInstance.controller?.entityManager?.getCollection(type)?.models.length ?? 0,
  }))

/** What the debug menu shows. It is read when the menu opens. */
export function useDebugFigures(isVisible: boolean) {
  const loads = useLoadCount()
  // biome-ignore lint/correctness/useExhaustiveDependencies: counted as it opens, and after a load
  const counts = useMemo(countEntities, [isVisible, loads])
  const [stats, setStats] = useState<Counters>({})
  const [device, setDevice] = useState<DeviceFigures | null>(null)
  const [lastCrashedAt, setLastCrashedAt] = useState<string | null>(null)
  useForceRender(appInstance.controller?.getUser(), 'change:seenInfoMessages')

  useEffect(() => {
    getLastCrashTimestamp().then(setLastCrashedAt, (error) =>
      log('DebugDialog: Failed to load last crash timestamp', error),
    )
  }, [])

  useEffect(() => {
    if (!isVisible) return
    readCounters(setStats)
    void readDeviceFigures().then(setDevice)
  }, [isVisible])

  const clearStats = () =>
    removeCounters(null, (numRemoved) => {
      log('DebugModal: stats cleaned', { numRemoved })
      readCounters(setStats)
    })
  return { counts, stats, device, lastCrashedAt, clearStats }
}
