import type { Page } from 'playwright-core'
import { SHORTLY } from '../../src/ui/kit/press/doublePress'

/** By the page's own clock: what it does after so long has been done then, however busy it is. */
export const letPass = (page: Page, milliseconds: number): Promise<void> =>
  page.evaluate((time) => new Promise<void>((done) => setTimeout(done, time)), milliseconds)

/** Two presses in one place that follow each other sooner are one double press. */
export const endPress = (page: Page): Promise<void> => letPass(page, SHORTLY)
