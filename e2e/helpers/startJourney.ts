import type { Page } from 'playwright-core'

/** Takes the device of a page that was opened without a time zone into one, and later into others. */
export async function startJourney(page: Page) {
  const session = await page.context().newCDPSession(page)
  return async (timezoneId: string): Promise<void> => {
    await session.send('Emulation.setTimezoneOverride', { timezoneId })
  }
}
