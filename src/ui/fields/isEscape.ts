import { isComposing } from '../../platform/keyboard/isComposing'

/** Whether that key was pressed for itself: it also ends the choice of a character while composing. */
export const isEscape = (event: { key: string; isComposing?: boolean }): boolean =>
  event.key === 'Escape' && !isComposing(event)
