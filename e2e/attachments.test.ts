/*
 * Checks files on one task of the demo data, from picking to opening, deletion and retry, and then
 * the cutting of a photo in the gallery. Files are made in memory and handed to the browser's file
 * chooser, and the rows of the list are found by file name to follow their state. Requests are
 * held or aborted through routes, so each failure comes at a chosen moment. The tests share the
 * task, and each uses file names of its own.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { getPicture } from '../service/pictures/getPicture'
import { TABLET, testApp, testGallery } from './helpers/harness'

const app = testApp()
const gallery = testGallery('files')

const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`

interface File {
  name: string
  mimeType: string
  buffer: Buffer
}

/**
 * The default of 10 bytes gives ten times x, the very text expected when the file is opened.
 */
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
  // A press right after the last one would count as a double press.
  await page.waitForTimeout(500)
  await page.getByRole('button', { name: 'Add attachment' }).first().click()
  // The wait begins before the click that opens the chooser; begun afterwards, it could miss the
  // event.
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
  // The executor runs at once, so answer already is the resolver when the route below is set up,
  // and calling it lets the held request go on.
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
  // Ellen's row is gone by now, so her request reaches the service after the deletion and has to
  // end in a message.
  answer()
  await ellen.getByRole('alertdialog', { name: 'Could not open attachment' }).waitFor()
})

test('of two files one arrives while the network is lost for the other, which is sent again', async () => {
  const page = await openFiles(await app.openSignedIn({ path }))
  let loseNetwork = () => {}
  const isLost = new Promise<void>((resolve) => {
    loseNetwork = resolve
  })
  const cutOff = async (route: Route) => {
    await isLost
    await route.abort('internetdisconnected')
  }
  // One time is enough to break large.txt and nothing else: small.txt and the later retry pass
  // untouched.
  await page.context().route('**/uploads/*', cutOff, { times: 1 })
  const isSending = page.waitForRequest((request) => request.method() === 'PUT')
  await pick(page, createFile('large.txt', 12_000_000))
  // Without this wait, small.txt could be the one to meet the single cut-off.
  await isSending
  await pick(page, createFile('small.txt'))
  await row(page, 'small.txt').getByText('Waiting for remaining files').waitFor()
  await row(page, 'large.txt').getByText('Uploading').waitFor()
  loseNetwork()
  await row(page, 'large.txt').getByText('Upload failed').waitFor()
  await row(page, 'small.txt').getByText('By You, Today').waitFor()

  // 21 × 1024 × 1024 is 22,020,096, so this file is a single byte over the limit.
  await pick(page, createFile('huge.txt', 22_020_097))
  await page.getByRole('alertdialog', { name: 'Upload Error' }).getByRole('button').click()
  await row(page, 'huge.txt').getByText('File too large, maximum is 21MB').waitFor()
  await row(page, 'huge.txt').getByRole('button', { name: 'Cancel upload' }).click()
  await row(page, 'huge.txt').waitFor({ state: 'detached' })

  await row(page, 'large.txt').getByRole('button', { name: 'Try again' }).click()
  await row(page, 'large.txt').getByText('By You, Today').waitFor()
  // Trying again must reuse the row, not add a second one of the same name.
  assert.equal(await row(page, 'large.txt').count(), 1)
})

test('who leaves a failed file behind is asked, and sends it again', async () => {
  const page = await openFiles(await app.openSignedIn({ path }))
  await page.context().route('**/uploads/*', (route) => route.abort(), { times: 1 })
  await pick(page, createFile('late.txt'))
  await row(page, 'late.txt').getByText('Upload failed').waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  const question = page.getByRole('alertdialog', { name: 'Upload failed' })
  await question.getByText('late.txt').waitFor()
  // Listens before RETRY is pressed, as the answer may come before the click has returned.
  const sent = page.waitForResponse((answer) => answer.request().method() === 'PUT')
  await question.getByRole('button', { name: 'RETRY' }).click()
  assert.equal((await sent).status(), 200)
})

test('a photo is cut with the mouse and the keys; closing a dialog picks nothing', async () => {
  const page = await gallery.openPage({ path: '/files/Pickers' })
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await press('Gallery')
  await page.getByText('0 picked').waitFor()

  const takePhoto = async () => {
    const chooser = page.waitForEvent('filechooser')
    await press('Camera')
    const buffer = getPicture('chair') as Buffer
    await (await chooser).setFiles({ name: 'IMG_1.PNG', mimeType: 'image/png', buffer })
    await page.getByRole('dialog', { name: 'Crop photo' }).waitFor()
  }
  await takePhoto()
  await page.keyboard.press('Escape')
  await page.getByText('0 picked').waitFor()

  await takePhoto()
  const photo = await page.getByRole('group').boundingBox()
  assert.ok(photo)
  // Five pixels inside the lower right corner, so that the press still falls within the group and
  // not beside it.
  const [right, bottom] = [photo.x + photo.width - 5, photo.y + photo.height - 5]
  await page.mouse.move(right, bottom)
  await page.mouse.down()
  // The y stays the same, so the mouse moves sideways alone; the vertical change is left to the
  // arrow key below.
  await page.mouse.move(right - photo.width / 2, bottom, { steps: 3 })
  await page.mouse.up()
  const corner = page.getByRole('button', { name: 'Corner' }).first()
  for (let step = 0; step < 25; step += 1) await corner.press('ArrowDown')
  await press('Use photo')
  await page.getByText('IMG_1.jpeg | image/jpeg | full | 240 | 150').waitFor()
})
