import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TABLET, testApp } from './harness'

const app = testApp()

const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`

interface File {
  name: string
  mimeType: string
  buffer: Buffer
}

const createFile = (name: string, size = 10): File => ({
  name,
  mimeType: 'text/plain',
  buffer: Buffer.alloc(size, 'x'),
})

async function openFiles(page: Page): Promise<Page> {
  await page.getByRole('tab', { name: 'Attach' }).click()
  await page.getByRole('heading', { name: 'Attachments' }).waitFor()
  return page
}

const row = (page: Page, name: string) => page.getByRole('listitem', { name, exact: true })

async function pick(page: Page, ...files: File[]): Promise<void> {
  await page.getByRole('button', { name: 'Add attachment' }).first().click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Pick a document...' }).click()
  await (await chooser).setFiles(files)
}

test('a colleague sees a file come, and deletes it while it is being opened', async () => {
  const ellen = await openFiles(await app.openSignedIn({ path }))
  const priya = await openFiles(await app.openSignedIn({ path, ...TABLET, login: secondLogin }))
  await pick(ellen, createFile('plan.txt'), createFile('../../list.txt'))
  await row(priya, 'plan.txt').getByText('By Ellen, Today').waitFor()

  const opened = priya.context().waitForEvent('page')
  await row(priya, 'plan.txt').getByRole('button').first().click()
  assert.equal(await (await opened).locator('body').innerText(), 'xxxxxxxxxx')
  await priya.bringToFront()

  let answer = () => {}
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve
  })
  await ellen.context().route('**/attachments/*/url*', async (route) => {
    await isAnswered
    await route.continue()
  })
  await row(ellen, 'plan.txt').getByRole('button').first().click()
  await row(priya, 'plan.txt').getByRole('button', { name: 'Delete attachment' }).click()
  await priya.getByRole('button', { name: 'Yes' }).click()
  await row(ellen, 'plan.txt').waitFor({ state: 'detached' })
  answer()
  await ellen.getByRole('alertdialog', { name: 'Could not open attachment' }).waitFor()
})

test('of two files one arrives while the network is lost for the other, which is sent again', async () => {
  const page = await openFiles(await app.openSignedIn({ path }))
  let loseNetwork = () => {}
  const isLost = new Promise<void>((resolve) => {
    loseNetwork = resolve
  })
  const isUpload = (url: URL) => url.pathname.startsWith('/uploads/')
  await page.context().route(isUpload, async (route) => {
    if (route.request().postDataBuffer()?.length === 10) return route.fallback()
    await isLost
    return route.abort('internetdisconnected')
  })
  await pick(page, createFile('large.txt', 12_000_000), createFile('small.txt'))
  await row(page, 'small.txt').getByText('Waiting for remaining files').waitFor()
  await row(page, 'large.txt').getByText('Uploading').waitFor()
  loseNetwork()
  await row(page, 'large.txt').getByText('Upload failed').waitFor()
  await row(page, 'small.txt').getByText('By You, Today').waitFor()
  await page.context().unroute(isUpload)

  await pick(page, createFile('huge.txt', 22_020_097))
  await page.getByRole('alertdialog', { name: 'Upload Error' }).getByRole('button').click()
  await row(page, 'huge.txt').getByText('File too large, maximum is 21MB').waitFor()
  await row(page, 'huge.txt').getByRole('button', { name: 'Cancel upload' }).click()
  await row(page, 'huge.txt').waitFor({ state: 'detached' })

  await row(page, 'large.txt').getByRole('button', { name: 'Try again' }).click()
  await row(page, 'large.txt').getByText('By You, Today').waitFor()
  assert.equal(await row(page, 'large.txt').count(), 1)
})
