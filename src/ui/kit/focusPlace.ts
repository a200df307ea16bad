const FOCUSABLE =
  'a[href], button, input, select, textarea, [contenteditable="true"], [tabindex]:not([tabindex="-1"])'

/** A field would bring up the keyboard of a phone. */
export const FIELDS = 'input, textarea, [contenteditable="true"]'

/** What the keyboard may reach in an area, in its order. */
export const findFocusable = (area: ParentNode): HTMLElement[] => [
  ...area.querySelectorAll<HTMLElement>(FOCUSABLE),
]

/**
 * Remembers where an element stands. The returned function finds what should have the focus in its
 * place: itself, or what was closest to it on its page once it has gone.
 */
export function rememberPlace(element: HTMLElement): () => HTMLElement | undefined {
  const around: HTMLElement[] = []
  for (let each = element.parentElement; each; each = each.parentElement) around.push(each)
  // A screen or a dialog, which begins with its title.
  const page = around.find((each) => each.querySelector('h1'))
  const all = page ? findFocusable(page) : []
  const index = all.indexOf(element)
  const getDistance = (other: HTMLElement) => around.findIndex((each) => each.contains(other))
  return () => {
    if (element.isConnected) return element
    if (!page?.isConnected) return undefined
    const next = all.slice(index + 1).find(canTakeFocus)
    const last = all.slice(0, Math.max(0, index)).findLast(canTakeFocus)
    return next && (!last || getDistance(next) <= getDistance(last)) ? next : last
  }
}

const canTakeFocus = (element: HTMLElement): boolean =>
  element.isConnected &&
  !element.matches(`${FIELDS}, :disabled, [aria-disabled="true"]`) &&
  !element.closest('[inert]') &&
  element.checkVisibility({ visibilityProperty: true })
