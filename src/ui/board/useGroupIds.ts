import { useCallback, useMemo, useSyncExternalStore } from 'react'
import type { BoardRepository } from './BoardRepository'

/** The categories that have a column, in its place, with null for none: the same list until they change. */
export function useGroupIds(repository: BoardRepository): readonly (string | null)[] {
  const subscribe = useCallback(
    (redraw: () => void) => repository.addListener('reload', redraw),
    [repository],
  )
  // A text stays the same until one of them changes.
  const ids = useSyncExternalStore(subscribe, () =>
    repository
      .columns()
      .map((column) => column.data().group?.id ?? '')
      .join(' '),
  )
  return useMemo(() => ids.split(' ').map((id) => id || null), [ids])
}
