import type { RowId } from '../../ui/board/boardTypes'

/** The task of a card beside a drop. A header is none. */
export const toTaskId = (id: RowId | undefined): string | null =>
  typeof id === 'string' ? id : null
