/*
 * Checks what happens to pictures that can't be used: a task keeps its old cover, and a whiteboard
 * keeps no item for them. Files are picked through the browser's own file chooser, and each
 * refusal is read and closed before the next attempt. For the whiteboard, a second person's page
 * does the counting, so that leftovers which reached others would be noticed. Some failures are
 * staged by answering, or never answering, the requests of the page.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { getPicture } from '../service/pictures/getPicture'
import { testApp } from './helpers/harness'
import { press } from './helpers/press'

const app = testApp()

const REFUSAL = 'This image can’t be shown to everybody. Please choose a JPEG or PNG image.'

const DRAWING = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200">
  <foreignObject width="200" height="200"><p xmlns="http://www.w3.org/1999/xhtml">Plan</p></foreignObject>
</svg>`

interface PickedFile {
  name: string
  mimeType: string
  buffer: Buffer
}

/**
 * Name and type claim a PNG, but the bytes are words, so only a look at the content can tell.
 */
const text: PickedFile = { name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('No picture') }
/**
 * A real picture under the same type as the broken one, which shows that the way itself works.
 */
const chair = { ...text, name: 'chair.png', buffer: getPicture('chair') as Buffer }

/** What people choose, but only some browsers and phones could show. */
const unshown: PickedFile[] = [
  text,
  { name: 'photo.heic', mimeType: 'image/heic', buffer: Buffer.alloc(0) },
  { name: 'plan.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(DRAWING) },
]

/**
 * The wait for the chooser starts before the press; started afterwards, it could miss the event.
 * The promise is awaited only once the button was pressed.
 */
async function choose(page: Page, button: string, file: PickedFile): Promise<void> {
  const chooser = page.waitForEvent('filechooser')
  await press(page, button)
  await (await chooser).setFiles(file)
}

/**
 * Waits until the alert has gone, so that the next refusal can't be mistaken for this one.
 */
async function readAlert(page: Page, words: string): Promise<void> {
  const alert = page.getByRole('alertdialog').filter({ hasText: words })
  await alert.getByRole('button', { name: 'OK' }).click()
  await alert.waitFor({ state: 'detached' })
}

test('a task keeps its cover when the chosen file can’t be shown, also one of its own', async () => {
  const id = taskId('autumn', 'Sketch the hall bench with a shoe rack')
  const page = await app.openSignedIn({ path: `/tasks/${id}` })
  await press(page, 'Add Cover Image')
  await choose(page, 'Pick image from gallery...', chair)
  await press(page, 'Use photo')
  const cover = page.getByRole('button', { name: 'Larger cover image' }).locator('img')
  // Kept to compare at the end: the same address means that the cover is the same.
  const address = await cover.getAttribute('src')

  // The broken file is accepted as an attachment, which puts it among the task's own files, where
  // a cover can be chosen later.
  await page.getByRole('tab', { name: 'Attach' }).click()
  await press(page, 'Add attachment')
  await choose(page, 'Pick a document...', text)
  await page.getByRole('listitem', { name: text.name }).getByText(/^By/).waitFor()
  await page.getByRole('tab', { name: 'Info' }).click()

  await press(page, 'Choose a cover image')
  for (const file of unshown) {
    await choose(page, 'Pick image from gallery...', file)
    await readAlert(page, REFUSAL)
  }
  // Now the attachment from before is picked as the cover, without any file chooser, and has to be
  // refused in the same way.
  await page
    .getByRole('dialog')
    .getByRole('listitem', { name: text.name })
    .getByRole('button')
    .click()
  await readAlert(page, REFUSAL)
  await press(page, 'CANCEL')
  assert.equal(await cover.getAttribute('src'), address)
})

/** Whether the browser would open the file in place of the app. */
const dropFile = (page: Page): Promise<boolean> =>
  page.evaluate(() => {
    const dataTransfer = new DataTransfer()
    dataTransfer.items.add(new File(['Plan'], 'plan.txt'))
    // Only a cancelable event can be stopped. Without this, the result below would be true
    // whatever the app does.
    const drop = new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true })
    // dispatchEvent() gives false when a listener has called preventDefault().
    return document.body.dispatchEvent(drop)
  })

test('nothing stays on a whiteboard of a file that can’t be shown, is too large or was cut off', async () => {
  const path = `/whiteboards/${documentId('window')}`
  const page = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ path, login: secondLogin })
  // Counted on Priya's page: an item named "Image", one whose name ends in ".png", or one that
  // begins with "UKN".
  const countItems = () => priya.getByRole('button', { name: /^Image$|\.png$|^UKN/ }).count()
  // count() doesn't wait, so the picture that is there from the start has to be shown before the
  // first count.
  await priya.getByRole('button', { name: /\.png$/ }).waitFor()
  const before = await countItems()
  const putUp = async (file: PickedFile) => {
    await press(page, 'Add')
    await page.getByRole('menuitem', { name: 'Image' }).click()
    await choose(page, 'Pick from gallery...', file)
  }
  assert.equal(await dropFile(page), false)
  await putUp(text)
  await readAlert(page, REFUSAL)

  const isReservation = /\/api\/v2\/uploads/
  // The refusal is made up here, so a small picture will do to be "too large". The limit is 21 MiB
  // (21 × 1,048,576 bytes). The header lets the page read the answer even if the service has
  // another origin.
  await page.context().route(isReservation, (route) =>
    route.fulfill({
      status: 400,
      headers: { 'access-control-allow-origin': '*' },
      json: { error: { code: 'FILESIZE_TOO_LARGE', uploadByteLimit: 22_020_096 } },
    }),
  )
  await putUp(chair)
  await readAlert(page, 'too big')
  // The next picture must get past this step, to be cut off only during its transfer.
  await page.context().unroute(isReservation)

  // The transfer is never answered.
  await page.context().route('**/uploads/*', () => {})
  await putUp(chair)
  // Priya sees the item while the transfer hangs. This proves that there is something to clear
  // away after the reload.
  await priya.getByRole('button', { name: /^Image$/ }).waitFor()
  await page.reload()
  await readAlert(page, 'Please add it again.')
  await priya.getByRole('button', { name: /^Image$/ }).waitFor({ state: 'detached' })
  assert.equal(await countItems(), before)
})
