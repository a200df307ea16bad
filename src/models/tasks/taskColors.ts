import { log, logError } from '../../log'
import type { TaskImportance, TaskStatus, TaskUrgency, TaskZone } from './taskAttributes'

/** Hexadecimal, without the "#". */
type MarkColors = { fill: string; stroke: string }

const LevelColors: Readonly<Record<TaskImportance, MarkColors>> = {
  NORMAL: { fill: 'a3a3a3', stroke: 'd9d7d5' },
  HIGH: { fill: 'ffa22a', stroke: 'ffa22a' },
  VHIGH: { fill: 'ff4e5c', stroke: 'ff4e5c' },
}

export const ImportanceColors = LevelColors
export const UrgencyColors: Readonly<Record<TaskUrgency, MarkColors>> = LevelColors

export const ZoneColors: Readonly<Record<TaskZone, string>> = {
  NOW: '7bb6ff',
  NEXT: '67c3ff',
  LATER: '67cff8',
}

export const ZoneStrokeColors: Readonly<Record<TaskZone, string>> = {
  NOW: '6aa8f8',
  NEXT: '50b8fc',
  LATER: '3fc6fa',
}

type StatusColorSet = {
  color: string
  iconColor: string
  backgroundColor: string
  progressBackgroundColor?: string
  progressBorderColor?: string
  boxShadow: string
  caret: string
}

const ON_COLOR = {
  color: '#fff',
  iconColor: 'rgba(255, 255, 255, 0.6)',
  boxShadow: 'inset 0 1px 4px 0 rgba(0,0,0,0.1)',
  caret: '#fff',
}

const RESTING: StatusColorSet = {
  ...ON_COLOR,
  backgroundColor: '#cfcfcf',
  progressBackgroundColor: '#cfcfcf',
  progressBorderColor: '#b5b5b5',
}

export const StatusColors: Readonly<Record<TaskStatus, StatusColorSet>> = {
  NOT_STARTED: {
    color: '#3c3f43',
    iconColor: '#dae7ef',
    backgroundColor: '#fff',
    progressBackgroundColor: '#cde1ef',
    progressBorderColor: '#b7d0e1',
    boxShadow: 'inset 0 0 0 1px rgba(0,74,120,0.1), inset 0 1px 4px 0 rgba(0,0,0,0.1)',
    caret: '#bed5e5',
  },
  IN_PROGRESS: {
    ...ON_COLOR,
    backgroundColor: '#ffaf00',
    progressBackgroundColor: '#ffaf00',
    progressBorderColor: '#efa400',
  },
  COMPLETED: { ...ON_COLOR, backgroundColor: '#92d868' },
  ON_HOLD: RESTING,
  ARCHIVED: RESTING,
}

export function getStatusColors(status: TaskStatus): StatusColorSet {
  const colors = StatusColors[status]
  if (!colors) throw new Error(`No status colors defined for status=${status}`)
  return colors
}

export function getImportanceColor(importance: TaskImportance): MarkColors {
  const colors = ImportanceColors[importance]
  if (!colors) log(`No importance color defined for importance=${importance}`)
  return colors ?? ImportanceColors.NORMAL
}

export function getUrgencyColor(urgency: TaskUrgency): MarkColors {
  const colors = UrgencyColors[urgency]
  if (!colors) log(`No urgency color defined for urgency=${urgency}`)
  return colors ?? UrgencyColors.NORMAL
}

export function getZoneColor(zone: TaskZone): string {
  const color = ZoneColors[zone]
  if (!color) log('TaskModel.GetZoneColor: No zone color defined for zone', zone)
  return color ?? ZoneColors.NOW
}

export function getZoneStrokeColor(zone: TaskZone): string {
  const color = ZoneStrokeColors[zone]
  if (!color) logError('No zone stroke color defined for zone', zone)
  return color ?? ZoneStrokeColors.NOW
}
