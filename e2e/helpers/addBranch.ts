import type { Page } from 'playwright-core'

/** Adds a branch to the open map by keyboard, from one that is there. */
export async function addBranch(
  page: Page,
  from: string,
  place: string,
  name: string,
): Promise<void> {
  const press = (button: string) =>
    page.getByRole('button', { name: button, exact: true }).press('Enter')
  await page.keyboard.press('Escape')
  await page.getByRole('toolbar').waitFor({ state: 'detached' })
  await press(from)
  await press(`Add ${place}`)
  await page.getByRole('textbox', { name: 'Branch name' }).waitFor()
  await page.keyboard.type(name)
  await page.keyboard.press('Enter')
  await page.getByRole('toolbar', { name, exact: true }).waitFor()
}
