interface RowLike {
  activeItemId: string | null
  separators?: unknown
  section?: unknown
}

/**
 * Whether a row would look as before. A list makes new separators at each drawing, and a section is
 * a new record at each step of a drag, though the row may not have moved.
 */
export function hasSameRow<Props extends RowLike>(last: Props, next: Props): boolean {
  const isSameDrag = next.activeItemId !== null && next.activeItemId === last.activeItemId
  return (Object.keys(next) as (keyof Props)[]).every(
    (name) =>
      last[name] === next[name] || name === 'separators' || (name === 'section' && isSameDrag),
  )
}
