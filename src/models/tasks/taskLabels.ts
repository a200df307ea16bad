import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'
import { log } from '../../log'
import type { TaskImportance, TaskSize, TaskStatus, TaskUrgency, TaskZone } from './taskAttributes'

export const UnscheduledZoneLabel = 'Unplanned' satisfies TextKey

/** The plain names of the levels, of importance as of urgency. */
export const LevelValues = { NORMAL: 'Normal', HIGH: 'High', VHIGH: 'Very High' } as const

type Labels<Value extends string> = Readonly<Record<Value, TextKey>>

const StatusLabels: Labels<TaskStatus> = {
  NOT_STARTED: 'Not Started',
  IN_PROGRESS: 'In Progress',
  COMPLETED: 'Completed',
  ON_HOLD: 'On Hold',
  ARCHIVED: 'Archived',
}

const ImportanceLabels: Labels<TaskImportance> = {
  NORMAL: 'Normal',
  HIGH: 'Important',
  VHIGH: 'Very Important',
}

const UrgencyLabels: Labels<TaskUrgency> = {
  NORMAL: 'Normal',
  HIGH: 'Urgent',
  VHIGH: 'Very Urgent',
}

const SizeLabels: Labels<TaskSize> = { SMALL: 'Small', MEDIUM: 'Normal', LARGE: 'Large' }

const ZoneLabels: Labels<TaskZone> = { NOW: 'Now', NEXT: 'Next', LATER: 'Soon' }

export function getStatusLabel(status: TaskStatus, t: Translate): string {
  const label = StatusLabels[status]
  if (!label) throw new Error(`No status label defined for status=${status}`)
  return t(label)
}

export function getImportanceLabel(importance: TaskImportance, t: Translate): string {
  const label = ImportanceLabels[importance]
  if (!label) log(`No importance label defined for importance=${importance}`)
  return t(label ?? ImportanceLabels.NORMAL)
}

export function getUrgencyLabel(urgency: TaskUrgency, t: Translate): string {
  const label = UrgencyLabels[urgency]
  if (!label) log(`No urgency label defined for urgency=${urgency}`)
  return t(label ?? UrgencyLabels.NORMAL)
}

export function getSizeLabel(size: TaskSize, t: Translate): string {
  const label = SizeLabels[size]
  if (!label) log(`No size label defined for size=${size}`)
  return t(label ?? SizeLabels.MEDIUM)
}

/** Empty for a task that isn't planned. */
export function getFriendlyZoneName(zone: TaskZone | null | undefined, t: Translate): string {
  const label = zone && ZoneLabels[zone]
  return label ? t(label) : ''
}
