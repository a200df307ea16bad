import { startTransition, useLayoutEffect, useRef, useState } from 'react'
import { isEqual } from '../../basics/isEqual'
import { useTranslation } from '../../i18n/useTranslation'
import type { FilterState } from '../../models/tasks/taskFilterState'
import { useEntityManager } from '../base/useEntityManager'
import { FloatingActionButton } from '../buttons/FloatingActionButton'
import { FiltersPanel } from './FiltersPanel'
import {
  buildFilterState,
  countFilters,
  emptySelection,
  type FilterSelection,
  type FilterSwitches,
  readSelection,
} from './filterSelection'

/** Each kind of filters is shown unless it is switched off; it then keeps what was chosen for later. */
export interface FiltersProps extends FilterSwitches {
  /** Preselects the filters; read once. */
  initialFilterState?: FilterState
  /**
   * Called when the view is first shown, and with each change. The record stays the same while it asks
   * for the same, so that lists needn't be made anew.
   */
  onFiltersChanged?: (state: FilterState) => void
  /** With another value, the filters are reported again. */
  forceRefreshKey?: unknown
  onClose?: () => void
}

const asksForSame = (last: FilterState | undefined, state: FilterState): boolean =>
  last !== undefined && (isEqual(last, state) || countFilters(last) + countFilters(state) === 0)

/** The round button over a list of tasks, and the panel that it opens to narrow them. */
export function Filters({
  initialFilterState,
  onFiltersChanged,
  forceRefreshKey,
  onClose,
  ...switches
}: FiltersProps) {
  const userId = useEntityManager().user?.id
  const [selection, setSelection] = useState(() => readSelection(initialFilterState))
  const [isOpen, setIsOpen] = useState(false)
  const state = buildFilterState(selection, switches, userId)
  const reported = useRef(initialFilterState)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each selection is reported once
  useLayoutEffect(() => {
    if (!asksForSame(reported.current, state)) reported.current = state
    // What was pressed shows it before a long list is made anew.
    startTransition(() => onFiltersChanged?.(reported.current ?? state))
  }, [selection, forceRefreshKey])

  const change = (part: Partial<FilterSelection>) => setSelection((last) => ({ ...last, ...part }))
  const close = () => {
    setIsOpen(false)
    onClose?.()
  }
  const clear = () => {
    setIsOpen(false)
    change(emptySelection)
  }
  return (
    <>
      <FiltersButton numberOfFiltersApplied={countFilters(state)} onPress={() => setIsOpen(true)} />
      <FiltersPanel
        isOpen={isOpen}
        selection={selection}
        switches={switches}
        onChange={change}
        onClose={close}
        onClear={clear}
      />
    </>
  )
}

interface FiltersButtonProps {
  numberOfFiltersApplied?: number
  onPress: () => void
}

const IN_EFFECT = '#22be51'

/** Tells by its colour and its name whether tasks are filtered. */
function FiltersButton({ numberOfFiltersApplied: number = 0, onPress }: FiltersButtonProps) {
  const { t } = useTranslation()
  return (
    <FloatingActionButton
      label={number === 0 ? t('Filters') : t('Filters in effect: {{number}}', { number })}
      icon="filter"
      color={number === 0 ? null : IN_EFFECT}
      bottom={30}
      left={30}
      onPress={onPress}
    />
  )
}
