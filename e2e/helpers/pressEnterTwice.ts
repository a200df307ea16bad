import type { Page } from 'playwright-core'
import { waitUntilQuiet } from './quiet'

/** Presses Enter twice, and keeps the page busy with the first press until the second one is long over. */
export async function pressEnterTwice(page: Page): Promise<void> {
  await page.evaluate(() => {
    const work = () => {
      const end = performance.now() + 900
      while (performance.now() < end);
    }
    addEventListener('keyup', work, { once: true })
  })
  const session = await page.context().newCDPSession(page)
  const enter = { key: 'Enter', code: 'Enter', windowsVirtualKeyCode: 13, text: '\r' }
  const types = ['keyDown', 'keyUp', 'keyDown', 'keyUp'] as const
  // Unlike a hand, Playwright's keyboard waits until the page has heard of a press.
  await Promise.all(types.map((type) => session.send('Input.dispatchKeyEvent', { type, ...enter })))
  await waitUntilQuiet(page)
}
