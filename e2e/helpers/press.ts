import type { Page } from 'playwright-core'

/** Presses the button of that name which lies on top: screens that are covered keep theirs. */
export const press = (page: Page, name: string): Promise<void> =>
  page.getByRole('button', { name, exact: true }).last().click()
