import type { Page } from 'playwright-core'

/** Waits until a list is scrolled that far. */
export async function waitForScroll(page: Page, offset: number): Promise<void> {
  const isThere = (wanted: number) =>
    [...document.querySelectorAll('div')].some(({ scrollTop }) => scrollTop >= wanted)
  await page.waitForFunction(isThere, offset, { polling: 100 })
}
