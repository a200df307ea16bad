import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'
import { readFiles } from './helpers/readFiles'
import { soon } from './helpers/soon'

const app = testApp()

const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

async function openComments(page: Page) {
  await openTab(page, 'Comment')
  const field = page.getByRole('textbox', { name: 'Add comment' })
  await field.waitFor()
  return { page, field, text: (text: string) => page.getByText(text) }
}

test('a comment with a mention and a file reaches a colleague, who reacts, and can be deleted', async () => {
  const ellen = await openComments(await app.openSignedIn({ path }))
  const priya = await openComments(await app.openSignedIn({ path, ...TABLET, login: secondLogin }))
  await priya.field.fill('Half a sentence')

  await ellen.field.click()
  await ellen.page.keyboard.type('Measured :wave: @pri')
  await press(ellen.page, 'Priya Nair')
  await ellen.page.keyboard.type('see https://a.test/plan/')
  await press(ellen.page, 'Add files to the comment')
  const chooser = ellen.page.waitForEvent('filechooser')
  await press(ellen.page, 'Pick a document...')
  await (await chooser).setFiles({
    name: 'plan.txt',
    mimeType: 'text/plain',
    buffer: Buffer.from('41 cm'),
  })
  await ellen.text('Done').waitFor()
  await press(ellen.page, 'Send')
  await ellen.text('Measured 👋').waitFor()
  assert.equal(await ellen.field.inputValue(), '')

  await priya.text('Measured 👋').waitFor()
  await priya.text('@Priya Nair').waitFor()
  await priya.page.getByRole('link', { name: 'https://a.test/plan/' }).waitFor()
  await priya.page.getByRole('listitem', { name: 'plan.txt' }).waitFor()
  assert.equal(await priya.field.inputValue(), 'Half a sentence')

  await priya.page.getByRole('button', { name: 'Add reaction' }).first().click()
  await priya.page.getByRole('searchbox').fill('thumbs')
  await priya.page.getByRole('searchbox').press('Enter')
  await priya.page.getByRole('button', { name: '👍 1' }).waitFor()
  await ellen.page.getByRole('button', { name: '👍 1' }).waitFor()
  assert.equal(await ellen.text('Measured 👋').count(), 1)

  await press(ellen.page, 'Delete comment')
  await press(ellen.page, 'Yes')
  for (const { text } of [ellen, priya]) {
    await text('This message has been deleted').waitFor()
    assert.equal(await text('Measured 👋').count(), 0)
  }
  await openTab(priya.page, 'Attach')
  await priya.page.getByRole('heading', { name: 'Attachments' }).waitFor()
  assert.equal(await priya.page.getByRole('listitem', { name: 'plan.txt' }).count(), 0)
})

test('a question about a comment that another device has deleted gives the keyboard back beside it', async () => {
  const { page, field, text } = await openComments(await app.openSignedIn({ path }))
  await field.fill('Too deep')
  await press(page, 'Send')
  await text('Too deep').waitFor()
  const comment = page.getByRole('article').filter({ hasText: 'Too deep' })
  await page.keyboard.press('Tab')
  await comment.getByRole('button', { name: 'Delete comment' }).press('Enter')
  await page.getByRole('alertdialog').waitFor()
  const device = await TestClient.signIn(app.service)
  const { body } = await device.call('GET', `/api/v2${path}`)
  const { _id } = body.tasks[0].comments.at(-1)
  await device.send(
    update('TASK', body.tasks[0]._id, (patches) => patches.removeByObject('comments', { _id })),
  )
  await comment.waitFor({ state: 'detached' })
  await page.keyboard.press('Escape')
  await page.locator('[role="article"] :focus').waitFor()
})

