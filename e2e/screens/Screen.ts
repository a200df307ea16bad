import type { Page } from 'playwright-core'
import type { Login } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import type { TextKey } from '../../src/i18n/tables'
import { endPress } from '../helpers/letPass'

/** A screen of the app, and how to get there. */
export interface Screen {
  name: string
  path: string
  /** Who looks at it; nobody for the sign-in screens. */
  login?: Login
  steps?: (page: Page) => Promise<unknown>
}

/** Finds a button by its English text, in the language that is being looked at. */
export const press = (page: Page, text: TextKey) =>
  page
    .getByRole('button', { name: i18n.t(text) })
    .last()
    .click()

export const fill = (page: Page, label: TextKey, text: string) =>
  page.getByLabel(i18n.t(label), { exact: true }).fill(text)

/** Chooses an entry of a picker by its English text. */
export const choose = async (page: Page, picker: TextKey, entry: string) => {
  await page.getByRole('combobox', { name: i18n.t(picker), exact: true }).click()
  await page.getByRole('option', { name: entry, exact: true }).click()
}

export const openMenu = async (page: Page, button: TextKey, entry: TextKey) => {
  await press(page, button)
  await page.getByRole('menuitem', { name: i18n.t(entry) }).click()
}

export const openTab = (name: TextKey) => (page: Page) =>
  page.getByRole('tab', { name: i18n.t(name), exact: true }).click()

export const searchFor = (text: string) => (page: Page) => page.getByRole('searchbox').fill(text)

export async function addPeople(page: Page): Promise<void> {
  await press(page, 'ADD')
  await page.getByRole('checkbox').first().click()
  await page.getByRole('checkbox').nth(1).click()
  await page.getByPlaceholder(i18n.t('Enter an email address...')).fill('mill@example.com')
  await press(page, 'ADD EMAIL')
  await endPress(page)
  await press(page, 'DONE')
}
