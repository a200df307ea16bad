import type { Page, Request } from 'playwright-core'

/** So long nothing may change. */
const STILL = 350

/** What moves for ever, such as a spinner, is looked at as it is then. */
const LONGEST = 8000

/**
 * Waits until a page is as a person finds it: its files and answers have come, texts and pictures are
 * drawn, and what opens by itself has opened.
 */
export async function waitUntilQuiet(page: Page): Promise<void> {
  const end = Date.now() + LONGEST
  await page.waitForLoadState('load')
  do await page.evaluate(watch, { still: STILL, longest: end - Date.now() })
  while (Date.now() < end && unanswered.get(page)?.size)
}

const unanswered = new WeakMap<Page, Set<Request>>()

/** Begin with it before the page loads: what it asked earlier can't be seen later. */
export function followRequests(page: Page): void {
  const open = new Set<Request>()
  unanswered.set(page, open)
  // The live connection always waits for news.
  page.on('request', (each) => !each.url().includes('/subscribe/') && open.add(each))
  page.on('requestfinished', (each) => open.delete(each))
  page.on('requestfailed', (each) => open.delete(each))
}

/** Runs in the page. */
async function watch({ still, longest }: { still: number; longest: number }): Promise<void> {
  const end = performance.now() + longest
  let changedAt = performance.now()
  const touch = () => {
    changedAt = performance.now()
  }
  const changes = new MutationObserver(touch)
  const everything = { subtree: true, childList: true, attributes: true, characterData: true }
  changes.observe(document, everything)
  const files = new PerformanceObserver(touch)
  files.observe({ entryTypes: ['resource'] })
  const isMoving = (animation: Animation) =>
    animation.playState === 'running' && animation.effect?.getComputedTiming().endTime !== Infinity
  await document.fonts.ready
  while (performance.now() < end && performance.now() - changedAt < still) {
    await new Promise((done) => setTimeout(done, 50))
    const isLoading = [...document.images].some((image) => !image.complete)
    if (isLoading || document.getAnimations().some(isMoving)) touch()
  }
  changes.disconnect()
  files.disconnect()
}
