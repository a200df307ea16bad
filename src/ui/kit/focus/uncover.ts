/**
 * A browser scrolls to what the keyboard reaches, but leaves it under the headings and buttons that float
 * over a list. This brings it to the middle of the list.
 */
export function uncover(element: HTMLElement): void {
  const { left, top, width, height } = element.getBoundingClientRect()
  const middle = top + height / 2
  const above = document.elementFromPoint(left + width / 2, middle)
  // A row may lie under its own texts and buttons.
  if (!above || above.contains(element) || element.parentElement?.contains(above)) return
  const list = findScroller(element)
  const area = list?.getBoundingClientRect()
  if (area) list?.scrollBy({ top: middle - area.top - area.height / 2 })
}

function findScroller(element: HTMLElement): HTMLElement | null {
  for (let each = element.parentElement; each; each = each.parentElement) {
    const isLonger = each.scrollHeight > each.clientHeight
    if (isLonger && /auto|scroll/.test(getComputedStyle(each).overflowY)) return each
  }
  return null
}
