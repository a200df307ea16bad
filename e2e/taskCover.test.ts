/*
 * Follows a task's cover picture from the choice through cropping and upload to the screens of
 * others, with the ways in which it can go wrong. `pick` goes through the file chooser and the
 * cropper and returns without waiting for the upload, and `hold` stops a request halfway so that a
 * test can act in between. A test calls `hold` before the step that sends the request, waits for
 * `isAsked` or for a visible sign of the transfer, and then calls `release`.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { getPicture } from '../service/pictures/getPicture'
import { TestClient } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'

const app = testApp()

const findDialog = (page: Page) => page.getByRole('dialog', { name: 'Choose a cover image' })
const findCover = (page: Page) => page.getByRole('button', { name: 'Larger cover image' })
const findCropper = (page: Page) => page.getByRole('dialog', { name: 'Crop photo' })

const photo = {
  name: 'chair.png',
  mimeType: 'image/png',
  buffer: getPicture('chair') as Buffer,
}

/** Without a size of its own: browsers make one up. */
const drawing = {
  name: 'plan.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 2"><path fill="#00f" d="M2 0h1v2H2z"/></svg>',
  ),
}

/**
 * Expects the cover dialog to be open. The wait for the chooser starts before the press, since the
 * event could otherwise pass unheard.
 */
async function pick(page: Page, file = photo): Promise<void> {
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Pick image from gallery...')
  await (await chooser).setFiles(file)
  await press(page, 'Use photo')
}

/** Holds back the first call of this kind until it is let go. */
async function hold(page: Page, address: string, method = 'GET') {
  // The placeholders are replaced at once, because a promise runs its executor while it is being
  // made.
  let [ask, release] = [() => {}, () => {}]
  const isAsked = new Promise<void>((resolve) => {
    ask = resolve
  })
  const isReleased = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.context().route(address, async (route) => {
    const request = route.request()
    // Pictures that the page merely shows pass freely, even from a matching address. Once
    // released, the promise stays resolved and later calls aren't held either.
    if (request.method() === method && request.resourceType() !== 'image') {
      ask()
      await isReleased
    }
    // Whoever asked may have gone.
    await route.continue().catch(() => {})
  })
  // The promise travels inside an object: returned bare, it would be awaited by the async
  // function, and the caller would get nothing until the request came.
  return { isAsked, release }
}

