import { memo, useCallback, useRef, useSyncExternalStore } from 'react'
import { StyleSheet } from 'react-native'
import type { TaskUrgency, TaskZone } from '../../models/tasks/taskAttributes'
import { withBoundary } from '../base/Boundary'
import { space } from '../kit/tokens'
import { brokenRow } from '../lists/brokenRow'
import type { BoardRepository } from './BoardRepository'
import type { SortType } from './boardTypes'
import type { ColumnItem } from './ColumnItem'
import { GroupHeader, type GroupHeaderProps } from './GroupHeader'

interface ColumnHeaderProps {
  boardRepository: BoardRepository
  column: ColumnItem
  sortBy: SortType
  isIncomplete: boolean
  toggleTaskCreate?: (value: string | null) => void
}

/** The header of a column. It follows the column by itself. */
export const ColumnHeader = memo(
  withBoundary('column header', PlainColumnHeader, ({ column }) => column.data().group, brokenRow),
)

function PlainColumnHeader({
  boardRepository,
  column,
  sortBy,
  isIncomplete,
  toggleTaskCreate,
}: ColumnHeaderProps) {
  const subscribe = useCallback(
    (redraw: () => void) => boardRepository.followColumn(column.id(), redraw),
    [boardRepository, column],
  )
  const last = useRef<GroupHeaderProps>(undefined)
  const inputs = useSyncExternalStore(subscribe, () => {
    const next = readInputs(column, sortBy)
    if (!last.current || !isSame(next, last.current)) last.current = next
    return last.current
  })
  return (
    <GroupHeader
      {...inputs}
      numberOfTasks={inputs.numberOfTasks || (isIncomplete ? null : 0)}
      onEdit={(group) => column.data().onEditGroup?.(group)}
      toggleTaskCreate={toggleTaskCreate}
      style={styles.header}
    />
  )
}

const styles = StyleSheet.create({ header: { paddingHorizontal: space.edge } })

function readInputs(column: ColumnItem, sortBy: SortType): GroupHeaderProps {
  const { group = null, zone, urgency, label } = column.data()
  return {
    group,
    zone,
    urgency,
    numberOfParents: group?.level,
    numberOfTasks: column.items().filter((item) => !item.row().header).length,
    title: label,
    color: findColumnColor(column, sortBy),
  }
}

/** The colour of a column that is no category. */
export function findColumnColor(column: ColumnItem, sortBy: SortType): string | undefined {
  const { zone, urgency } = column.data()
  if (sortBy === 'zone') return zone && DEFAULT_COLORS.zone[zone]
  if (sortBy === 'urgency') return urgency && DEFAULT_COLORS.urgency[urgency]
  return undefined
}

const isSame = (one: GroupHeaderProps, other: GroupHeaderProps) =>
  (Object.keys(one) as (keyof GroupHeaderProps)[]).every((name) => one[name] === other[name])

/** The colours of columns that are no categories. */
const DEFAULT_COLORS = {
  zone: { NOW: '#ddd', NEXT: '#ff852b', LATER: '#ff0000' } satisfies Record<TaskZone, string>,
  urgency: { NORMAL: '#ddd', HIGH: '#ff852b', VHIGH: '#ff0000' } satisfies Record<
    TaskUrgency,
    string
  >,
}
