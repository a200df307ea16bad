import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { demoLogin, newcomerLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

const mapPath = (key: string) => `/mindmaps/${documentId(key)}`

const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
const waitForTask = (page: Page) =>
  page.getByRole('heading', { name: 'Sketch the reading chair' }).waitFor()

const waitForMap = (page: Page) =>
  page.getByRole('button', { name: 'Stone pine', exact: true }).waitFor()

test('a link to a public map opens without an account, one to a private map asks for it', async () => {
  const visitor = await app.openPage({ path: mapPath('woods') })
  await waitForMap(visitor)
  await visitor.reload()
  await waitForMap(visitor)

  const stranger = await app.openPage({ path: mapPath('garden') })
  await stranger.getByRole('button', { name: 'Log In' }).waitFor()
  await stranger.waitForURL('**/auth/onboarding')
})

test('a link to a task opens it over the home screen', async () => {
  const page = await app.openSignedIn({ path })
  await waitForTask(page)
  await page.waitForURL(`**${path}`)
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})

test('a link waits for the sign-in, and new windows need none', async () => {
  const first = await app.openPage({ path })
  await first.getByRole('button', { name: 'Log In' }).click()
  // As phones do, where somebody goes to read their mail.
  await first.reload()
  await first.getByRole('button', { name: 'LOG IN WITH EMAIL' }).click()
  await first.getByLabel('Email Address').fill(demoLogin.email)
  await first.getByLabel('Password').fill(demoLogin.password)
  await first.getByLabel('Password').press('Enter')
  await waitForTask(first)
  await first.waitForURL(`**${path}`)
  await first.getByRole('button', { name: 'Back' }).click()
  await first.getByRole('heading', { name: 'Home' }).waitFor()

  // While the app is open in one window, links open there.
  const context = first.context()
  const address = new URL(path, first.url()).href
  const second = await context.newPage()
  await second.goto(address)
  await second.getByText('The link has opened in the window where Tovra is open.').waitFor()
  await waitForTask(first)
  await first.waitForURL(`**${path}`)
  await second.close()

  // The data are on the device, and so is the sign-in.
  await first.close()
  await app.cutService(first)
  const third = await context.newPage()
  await third.goto(address)
  await waitForTask(third)
  await third.getByRole('button', { name: 'Back' }).click()
  await third.getByRole('checkbox', { name: 'Call the dentist' }).waitFor()
})

test('what "Public Sharing" gives leads others to the map, or to a form that the template fills', async () => {
  const owner = await app.openSignedIn({ path: `${mapPath('year')}/share` })
  await owner.getByRole('switch', { name: 'Enable public sharing' }).press('Space')
  const link = await owner.getByText('/share/mindmaps/').innerText()
  await waitUntilQuiet(owner)
  const stranger = await app.openPage()
  await stranger.goto(link)
  await stranger.getByRole('button', { name: 'Garden benches', exact: true }).waitFor()

  const client = await TestClient.signIn(app.service)
  const template = documentId('new-product')
  await client.send(
    update('PROJECT', template, (patches) => patches.update('visibility', 'PUBLIC')),
  )
  // Only an account can have boards: the form waits for the sign-in.
  await stranger.goto(`${app.serviceUrl}/share/projects/${template}`)
  await stranger.getByRole('button', { name: 'Log In' }).click()
  await stranger.getByRole('button', { name: 'LOG IN WITH EMAIL' }).click()
  await stranger.getByLabel('Email Address').fill(newcomerLogin.email)
  await stranger.getByLabel('Password').fill(newcomerLogin.password)
  await stranger.getByLabel('Password').press('Enter')
  await stranger.getByText('New Task Board from New Product, Step by Step').waitFor()
  await stranger.reload()
  await stranger.getByText('New Task Board from New Product, Step by Step').waitFor()
  await stranger.getByLabel('Task Board name').fill('Folding stool')
  await stranger.getByRole('button', { name: 'Create' }).click()
  await stranger.getByText('Ask ten customers what they miss').waitFor()
})