test('a picture is cropped, goes on while its task is left, and shows to the others', async () => {
  const id = taskId('autumn', 'Sketch the hall bench with a shoe rack')
  const path = `/tasks/${id}`
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  await press(ellen, 'Add Cover Image')
  const transfer = await hold(ellen, '**/uploads/*', 'PUT')
  await pick(ellen)
  await findDialog(ellen).waitFor({ state: 'detached' })
  const state = ellen.getByText(/% uploaded \(/)
  await state.waitFor()
  await press(ellen, 'Back')
  await state.waitFor({ state: 'detached' })
  // Going forward needs an entry to return to, so the task's address must really have been left
  // first.
  await ellen.waitForURL((url) => url.pathname !== path)
  await ellen.goForward()
  await state.waitFor()

  // Priya is choosing one too when it comes: her dialog stays.
  await press(priya, 'Add Cover Image')
  transfer.release()
  await findCover(ellen).waitFor()
  // This button shows that the other user's picture has reached the dialog, which is still open.
  await priya.getByRole('button', { name: 'REMOVE COVER IMAGE' }).waitFor()
  await pick(priya, drawing)
  await findCover(priya).waitFor()

  const client = await TestClient.signIn(app.service)
  const { coverImage } = (await client.call('GET', `/api/v2/tasks/${id}`)).body.tasks[0]
  assert.deepEqual([coverImage.smallUrl, coverImage.hideTaskName], [null, false])
  // Runs in the page, which has the canvas; the address is passed as an argument because the
  // function can't see the test's variables.
  const look = await priya.evaluate(async (url) => {
    const picture = await createImageBitmap(await (await fetch(url)).blob())
    const context = new OffscreenCanvas(1000, 1000).getContext('2d')
    context?.drawImage(picture, 0, 0)
    // The drawing is 4 by 2, blue from 2 to 3. Its middle square runs from 1 to 3, at 500 pixels a
    // unit, so blue starts at 500: 450 is outside, 550 and 950 are inside. A transparent pixel has
    // red 0 and would count as blue, so `false` at 450 also shows a filled background.
    const isBlue = (x: number) => (context?.getImageData(x, 500, 1, 1).data[0] ?? 0) < 9
    return [picture.width, picture.height, isBlue(450), isBlue(550), isBlue(950)]
  }, coverImage.largeUrl)
  assert.deepEqual(look, [1000, 1000, false, true, true])

  await press(ellen, 'Choose a cover image')
  await press(ellen, 'REMOVE COVER IMAGE')
  for (const page of [ellen, priya]) {
    await page.getByRole('button', { name: 'Add Cover Image' }).waitFor()
  }
})

test('a lost picture can be sent again, one that is too large can’t', async () => {
  const path = `/tasks/${taskId('autumn', 'Write the assembly instructions')}`
  const page = await app.openSignedIn({ path })
  // The header lets the page read the answer even if the service has another origin; without it
  // the refusal would look like a lost connection.
  const refuse = (route: Route) =>
    route.fulfill({
      status: 400,
      headers: { 'access-control-allow-origin': '*' },
      json: { error: { code: 'FILESIZE_TOO_LARGE', uploadByteLimit: 22_020_096 } },
    })
  const isReservation = /\/api\/v2\/uploads/
  await page
    .context()
    .route(isReservation, async (route) =>
      route.request().method() === 'POST' ? refuse(route) : route.continue(),
    )
  await press(page, 'Add Cover Image')
  await pick(page)
  // The click needs exactly one button to match, so it also proves that no retry is offered here.
  await page.getByRole('alertdialog', { name: 'Upload Error' }).getByRole('button').click()
  await page.getByRole('button', { name: 'Add Cover Image' }).waitFor()
  assert.equal(await page.getByRole('alertdialog').count(), 0)
  await page.context().unroute(isReservation)

  // Now the transfer itself breaks off without any answer, which is the case that can be tried
  // again.
  await page.context().route('**/uploads/*', (route) => route.abort())
  await press(page, 'Add Cover Image')
  await pick(page)
  const alert = page.getByRole('alertdialog', { name: 'Upload failed' })
  await alert.getByRole('button', { name: 'RETRY' }).click()
  // The first retry runs into the same route, so the alert must be there for a second one.
  await alert.waitFor()
  await page.context().unroute('**/uploads/*')
  // The file isn't picked again: the app has to have kept the cropped picture.
  await alert.getByRole('button', { name: 'RETRY' }).click()
  await findCover(page).waitFor()
})

test('a picture of the task itself is cropped, unless the dialog was closed meanwhile', async () => {
  const path = `/tasks/${taskId('catalogue schedule', 'Take the photos')}`
  const page = await app.openSignedIn({ path })
  const choose = async () => {
    await press(page, 'Add Cover Image')
    await findDialog(page).getByRole('listitem').first().getByRole('button').click()
  }
  // Choosing takes two requests, one for the picture's address and one for the picture; the dialog
  // is closed during each in turn.
  for (const address of ['**/attachments/*/url*', '**/pictures/**']) {
    const { release, isAsked } = await hold(page, address)
    await choose()
    // Cancelling earlier could come before the request was made, and nothing would be under way to
    // ignore.
    await isAsked
    await press(page, 'CANCEL')
    await findDialog(page).waitFor({ state: 'detached' })
    // Let go only when the dialog has gone, so that the answer comes too late and must not open
    // the cropper.
    release()
    await page.context().unroute(address)
  }
  // The same choice without interruption, which shows that the two abandoned ones left nothing in
  // its way.
  await choose()
  await findCropper(page).getByRole('button', { name: 'Use photo' }).click()
  await findCover(page).waitFor()
})
