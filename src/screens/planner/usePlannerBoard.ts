import { useLayoutEffect, useMemo, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { FilterState } from '../../models/tasks/taskFilterState'
import { useLiveTaskList } from '../../ui/base/useTaskList'
import { BoardRepository } from '../../ui/board/BoardRepository'
import { getColumns, placeInZones } from './plannerColumns'

/**
 * The board of the user's planned tasks. It hears of changes by itself, in the turn after them: a card
 * that was dropped is in its new place before the board lets go of it.
 */
export function usePlannerBoard(filterState: FilterState): BoardRepository {
  const { t } = useTranslation()
  const choice = useMemo(() => placeInZones(filterState), [filterState])
  const list = useLiveTaskList(choice)
  const [repository] = useState(() => new BoardRepository(getColumns(list.value, t)))
  useLayoutEffect(() => {
    const update = () => {
      const last = repository.newestColumns
      const columns = getColumns(list.value, t, last)
      if (columns !== last) repository.update(columns)
    }
    update()
    list.on('change', update)
    return () => {
      list.off('change', update)
    }
  }, [repository, list, t])
  return repository
}
