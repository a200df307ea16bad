import type { BrowserContext, Locator, Page } from 'playwright-core'

/** What the toolkit tells its developer tools about a drawn component. */
interface Fiber {
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
  flags: number
  tag: number
  stateNode: unknown
}

interface Watched {
  redrawn: Set<Element>
  /** Elements that a component has drawn itself, not by others in it. */
  own: Set<Element>
  seen: WeakSet<Element>
}

/** To be called before the page loads: from then on it knows which of its elements are drawn again. */
export async function watchRedraws(context: BrowserContext): Promise<void> {
  await context.addInitScript(() => {
    const HAS_WORKED = 1
    const COMPONENTS = [0, 1, 11, 14, 15]
    const watched: Watched = { redrawn: new Set(), own: new Set(), seen: new WeakSet() }
    const findElement = (fiber: Fiber | null): Element | null => {
      if (!fiber) return null
      if (fiber.stateNode instanceof Element) return fiber.stateNode
      return findElement(fiber.child) ?? findElement(fiber.sibling)
    }
    const note = (fiber: Fiber) => {
      const element = findElement(fiber.child)
      if (!element) return
      watched.redrawn.add(element)
      if (fiber.child?.stateNode === element) watched.own.add(element)
    }
    const look = (fiber: Fiber) => {
      const before = fiber.alternate
      if (!before) return
      if (COMPONENTS.includes(fiber.tag) && fiber.flags & HAS_WORKED) note(fiber)
      // What is below was left alone.
      if (fiber.child === before.child) return
      for (let child = fiber.child; child; child = child.sibling) look(child)
    }
    Object.assign(window, {
      watched,
      __REACT_DEVTOOLS_GLOBAL_HOOK__: {
        renderers: new Map(),
        supportsFiber: true,
        inject: () => 1,
        checkDCE() {},
        onScheduleFiberRoot() {},
        onPostCommitFiberRoot() {},
        onCommitFiberUnmount() {},
        onCommitFiberRoot: (_id: number, root: { current: Fiber }) => look(root.current),
      },
    })
  })
}

/** The places of what has been drawn again since the last look, from top to bottom. */
export const takeRedraws = (page: Page): Promise<{ top: number; bottom: number }[]> =>
  page.evaluate(() => {
    const { watched } = window as unknown as { watched: Watched }
    const places = [...watched.redrawn]
      .filter((element) => element.isConnected && element.checkVisibility())
      .map((element) => element.getBoundingClientRect())
      .map(({ top, bottom }) => ({ top, bottom }))
      .sort((one, other) => one.top - other.top)
    watched.redrawn.clear()
    return places
  })

/** How many parts of an element have been drawn again, or for the first time, since the last look. */
export const countDrawnParts = (element: Locator): Promise<number> =>
  element.evaluate((whole) => {
    const { own, seen, redrawn } = (window as unknown as { watched: Watched }).watched
    const parts = new Set([...whole.children].filter((part) => !seen.has(part)))
    for (const each of own) {
      let part: Element | null = each
      while (part && part.parentElement !== whole) part = part.parentElement
      if (part) parts.add(part)
    }
    own.clear()
    redrawn.clear()
    for (const part of whole.children) seen.add(part)
    return parts.size
  })
