const FOCUSABLE =
  'a[href], button, input, select, textarea, [contenteditable], [tabindex]:not([tabindex="-1"])'

/** A field would bring up the keyboard of a phone. */
export const FIELDS = 'input, textarea, [contenteditable]'

/** Where each layer gives the focus back to. */
export const waysBack = new WeakMap<Element, () => HTMLElement | undefined>()

/** What the keyboard may reach in an area, in its order. */
export const findFocusable = (area: ParentNode): HTMLElement[] => [
  ...area.querySelectorAll<HTMLElement>(FOCUSABLE),
]

/** A field inside may have the focus before its layer knows where to give it back to. */
const isLayer = (element: Element): boolean =>
  waysBack.has(element) || element.matches('[aria-modal="true"]')

const getName = (element: HTMLElement) => element.ariaLabel ?? element.textContent ?? ''

/**
 * Remembers where an element stands. The returned function finds what should have the focus in its
 * place: itself, the one of its name if it has been drawn anew, the one that now stands there, or what was
 * closest to it on its page.
 */
function rememberPlace(element: HTMLElement): () => HTMLElement | undefined {
  const around: HTMLElement[] = []
  for (let each = element.parentElement; each; each = each.parentElement) around.push(each)
  const layer = around.find(isLayer)
  // What lies over the screen, or else the screen, which begins with its title.
  const page = layer ?? around.find((each) => each.querySelector('h1'))
  // What can't be drawn tries so with a page of its own, and has another one if it fails again.
  const screen = page && !layer ? around[around.indexOf(page) + 1] : undefined
  const all = page ? findFocusable(page) : []
  const follows = (each: HTMLElement) =>
    (element.compareDocumentPosition(each) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0
  // What only a pointer reaches isn't among them, but has a place there too.
  const index = all.findLastIndex((each) => !follows(each))
  // The box that ticks a task has its name too.
  const isNamesake = (each: HTMLElement) =>
    getName(each) === getName(element) && each.role === element.role
  const list = element.closest('[data-removables]')
  // Of news and messages, each has the same buttons. What is removed by its number gives that to the next one.
  const isNamed =
    getName(element) !== '' && !list && !element.parentElement?.closest('[role="article"]')
  const isOnly = isNamed && all.filter(isNamesake).length === 1
  const findAgain = (area: ParentNode | undefined) => {
    const again = area && isOnly && findFocusable(area).find(isNamesake)
    return again && canTakeFocus(again) ? again : undefined
  }
  const composer = findComposer(element)
  const [parent] = around
  const isAlone = parent !== undefined && findFocusable(parent).length === 1
  const getDistance = (other: HTMLElement) => around.findIndex((each) => each.contains(other))
  // In a list that the element's own row has left.
  const findRow = (neighbour: HTMLElement) => {
    const level = getDistance(neighbour)
    const own = around[level - 1] ?? element
    if (own.isConnected) return undefined
    return [...(around[level]?.children ?? [])].find((each) => each.contains(neighbour))
  }
  const isNeighbour = (each: HTMLElement) =>
    list ? isUsable(each) && !list.contains(each) : canTakeFocus(each)
  const findNeighbour = () => {
    const next = all.slice(index + 1).find(isNeighbour)
    // What has a title begins with what leads away from it.
    const start = page?.querySelector('h1') ? 1 : 0
    const before = all.slice(start, index + 1)
    const last = before.findLast(isNeighbour)
    if (next && (!last || getDistance(next) <= getDistance(last))) return next
    if (last) {
      // What deletes a row stands at its end.
      const row = findRow(last)
      return before.find((each) => row?.contains(each) && isNeighbour(each)) ?? last
    }
    // Another screen that covers this one begins without a focus.
    if (layer || !page || !isUsable(page)) return undefined
    return findStart() ?? all.find(canTakeFocus)
  }
  return () => {
    if (isUsable(element)) return element
    if (!page?.isConnected) return screen?.isConnected ? findAgain(screen) : undefined
    const again = findAgain(page) ?? findField(composer)
    if (again) return again
    // A button that has changed its meaning is a new one.
    const [heir, ...others] = isAlone && parent.isConnected ? findFocusable(parent) : []
    const isHeir = others.length === 0 || element.matches('[data-makes-first]')
    if (heir && isHeir && canTakeFocus(heir)) return heir
    return findNeighbour()
  }
}

/** A menu goes as the dialog comes that it has opened. The way back then leads on to its button. */
export function findWayBack(origin: HTMLElement): () => HTMLElement | undefined {
  const findPlace = rememberPlace(origin)
  let layer: Element | null = origin
  while (layer && !isLayer(layer)) layer = layer.parentElement
  return () => {
    const place = findPlace()
    if (place || !(layer instanceof HTMLElement)) return place
    // Others may have taken the place of all that was in it.
    const heir = isUsable(layer) && findFocusable(layer).find(canTakeFocus)
    if (heir) return heir
    return isUsable(layer) && layer.matches('[tabindex]') ? layer : waysBack.get(layer)?.()
  }
}

/**
 * Marks what sends or clears a text, or takes a part out of it, next to its field: once it has, one writes on
 * there.
 */
export const besideField = { dataSet: { besideField: '' } }

const findComposer = (button: HTMLElement) => button.closest('[data-beside-field]')?.parentElement

function findField(composer: HTMLElement | null | undefined): HTMLElement | undefined {
  const field = composer?.querySelector<HTMLElement>(FIELDS)
  return field && isUsable(field) ? field : undefined
}

/** The field that such a button belongs to. */
export const findFieldBeside = (button: HTMLElement) => findField(findComposer(button))

/**
 * Marks a list whose only buttons remove its rows: when one has gone, the next press isn't to remove another
 * one. The focus goes to what is beside the list, such as the field that adds to it.
 */
export const removables = { dataSet: { removables: '' } }

/** Marks what fills an empty list, and makes way for the first row. The focus goes on to that. */
export const makesFirst = { dataSet: { makesFirst: '' } }

/** Marks what a screen is there for. All that stands around it may lead away. */
export const screenContent = { dataSet: { screenContent: '' } }

/** For what has opened by itself, before anything had the focus. Nothing as long as the screen has none of its content. */
export function findStart(): HTMLElement | undefined {
  const areas = [...document.querySelectorAll('[data-screen-content]')]
  return (areas.length > 0 ? areas : [document]).flatMap(findFocusable).find(canTakeFocus)
}

/** Whether it is there, and neither barred nor hidden. */
export const isUsable = (element: HTMLElement): boolean =>
  element.isConnected &&
  !element.matches(':disabled, [aria-disabled="true"]') &&
  !element.closest('[inert]') &&
  isShown(element)

/** Older browsers can't tell it by themselves. */
const isShown = (element: HTMLElement): boolean =>
  element.checkVisibility?.({ visibilityProperty: true }) ??
  (element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible')

const canTakeFocus = (element: HTMLElement): boolean =>
  !element.matches(FIELDS) && isUsable(element)
