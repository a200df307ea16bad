/*
 * Browser tests of a map's settings and its public sharing, with two signed-in users on the same
 * map at once. What one of them changes is awaited on the other's page, so the tests cover the
 * live updates as well. In the password test a visitor without an account asks the service
 * directly, which shows whether a message on the screen is true. The steps build on each other:
 * names, passwords and rights left by one are what the next starts from.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import type { DocumentRecord } from '../service/entities/records'
import { TestClient } from '../service/testing/TestClient'
import { startApp, TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'

const MADE_BY_ELLEN = documentId('opening')

const app = testApp(() =>
  startApp({
    // Priya owns it now.
    addData: ({ store }) => {
      // Only createdBy changes, so that the maker and the owner are two people. The second test
      // needs a maker whose rights can be raised and then taken away.
      const map = store.get('PAPER', MADE_BY_ELLEN) as DocumentRecord
      store.put('PAPER', { ...map, createdBy: userId('ellen') })
    },
  }),
)

/**
 * Without checked the switch is found in either state; false finds it only when it is off, so
 * waiting for it means waiting for the change.
 */
const findSwitch = (page: Page, name: string, checked?: boolean) =>
  page.getByRole('switch', { name, checked })

test('a password is set, changed and removed, and what was refused is never shown as done', async () => {
  const map = `/mindmaps/${documentId('year')}`
  const ellen = await app.openSignedIn({ path: map, ...TABLET, hasTouch: false })
  const priya = await app.openSignedIn({ path: `${map}/share`, login: secondLogin })
  const visitor = await TestClient.visit(app.service)
  const url = `/api/v2/papers/${documentId('year')}`
  // True while the visitor can read the map, either because it is public without a password or
  // because an accepted password has let the visitor in.
  const isOpen = async () => (await visitor.call('GET', url)).status === 200
  const knows = async (password: string) =>
    (await visitor.call('POST', `${url}/public-auth`, { password })).status === 204
  const field = ellen.getByLabel('Password', { exact: true })
  const save = async (password: string) => {
    await field.fill(password)
    await press(ellen, 'Save password')
  }

  await press(ellen, 'More options')
  await ellen.getByRole('menuitem', { name: 'Public Sharing' }).click()
  await findSwitch(ellen, 'Enable public sharing').click()
  // Who may change nothing here sees it happen.
  await priya.getByText('Copy link').waitFor()
  assert.equal(await findSwitch(priya, 'Enable public sharing').isDisabled(), true)
  assert.equal(await findSwitch(priya, 'Requires password').isDisabled(), true)
  await findSwitch(priya, 'Adding branches').click()
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
  assert.equal(await isOpen(), true)

  await findSwitch(ellen, 'Requires password').click()
  // Seven characters with the blank, one below the minimum of 8.
  await field.fill('seven 7')
  await field.press('Enter')
  await ellen.getByText('Password must be at least 8 characters in length').waitFor()
  // The two locators combined match only if the field itself has the focus, so the refusal must
  // lead back to it.
  await field.and(ellen.locator(':focus')).waitFor()
  await app.cutService(ellen)
  await save('the first one')
  await ellen.getByText('Unable to update password while offline.').waitFor()
  // The text has to outlast the failed attempt, as the next press of the button saves it without
  // typing it again.
  assert.equal(await field.inputValue(), 'the first one')
  await app.restoreService(ellen)
  assert.equal(await isOpen(), true)
  await press(ellen, 'Save password')
  await ellen.getByText('Password was changed successfully.').waitFor()
  // The order in the array counts: isOpen is asked first, while the visitor is still locked out.
  // Then knows sends the password, which lets the visitor in.
  assert.deepEqual([await isOpen(), await knows('the first one')], [false, true])

  const refuse = { status: 403, json: { error: { code: 'PERMISSION_DENIED' } } }
  // The browser answers this request itself, so the service never sees the second password. The
  // visitor, let in by the first, can therefore still read the map.
  await ellen.route('**/public-password', (route) => route.fulfill(refuse))
  await save('the second one')
  await ellen.getByText('There was a problem updating password.').waitFor()
  assert.equal(await isOpen(), true)
  await ellen.unroute('**/public-password')
  await press(ellen, 'Save password')
  await ellen.getByText('Password was changed successfully.').waitFor()
  // The new password also ends the access gained with the first, so both answers are now false.
  assert.deepEqual([await isOpen(), await knows('the first one')], [false, false])

  const remove = async () => {
    await findSwitch(ellen, 'Requires password').click()
    await ellen.getByRole('alertdialog', { name: 'Continue?' }).waitFor()
    await press(ellen, 'Ok')
  }
  await app.cutService(ellen)
  await remove()
  await ellen.getByText('Unable to update password while offline.').waitFor()
  // Offline the removal fails, and the switch has to remain on.
  assert.equal(await findSwitch(ellen, 'Requires password').isChecked(), true)
  await app.restoreService(ellen)
  await remove()
  await findSwitch(ellen, 'Requires password', false).waitFor()
  await field.waitFor({ state: 'detached' })
  // The page can show the removal before the service has carried it out, so this asks every 200
  // milliseconds until the visitor gets in.
  while (!(await isOpen())) await ellen.waitForTimeout(200)
})

