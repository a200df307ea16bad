import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { TABLET, testApp } from './helpers/harness'

const app = testApp()

const box = (page: Page, name: string) => page.getByRole('checkbox', { name })

async function waitForTick(page: Page, name: string, isChecked: boolean): Promise<void> {
  await page.getByRole('checkbox', { name, checked: isChecked }).waitFor()
}

/** What the user reads, without names, addresses and figures. */
const readTexts = async (page: Page) =>
  (await page.locator('body').innerText()).split('\n').filter((text) => /\p{L}{3}/u.test(text))

test('a time that is being picked outlives changes from elsewhere, but no cancel', async () => {
  const phone = await app.openSignedIn({ path: '/task-settings' })
  const tablet = await app.openSignedIn({ ...TABLET, path: '/task-settings' })
  const turnHour = async () => {
    await phone.getByRole('button', { name: /^Time: / }).click()
    await phone.getByLabel('Hour').press('ArrowDown')
  }
  const press = async (name: string) => {
    await phone.getByRole('button', { name }).click()
    await phone.getByRole('dialog').waitFor({ state: 'detached' })
  }
  await turnHour()
  const assign = 'Always assign me to new tasks'
  await box(tablet, assign).click()
  await phone.locator('[aria-checked=true]', { hasText: assign }).waitFor()
  await press('OK')
  await tablet.getByRole('button', { name: 'Time: 10:00' }).waitFor()

  await turnHour()
  await press('CANCEL')
  await phone.getByRole('button', { name: 'Time: 10:00' }).click()
  await press('OK')
  await phone.getByRole('button', { name: 'Time: 10:00' }).waitFor()
})

test('a changed setting shows in the user’s other window, and outlives a reload', async () => {
  const phone = await app.openSignedIn({ path: '/task-settings' })
  const tablet = await app.openSignedIn({ ...TABLET, path: '/task-settings' })
  const archive = 'Automatically archive tasks on completion'
  await waitForTick(tablet, archive, false)
  await box(phone, archive).click()
  await waitForTick(tablet, archive, true)

  const timed = tablet.getByRole('group', { name: 'Where time is specified, remind me:' })
  await timed.getByRole('combobox').first().click()
  await tablet.getByText('at the time', { exact: true }).click()
  await phone
    .getByRole('group', { name: /^Where time/ })
    .getByText('at the time')
    .waitFor()
  assert.equal(await phone.getByText('before', { exact: true }).count(), 0)

  await phone.reload()
  await waitForTick(phone, archive, true)
  await box(phone, 'Create reminders when setting dates').click()
  await timed.waitFor({ state: 'detached' })
})

test('another language changes every text, here and in the user’s other window', async () => {
  const phone = await app.openSignedIn({ path: '/settings' })
  const tablet = await app.openSignedIn({ ...TABLET, path: '/task-settings' })
  await tablet.getByText('Default Reminder Settings').waitFor()
  const english = [...(await readTexts(phone)), ...(await readTexts(tablet))]
  await phone.getByRole('button', { name: /Change language/ }).click()
  await phone.getByRole('radio', { name: 'Italiano' }).click()
  await tablet.getByText('Impostazioni predefinite dei promemoria').waitFor()
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
  const italian = [...(await readTexts(phone)), ...(await readTexts(tablet))]
  const kept = italian.filter((text) => english.includes(text))
  // Developers read English.
  assert.deepEqual(kept, ['Dev Only', 'Debug menu'])

  // A start waits for the texts of its language, and for no code of later screens.
  await phone.context().route('**/__common*', () => {})
  await phone.goto(new URL('/', phone.url()).href)
  await phone.getByRole('button', { name: 'Crea una bacheca delle attività' }).waitFor()
})
