/** Whether that key was pressed for itself: it also ends the choice of a character while composing. */
export const isEscape = ({ key, isComposing }: { key: string; isComposing?: boolean }): boolean =>
  key === 'Escape' && !isComposing
