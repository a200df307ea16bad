import type { Page } from 'playwright-core'

/** Waits for a notification. What comes while the user reads others is listed once they ask for it. */
export async function waitForNews(page: Page, text: string | RegExp): Promise<void> {
  const wanted = page.getByText(text).first()
  const banner = page.getByText('New updates available')
  await wanted.or(banner).first().waitFor()
  if (await banner.isVisible()) await banner.click()
  await wanted.waitFor()
}
