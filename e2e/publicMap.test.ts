import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { setPublicPassword } from '../service/auth/publicPassword'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { consentLogin, secondLogin } from '../service/demoLogin'
import type { DocumentRecord } from '../service/entities/records'
import { TestClient, update } from '../service/testing/TestClient'
import { startApp, TABLET, testApp } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const MAP = documentId('care')
const PASSWORD = 'walnut oil'

const app = testApp(() =>
  startApp({
    addData: (context) => {
      const map = context.store.get('PAPER', MAP) as DocumentRecord
      setPublicPassword(context, 'PAPER', map, PASSWORD)
    },
  }),
)

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function visit(): Promise<Page> {
  const page = await app.openPage({ ...TABLET, path: `/mindmaps/${MAP}` })
  await page.getByLabel('Enter password').fill(PASSWORD)
  // A second Enter right after the first counts as a slip.
  await button(page, 'Continue').click()
  await page.getByLabel('Your name (optional)').waitFor()
  return page
}

const signInAsOwner = () => TestClient.signIn(app.service, consentLogin.email)

test('who knows the password of a public map takes part under a name, until they sign in', async () => {
  const page = await app.openPage({ ...TABLET, path: `/mindmaps/${MAP}` })
  const password = page.getByLabel('Enter password')
  await password.fill('varnish')
  await button(page, 'Continue').click()
  await page.getByText('Incorrect password').waitFor()
  await password.and(page.locator(':focus')).waitFor()
  assert.equal(await password.inputValue(), 'varnish')
  await password.fill(PASSWORD)
  await password.press('Enter')
  await page.getByLabel('Your name (optional)').fill('Ann')
  await page.keyboard.press('Enter')
  // Another Enter mustn't lead away from the map, as the buttons at its foot do.
  await button(page, 'How to Care for Wood').and(page.locator(':focus')).waitFor()

  await button(page, 'Never').press('Enter')
  await button(page, 'Add a child branch').press('Enter')
  await page.keyboard.type('Glue')
  await page.keyboard.press('Enter')
  await button(page, 'Glue').waitFor()
  // The service has it too then.
  await waitUntilQuiet(page)
  const owner = await signInAsOwner()
  const { body } = await owner.call('GET', `/api/v2/papers/${MAP}`)
  const glue = body.paperItems.find(({ text }: { text: string }) => text === 'Glue')
  assert.equal(glue.parentId, branchId('care', 'Never'))
  assert.equal(glue.createdByObject.fullname, 'Ann')

  await button(page, 'Log In').click()
  await page.getByText('all contributions will remain anonymous').waitFor()
  await page.waitForURL('**/auth/login')
  await button(page, 'LOG IN WITH EMAIL').click()
  await page.getByLabel('Email Address').fill(secondLogin.email)
  await page.getByLabel('Password').fill(secondLogin.password)
  await page.getByLabel('Password').press('Enter')
  // The way leads back to the map, where they are another visitor now.
  await page.getByLabel('Enter password').waitFor()
})

test('a map that gets another password lets its visitors go on with what they were writing', async () => {
  const page = await visit()
  await page.getByLabel('Your name (optional)').press('Enter')
  const owner = await signInAsOwner()
  const change = (password: string) =>
    owner.call('POST', `/api/v2/papers/${MAP}/public-password`, { password })
  const mapUrl = `**/api/v2/papers/${MAP}?*`
  // Nobody knows yet whether the map has gone.
  await page.route(mapUrl, () => {})
  await change('tung oil')
  await page.getByRole('status', { name: 'Loading…' }).waitFor()
  await page.unroute(mapUrl)
  await page.getByLabel('Enter password').fill('tung oil')
  await page.keyboard.press('Enter')

  await button(page, 'Never').press('Enter')
  await button(page, 'Comments').press('Enter')
  await page.getByLabel('Add comment').fill('Not even in the sun?')
  await page.route(mapUrl, (route) => route.fulfill({ status: 502 }), { times: 1 })
  await change('linseed oil')
  await page.getByText('This mind map has a password now.').waitFor()
  const isInSight = await page
    .getByLabel('Add comment')
    .evaluate((field) => field.checkVisibility({ opacityProperty: true }))
  assert.equal(isInSight, false)
  await page.getByLabel('Enter password').fill('linseed oil')
  await page.keyboard.press('Enter')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByLabel('Add comment').press('Control+Enter')
  await page.getByText('Not even in the sun?').waitFor()
  await waitUntilQuiet(page)

  // Who doesn't know the next one can at least take their words along.
  await page.getByLabel('Add comment').fill('And in the rain?')
  await change(PASSWORD)
  // The field has such a button, too.
  await page.getByLabel('Enter password').waitFor()
  await button(page, 'Cancel').last().click()
  await page.waitForURL('**/auth/onboarding')
  await page.getByRole('alertdialog').getByText('And in the rain?').waitFor()
})

