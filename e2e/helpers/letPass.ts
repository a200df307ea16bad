import type { Page } from 'playwright-core'

/** By the page's own clock: what it does after so long has been done then, however busy it is. */
export const letPass = (page: Page, milliseconds: number): Promise<void> =>
  page.evaluate((time) => new Promise<void>((done) => setTimeout(done, time)), milliseconds)
