import type { FrameLocator, Locator, Page } from 'playwright-core'

export const openNotes = (page: Page): Promise<void> =>
  page.getByRole('tab', { name: 'Notes' }).click()

export const editButton = (page: Page): Locator => page.getByRole('button', { name: 'Edit notes' })

/** All of the open editor, with its buttons. */
export const editor = (page: Page): FrameLocator => page.frameLocator('iframe[title="Edit notes"]')

/** The text in the editor. */
export const notes = (page: Page): Locator => editor(page).getByRole('textbox', { name: 'Notes' })