test('a new branch waits for the next password, also over a reload, and goes with who doesn’t know it', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${MAP}`, login: secondLogin })
  const owner = await signInAsOwner()
  const change = (password: string) =>
    owner.call('POST', `/api/v2/papers/${MAP}/public-password`, { password })
  const give = async (password: string) => {
    await page.getByLabel('Enter password').fill(password)
    await page.keyboard.press('Enter')
    await button(page, 'Never').press('Enter')
    await button(page, 'Add a child branch').press('Enter')
  }
  await give(PASSWORD)
  await page.keyboard.type('Glue')
  await change('tung oil')
  await page.getByText('This mind map has a password now.').waitFor()
  await page.reload()
  await page.getByLabel('Enter password').waitFor()
  // By then it would pass for lost.
  await letPass(page, 3000)
  await waitUntilQuiet(page)
  assert.equal(await page.getByRole('alertdialog').count(), 0)
  await give('tung oil')
  assert.equal(await page.getByLabel('Branch name').inputValue(), 'Glue')

  await change(PASSWORD)
  await button(page, 'Cancel').last().click()
  await page.getByRole('alertdialog').getByText('Glue').waitFor()
})

test('whoever loads the page of a branch anew goes on with a comment there once they know the new password', async () => {
  const page = await visit()
  await page.getByLabel('Your name (optional)').press('Enter')
  await button(page, 'Never').press('Enter')
  await button(page, 'Comments').press('Enter')
  await page.getByLabel('Add comment').fill('Not even in the sun?')
  const owner = await signInAsOwner()
  const change = () =>
    owner.call('POST', `/api/v2/papers/${MAP}/public-password`, { password: PASSWORD })
  await change()
  await page.getByLabel('Enter password').waitFor()
  await page.reload()
  await page.getByLabel('Enter password').fill(PASSWORD)
  await page.keyboard.press('Enter')
  await page.getByRole('tab', { name: 'Comments' }).click()
  const comment = page.getByLabel('Add comment')
  await soon(async () => assert.equal(await comment.inputValue(), 'Not even in the sun?'))
  // They go on hearing of the map, which they haven't opened since.
  await change()
  await page.getByLabel('Enter password').waitFor()
})

test('a vote that arrives after the password has changed isn’t lost without a word', async () => {
  const page = await visit()
  await page.getByLabel('Your name (optional)').press('Enter')
  const owner = await signInAsOwner()
  let arrive = () => {}
  const isLate = new Promise<void>((done) => {
    arrive = done
  })
  await page.route('**/api/v2/sync', (route) => isLate.then(() => route.continue()))
  await button(page, 'Never').press('Enter')
  await button(page, 'Vote').press('Enter')
  // The same one again has to be given again, too.
  await owner.call('POST', `/api/v2/papers/${MAP}/public-password`, { password: PASSWORD })
  arrive()
  await page.getByText('Your vote couldn’t be saved.').waitFor()
})

test('a visitor who reloads the page while the service is silent still gets to the map', async () => {
  const page = await app.openPage()
  await app.cutService(page)
  const question = page.waitForRequest(/public/)
  await page.goto(new URL(`/mindmaps/${MAP}`, page.url()).href)
  await question
  await app.restoreService(page)
  await page.reload()
  await page.getByLabel('Enter password').waitFor()
})

test('the address of the settings leads visitors to the map', async () => {
  const page = await app.openSignedIn({
    ...TABLET,
    path: `/mindmaps/${documentId('woods')}/settings`,
  })
  await page.waitForURL(`**/mindmaps/${documentId('woods')}`)
  await page.getByRole('button', { name: 'Larch', exact: true }).waitFor()
})

test('a visit ends with its map, and when nobody knows the password', async () => {
  const [visitor, stranger] = await Promise.all([
    visit(),
    app.openPage({ path: `/mindmaps/${MAP}` }),
  ])
  await button(stranger, 'Cancel').click()
  await stranger.waitForURL('**/auth/onboarding')
  const owner = await signInAsOwner()
  await owner.send(update('PAPER', MAP, (patches) => patches.update('deleted', true)))
  await visitor.waitForURL('**/auth/onboarding')
})
