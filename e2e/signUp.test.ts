import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { testApp } from './helpers/harness'
import { confirmAddress } from './helpers/newcomers'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })
const terms = (page: Page) => page.getByRole('checkbox', { name: /^I agree to Tovra's/ })
const marketing = (page: Page) => page.getByRole('checkbox', { name: /^Tick to receive offers/ })

const showsHome = (page: Page) => page.getByRole('heading', { name: 'Home' }).waitFor()

/** Answers in the window that the provider's sign-in opens. */
async function choose(page: Page, open: () => Promise<void>, name: string | RegExp): Promise<void> {
  const [popup] = await Promise.all([page.waitForEvent('popup'), open()])
  const choice = popup.getByRole('button', { name })
  await choice.waitFor()
  // The window may have closed before the click is reported back.
  await Promise.all([popup.waitForEvent('close'), choice.click().catch(() => {})])
}

/** What the page asks of the authentication service, with the bodies. */
function recordCalls(page: Page): [path: string, body: unknown][] {
  const calls: [string, unknown][] = []
  page.on('request', (request) => {
    const path = new URL(request.url()).pathname
    if (request.method() === 'POST' && path.startsWith('/auth/')) {
      calls.push([path, request.postDataJSON()])
    }
  })
  return calls
}

test('by e-mail: from all that is missing, over each further step, to the home screen', async () => {
  const page = await app.openPage({ path: '/auth/register' })
  const calls = recordCalls(page)
  await button(page, 'Sign up').dblclick({ delay: 60 })
  await page.getByLabel('Full name').and(page.locator(':focus')).waitFor()
  await page.getByLabel('Full name').fill('n'.repeat(128))
  await page.getByLabel('Email Address').fill('@b')
  await page.getByLabel('Password').fill('short pas')
  await button(page, 'Sign up').click()
  for (const message of [
    'Names must not exceed 127 characters.',
    'Please enter a valid email address.',
    'Please enter at least 10 characters.',
    'Please accept the Terms & Conditions.',
  ]) {
    await page.getByText(message, { exact: true }).waitFor()
  }
  assert.deepEqual(calls, [])

  await page.getByLabel('Full name').fill(' Nia Rees ')
  await page.getByText('Names must not exceed').waitFor({ state: 'detached' })
  await page.getByLabel('Email Address').fill(' nia@pellwick.test ')
  await page.getByLabel('Password').fill('only letters')
  await terms(page).click()
  await page.getByLabel('Password').press('Enter')
  await page.getByText(/^Password must contain at least one/).waitFor()
  assert.equal(
    await page.getByLabel('Password').evaluate((field) => field === document.activeElement),
    true,
  )

  await page.getByLabel('Password').fill('letters and 1')
  await page.getByLabel('Password').press('Enter')
  await button(page, 'Continue').click()
  await page.getByText('Please accept the Terms & Conditions.', { exact: true }).waitFor()
  const account = { fullname: 'Nia Rees', email: 'nia@pellwick.test', password: 'letters and 1' }
  assert.deepEqual(calls.slice(1), [
    ['/auth/signup', { ...account, language: 'en', marketingEmails: false }],
  ])
  await page.getByRole('checkbox', { name: /and PELLWICK LIMITED being/ }).click()
  await button(page, 'Continue').click()
  await page.getByRole('heading', { name: 'Confirm your email address' }).waitFor()

  await confirmAddress(app, 'nia@pellwick.test')
  await page.getByLabel('Enter email address').first().fill('ann@example.com')
  await button(page, 'CONTINUE').click()
  await showsHome(page)
  await page.reload()
  await showsHome(page)
})

test('whoever sends the form with Enter and lacks the consent goes on from where they were', async () => {
  const desk = { hasTouch: false, isMobile: false }
  const page = await app.openPage({ ...desk, path: '/auth/register' })
  await button(page, 'Sign up').click()
  await page.getByLabel('Full name').fill('Nia Rees')
  await page.getByLabel('Email Address').fill('nia@pellwick.test')
  const password = page.getByLabel('Password')
  await password.fill('letters and 1')
  await password.press('Enter')
  await page.getByText('Please accept the Terms & Conditions.', { exact: true }).waitFor()
  await waitUntilQuiet(page)
  await password.and(page.locator(':focus')).waitFor({ timeout: 1000 })
})

test('a cancel at the provider leads back; an account that nobody knows is offered a sign-up', async () => {
  const page = await app.openPage({ path: '/auth/login' })
  await choose(page, () => button(page, 'Microsoft').click(), 'Cancel')
  const alert = page.getByRole('alertdialog', { name: 'Error logging in with Microsoft' })
  await alert.getByRole('button', { name: 'OK' }).click()

  // Sooner, it could count as a double press.
  await page.waitForTimeout(500)
  await choose(page, () => button(page, 'Microsoft').click(), /^Sam Reed/)
  await page.getByText(/^This Microsoft account has not been registered/).waitFor()
  await page.getByRole('link', { name: 'sign up' }).click()
  await page.getByRole('heading', { name: 'Create your account' }).waitFor()
})

test('with a provider: only after a consent, and with what was ticked there', async () => {
  const page = await app.openPage({ path: '/auth/register' })
  const calls = recordCalls(page)
  await button(page, 'Sign up').click()
  await terms(page).click()
  await marketing(page).click()
  await button(page, 'BACK').click()

  // Sooner, it could count as a double press.
  await page.waitForTimeout(500)
  await button(page, 'Facebook').click()
  assert.deepEqual(
    [await terms(page).isChecked(), await marketing(page).isChecked()],
    [false, false],
  )
  assert.equal(await button(page, 'confirm').isDisabled(), true)
  await page.keyboard.press('Escape')

  await button(page, 'Google').click()
  await terms(page).click()
  await choose(page, () => button(page, 'confirm').click(), /^Sam Reed/)
  await button(page, 'ADD LATER').waitFor()
  const [[path, body] = []] = calls
  assert.equal(path, '/auth/native-googlesignup')
  assert.deepEqual(
    { ...(body as object), access_token: '' },
    { access_token: '', marketingEmails: false, language: 'en' },
  )
})

test('a provider’s account logs in', async () => {
  const page = await app.openPage({ path: '/auth/login' })
  await choose(page, () => button(page, 'Facebook').click(), /^Grace Okafor/)
  await showsHome(page)
})
