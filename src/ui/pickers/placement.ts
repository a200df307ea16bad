/** Where a picker's row is in the window. */
export interface PickerPosition {
  pageX: number
  pageY: number
  width: number
  height: number
  /** The row is in a dialog that covers the status bar too. */
  hasParentModal: boolean
}

interface ListPlacement {
  isUpward: boolean
  /** Where the area that the other values are measured in begins. */
  areaTop: number
  card: { left: number; width: number; maxHeight: number; top?: number; bottom?: number }
}

/** What stays free between a long list and the edge of the screen. */
const MARGIN = 20

/**
 * The open list covers its row and grows towards the farther edge of the screen. When the screen has
 * been turned, the row may be outside: then the list stands at the edge.
 */
export function placeList(
  { pageX, pageY, width, height, hasParentModal }: PickerPosition,
  topInset: number,
  screenHeight: number,
  bottomInset = 0,
): ListPlacement {
  const areaTop = hasParentModal ? 0 : topInset
  const end = screenHeight - areaTop - bottomInset - MARGIN
  const lowest = end - height
  const top = Math.max(0, Math.min(pageY - areaTop, lowest))
  const isUpward = top > screenHeight / 2
  const below = screenHeight - (top + height + MARGIN)
  const card = isUpward
    ? { left: pageX, width, bottom: below, maxHeight: top + height - MARGIN }
    : { left: pageX, width, top, maxHeight: Math.min(below, end - top) }
  return { isUpward, areaTop, card }
}
