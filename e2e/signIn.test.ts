import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoLogin, newcomerLogin, secondLogin, twoFactorLogin } from '../service/demoLogin'
import { testApp } from './helpers/harness'

const app = testApp()

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()

async function logIn(page: Page, password: string, email = twoFactorLogin.email): Promise<void> {
  await page.getByLabel('Email Address').fill(` ${email} `)
  await page.getByLabel('Password').fill(password)
  await page.getByLabel('Password').press('Enter')
}

async function openLogin(path?: string): Promise<Page> {
  const page = await app.openPage({ path })
  await press(page, 'Log In')
  await press(page, 'LOG IN WITH EMAIL')
  return page
}

/** Everything that the browser keeps of the page beyond its own memory. */
const readTraces = (page: Page) =>
  page.evaluate(() =>
    JSON.stringify([location.href, history.state, { ...localStorage }, { ...sessionStorage }]),
  )

test('a wrong password, the right one, a wrong code and the right one lead to the home screen', async () => {
  const page = await openLogin()
  await logIn(page, 'short')
  await page.getByText('Please enter at least 6 characters.').waitFor()
  await page.locator('input[type="password"]:focus').waitFor()
  await logIn(page, 'wrong-password')
  await page.getByText('Incorrect email address and/or password.').waitFor()
  await logIn(page, twoFactorLogin.password)

  const code = page.getByLabel('Verification code')
  await code.and(page.locator(':focus')).waitFor()
  await code.fill('000000')
  await press(page, 'Continue')
  await page.getByText('Code is invalid.').waitFor()
  const traces = await readTraces(page)
  assert.ok(!traces.includes(twoFactorLogin.password) && !traces.includes(twoFactorLogin.email))

  const sent = app.log.findLast((line) => line.includes(twoFactorLogin.email)) ?? ''
  await code.fill(/\b\d{6}\b/.exec(sent)?.[0] ?? '')
  await code.press('Enter')
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  assert.equal(new URL(page.url()).pathname, '/')
})

test('a recovery code helps who has lost the device, and back leads through the forms', async () => {
  const page = await openLogin()
  await logIn(page, twoFactorLogin.password)
  await press(page, 'Enter a recovery code')
  await page.goBack()
  await page.getByLabel('Verification code').waitFor()
  await press(page, 'Enter a recovery code')
  await page.getByLabel('Enter a recovery code').fill(twoFactorLogin.recoveryCodes[0] ?? '')
  await press(page, 'Continue')
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})

test('a forgotten password is replaced through one mail, with a double press on each button', async () => {
  const { email } = newcomerLogin
  const page = await app.openPage()
  // Of two questions, the page shows the answer to the second.
  await page.route(/-password/, async (route) => {
    const response = await route.fetch()
    await page.waitForTimeout(500)
    await route.fulfill({ response }).catch(() => {})
  })
  const pressTwice = () => page.getByRole('button').dblclick({ delay: 60 })
  await page.goto(`${app.serviceUrl}/auth/forgotten-password`)
  await page.getByLabel('Email address').fill(email)
  await pressTwice()
  await page.getByRole('heading', { name: 'Look into your mail' }).waitFor()
  const mails = app.log.filter((line) => line.includes(`${email}: choose a new password`))
  assert.equal(mails.length, 1)
  await page.goto(mails[0]?.split(': ').at(-1) ?? '')
  await page.getByLabel('New password').fill('brand-new-2')
  await pressTwice()
  await page.getByRole('heading', { name: 'Your password is changed' }).waitFor()
})

test('a service in trouble only holds the first load up; when it refuses, the user is back at the start', async () => {
  const page = await openLogin()
  const isLoad = (url: URL) => url.pathname.endsWith('/init')
  const headers = { 'Access-Control-Allow-Origin': '*' }
  let status = 500
  const json = { error: { message: 'Not now' } }
  await page.route(isLoad, (route) => route.fulfill({ status, headers, json }))
  await logIn(page, demoLogin.password, demoLogin.email)
  await page.getByRole('button', { name: 'Close App' }).waitFor()
  status = 403
  await page.getByText('Welcome to Tovra').waitFor()
  await page.unroute(isLoad)
  await press(page, 'Log In')
  await press(page, 'LOG IN WITH EMAIL')
  await logIn(page, demoLogin.password, demoLogin.email)
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})

test('a reload during the first load goes on with it', async () => {
  const page = await openLogin('/auth/onboarding')
  const isLoad = (url: URL) => url.pathname.endsWith('/init')
  await page.route(isLoad, () => {})
  const load = page.waitForRequest((request) => isLoad(new URL(request.url())))
  await logIn(page, demoLogin.password, demoLogin.email)
  await load
  await page.unroute(isLoad)
  await page.reload()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  // The address of the sign-in leads nowhere else from now on.
  await page.goto(new URL('/auth/login', page.url()).href)
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  assert.equal(new URL(page.url()).pathname, '/')
})

test('another language changes every text of the sign-in at once', async () => {
  const page = await openLogin()
  const readTexts = async () =>
    (await page.locator('body').innerText()).split('\n').filter((text) => /\p{L}{2}/u.test(text))
  const english = await readTexts()
  await press(page, /English/)
  await page.getByRole('radio', { name: 'Français' }).click()
  await page.getByText('Se connecter à Tovra').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  const french = await readTexts()
  assert.equal(french.length, english.length)
  assert.deepEqual(
    french.filter((text) => english.includes(text)),
    [],
  )
})

test('a window that waits for another one opens for whoever has signed in there meanwhile', async () => {
  const first = await openLogin()
  const home = { name: 'Home' }
  await logIn(first, demoLogin.password, demoLogin.email)
  await first.getByRole('heading', home).waitFor()
  const second = await first.context().newPage()
  await second.goto(new URL('/', first.url()).href)
  await second.getByText('Tovra is open in another window.').waitFor()

  await first.bringToFront()
  await press(first, 'Menu')
  await press(first, 'Logout')
  await press(first, 'Log In')
  await press(first, 'LOG IN WITH EMAIL')
  await logIn(first, secondLogin.password, secondLogin.email)
  await first.getByRole('heading', home).waitFor()
  await first.close()
  await second.getByRole('heading', home).waitFor()
  await press(second, 'Menu')
  await second.getByText('Priya').first().waitFor()
})
