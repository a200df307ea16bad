import type { BoardColumnData } from './boardTypes'

/** Asks for a new task where a column or a header was pressed. */
export function createTaskIn(
  { zone, urgency, group }: Pick<BoardColumnData, 'zone' | 'urgency' | 'group'>,
  toggleTaskCreate: (value: string | null) => void,
): void {
  const value = zone ?? urgency ?? (group === undefined ? undefined : (group?.id ?? null))
  if (value !== undefined) toggleTaskCreate(value)
}
