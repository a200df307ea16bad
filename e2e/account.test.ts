import assert from 'node:assert/strict'
import { test } from 'node:test'
import { consentLogin, secondLogin } from '../service/demoLogin'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'
import { readFiles } from './helpers/readFiles'
import { soon } from './helpers/soon'

const app = testApp()

test('a status that is set in one window shows in the user’s other one', async () => {
  const phone = await app.openSignedIn({ path: '/account' })
  const tablet = await app.openSignedIn(TABLET)
  await tablet.getByRole('heading', { name: 'Home' }).waitFor()
  await phone.getByText('In a meeting - 1 hour').click()
  await press(phone, 'Clear')
  await phone.getByLabel('Enter custom status').and(phone.locator(':focus')).waitFor()
  await phone.keyboard.type('Talking to the bank')
  // The words open their list, also while somebody types.
  await phone.getByText('Clear after:').click()
  await phone.getByRole('option', { name: 'Never' }).click()
  await press(phone, 'Save changes')
  await phone.getByText('Your status has been updated.').waitFor()

  // The editor begins with what the user has when it opens.
  await soon(async () => assert.match(await readFiles(tablet), /Talking to the bank/))
  await press(tablet, 'Menu')
  await tablet.getByText('Ellen Marsh').click()
  const status = tablet.getByLabel('Enter custom status')
  await status.waitFor()
  assert.equal(await status.inputValue(), 'Talking to the bank')
  await tablet.getByRole('radio', { name: 'Busy', checked: true }).waitFor()
})

test('who comes to the deletion of their account by its address is mailed one code, and keeps their comment', async () => {
  const page = await app.openSignedIn({ login: consentLogin, path: '/delete-account' })
  const findMails = () =>
    app.log.filter((line) => line.startsWith(`Mail to ${consentLogin.email}: to delete`))
  await soon(async () => assert.equal(findMails().length, 1))
  await page.getByLabel('Comment').fill('I have no time for it')
  await waitUntilQuiet(page)
  await page.reload()
  await page.getByLabel('Confirmation code').waitFor()
  assert.equal(await page.getByLabel('Comment').inputValue(), 'I have no time for it')
  await waitUntilQuiet(page)
  assert.equal(findMails().length, 1)
})

test('an account is deleted with the mailed code, and nothing of it is left', async () => {
  const device = { hasTouch: false, isMobile: false }
  const page = await app.openSignedIn({ ...device, login: secondLogin, path: '/account' })
  await page.route('**/v2/sync', (route) => route.abort())
  await page.getByLabel('Enter custom status').fill('Never sent')
  await press(page, 'Save changes')
  await press(page, 'OK')
  const [, userId = ''] = /stats\[([^\]]+)/.exec(await readFiles(page)) ?? []
  assert.match(await readFiles(page), /Never sent/)

  await press(page, 'Delete Account')
  const code = page.getByLabel('Confirmation code')
  await code.fill('000000')
  await page.getByRole('radio', { name: 'I have another account.' }).click()
  await press(page, 'Delete Account')
  await page.getByText(/^The confirmation code provided was either incorrect/).waitFor()
  await code.and(page.locator(':focus')).waitFor()

  const mail = app.log.findLast((line) => line.includes('to delete your account')) ?? ''
  await code.fill(/\b\d{6}\b/.exec(mail)?.[0] ?? '')
  await press(page, 'Delete Account')
  await page.getByText('Your account has been deleted.').waitFor()
  await press(page, 'OK')
  const kept = await page.evaluate(() => JSON.stringify({ ...sessionStorage, ...localStorage }))
  assert.ok(!kept.includes('credentials'))
  assert.ok(userId && !(await readFiles(page)).includes(userId))

  await press(page, 'Log In')
  await press(page, 'LOG IN WITH EMAIL')
  await page.getByLabel('Email Address').fill(secondLogin.email)
  await page.getByLabel('Password').fill(secondLogin.password)
  await page.getByLabel('Password').press('Enter')
  await page.getByText('Incorrect email address and/or password.').waitFor()
})