test('what is written without a network is there at once, stays, and arrives later', async () => {
  const ellen = await openComments(await app.openSignedIn({ path }))
  const priya = await openComments(await app.openSignedIn({ path, login: secondLogin }))
  const written = 'The arms are too high'
  await app.cutService(ellen.page)
  // What gets no answer is asked for again and again, for half a minute.
  const network = ellen.page.context()
  await network.route('**/task-feed-items?*', (route) =>
    route.fulfill({ status: 503, headers: { 'Access-Control-Allow-Origin': '*' } }),
  )
  await ellen.field.fill(written)
  await press(ellen.page, 'Send')
  await ellen.text(written).waitFor()

  // The page of comments can't be had, but nothing that is held or typed goes away.
  await ellen.field.fill('And the seat')
  await ellen.page.reload()
  await openTab(ellen.page, 'Comment')
  await ellen.field.press('s')
  assert.equal(await ellen.field.inputValue(), 'And the seats')
  await ellen.text('Unable to load task activity.').waitFor()
  await ellen.text(written).waitFor()
  await ellen.text('I love the low arms.').waitFor()
  assert.equal(await priya.text(written).count(), 0)

  await network.unroute('**/task-feed-items?*')
  await app.restoreService(ellen.page)
  await priya.text(written).waitFor()
  await ellen.text('Unable to load task activity.').waitFor({ state: 'hidden' })
  await priya.page.getByRole('button', { name: 'Add reaction' }).first().waitFor()
  assert.equal(await ellen.text(written).count(), 1)

  // It goes with its writer, even if nobody has opened its page again.
  await ellen.page.reload()
  await soon(async () => assert.match(await readFiles(ellen.page), /And the seats/))
  for (const name of ['Back', 'Menu', 'Logout', 'Log Out']) await press(ellen.page, name)
  await ellen.text('Welcome to Tovra').waitFor()
  const kept = await ellen.page.evaluate(() =>
    JSON.stringify({ ...sessionStorage, ...localStorage }),
  )
  assert.doesNotMatch(kept + (await readFiles(ellen.page)), /seats/)
})

test('what typing hides comes back after a press that ends over a frame', async () => {
  const { page, field } = await openComments(await app.openSignedIn({ ...TABLET, path }))
  await page.evaluate(() => {
    const frame = document.createElement('iframe')
    Object.assign(frame, { sandbox: 'allow-scripts', srcdoc: 'Notes' })
    frame.style.cssText = 'position: fixed; top: 300px; left: 0; width: 200px; height: 100px'
    document.body.append(frame)
  })
  const foot = page.getByText(/^Created by/).first()
  await foot.waitFor()
  await field.click()
  await foot.waitFor({ state: 'detached' })
  await page.mouse.move(400, 250)
  await page.mouse.down()
  await page.mouse.move(100, 350, { steps: 5 })
  await page.mouse.up()
  await page.mouse.move(400, 350, { steps: 5 })
  await foot.waitFor()
})

test('a mouse selects the words of a comment, and turns no page', async () => {
  const desk = { ...TABLET, hasTouch: false, isMobile: false }
  const { page, text } = await openComments(await app.openSignedIn({ ...desk, path }))
  const { x = 0, y = 0 } = (await text('Good idea').boundingBox()) ?? {}
  await page.mouse.move(x + 1, y + 8)
  await page.mouse.down()
  await page.mouse.move(x + 120, y + 8, { steps: 5 })
  await page.mouse.up()
  assert.match(await page.evaluate(() => String(getSelection())), /Good idea/)
  assert.equal((await text('Good idea').boundingBox())?.x, x)
})

test('comments that turn out longer than expected leave what one reads in its place', async () => {
  const path = `/tasks/${taskId('autumn', 'Order oak for the first thirty tables')}`
  const ellen = await TestClient.signIn(app.service)
  const long = 'Another line\n'.repeat(150)
  const texts = Array.from({ length: 40 }, (_, at) => (at % 3 ? 'Yes' : `No. ${at}\n${long}`))
  const comments = texts.map((text, at) => ({ _id: `${at}`, addedBy: ellen.userId, text }))
  await ellen.send(
    update('TASK', path.slice('/tasks/'.length), (patches) => {
      for (const comment of comments) patches.add('comments', comment)
    }),
  )
  const { page, text } = await openComments(await app.openSignedIn({ path }))
  const oldest = text('No. 0')
  await page.mouse.move(200, 500)
  while (!(await oldest.isVisible())) {
    await page.mouse.wheel(0, 100_000)
    await waitUntilQuiet(page)
  }
  // Those above it have never been drawn.
  const before = await oldest.evaluate((each) => {
    each.style.scrollMarginTop = '300px'
    each.scrollIntoView()
    return each.getBoundingClientRect().top
  })
  await waitUntilQuiet(page)
  const after = await oldest.evaluate((each) => each.getBoundingClientRect().top)
  assert.ok(Math.abs(after - before) <= 1, `It stood at ${before}, and now at ${after}`)
})