test('a map is renamed, archived and taken from who made it while they are at work in its settings', async () => {
  const path = `/mindmaps/${MADE_BY_ELLEN}/settings`
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ path, login: secondLogin, ...TABLET })
  const nameOf = (page: Page) => page.getByRole('textbox', { name: 'Mind Map name' })
  const rename = async (page: Page, from: string, to: string) => {
    // The button's label contains the current name, so this step also checks that the page shows
    // the name expected in from.
    await press(page, `Mind Map name, ${from}`)
    await nameOf(page).fill(to)
    await nameOf(page).press('Enter')
  }
  // Counting starts at 0, so this is the second member's level. Once raised to admin, that member
  // gets the archive switch without a reload.
  await priya.getByRole('combobox', { name: 'Permission level' }).nth(1).click()
  await priya.getByRole('option', { name: 'Admin', exact: true }).click()
  await findSwitch(ellen, 'Archive Mind Map').waitFor()

  // A field that was opened and left alone sends nothing.
  await press(ellen, 'Mind Map name, Opening Day')
  await rename(priya, 'Opening Day', 'Opening Night')
  await ellen.getByRole('heading', { name: 'Settings for Opening Night' }).waitFor()
  // The field was opened while the map was still called Opening Day. Enter must not send that old
  // name, and the next rename, which starts from Opening Night, would fail if it did.
  await nameOf(ellen).press('Enter')
  await rename(ellen, 'Opening Night', ' Opening Week ')
  await priya.getByRole('heading', { name: 'Settings for Opening Week' }).waitFor()

  // What is typed while the map is put away doesn't get there, but can be copied.
  await press(ellen, 'Mind Map name, Opening Week')
  await nameOf(ellen).fill('Closing Day')
  await findSwitch(priya, 'Archive Mind Map').click()
  await priya.getByRole('alertdialog', { name: 'Archive Mind Map?' }).waitFor()
  await press(priya, 'Yes')
  await ellen.getByRole('alertdialog', { name: 'Archived Mind Map' }).waitFor()
  await ellen.getByRole('alertdialog').getByText('Closing Day').waitFor()
  await press(ellen, 'Discard')
  await press(ellen, 'OK')
  await ellen.getByText('ARCHIVED', { exact: true }).waitFor()
  // Once the map is archived, its other settings are gone. The count doesn't wait, so the label
  // had to appear first.
  assert.equal(await findSwitch(ellen, 'Voting').count(), 0)
  await findSwitch(ellen, 'Archive Mind Map').click()
  await press(ellen, 'Yes')
  await findSwitch(priya, 'Archive Mind Map', false).waitFor()

  await press(ellen, 'Mind Map name, Opening Week')
  // Again a name is typed but not sent, this time while the member is being removed. The heading
  // on the other page must still say Opening Week afterwards.
  await nameOf(ellen).fill('Closing Day')
  await press(priya, 'Remove Ellen Marsh')
  await priya.getByText('Are you sure you want to remove Ellen Marsh from the Mind Map?').waitFor()
  await press(priya, 'OK')
  await ellen.getByText('You no longer have access to this Mind Map').waitFor()
  await ellen.getByText('Recently opened').waitFor()
  await priya.getByRole('button', { name: 'Remove Ellen Marsh' }).waitFor({ state: 'detached' })
  await priya.getByRole('heading', { name: 'Settings for Opening Week' }).waitFor()

  await press(priya, 'More options')
  await priya.getByRole('menuitem', { name: 'Delete Mind Map' }).click()
  await press(priya, 'OK')
  await priya.getByText('Recently opened').waitFor()
})
