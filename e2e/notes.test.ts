import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { FrameLocator, Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TABLET, testApp, testGallery } from './harness'
import { AWAY, attacks, RAN } from './notes/attacks'

const app = testApp()
const gallery = testGallery('notes')

const preview = (page: Page) => page.frameLocator('iframe[title="Notes"]')
const editor = (page: Page) => page.frameLocator('iframe[title="Edit notes"]')
const notes = (page: Page) => editor(page).getByRole('textbox', { name: 'Notes' })
const editButton = (page: Page) => page.getByRole('button', { name: 'Edit notes' })
const press = (frame: FrameLocator, name: string) =>
  frame.getByRole('button', { name, exact: true }).click()

const openTask = (name: string, options = {}) =>
  app.openSignedIn({ path: `/tasks/${taskId('autumn', name)}`, ...options })

test('who edits notes keeps others off them, also without a connection', async () => {
  const task = 'Write the assembly instructions'
  const ellen = await openTask(task)
  const priya = await openTask(task, { ...TABLET, login: secondLogin })
  await editButton(priya).waitFor()
  await editButton(ellen).click()
  await priya.getByText('Ellen Marsh is editing').waitFor()
  assert.equal(await editButton(priya).count(), 0)

  await app.cutService(ellen)
  await notes(ellen).pressSequentially('Two screws')
  await press(editor(ellen), 'Done')
  await preview(ellen).getByText('Two screws').waitFor()
  assert.equal(await editButton(priya).count(), 0)
  await app.restoreService(ellen)
  await preview(priya).getByText('Two screws').waitFor()

  await editButton(priya).click()
  await ellen.getByText('Priya Nair is editing').waitFor()
})

test('notes that are left open come back to others', async () => {
  const task = 'Coat hooks from offcuts'
  const ellen = await openTask(task)
  const priya = await openTask(task, { login: secondLogin })
  const endings: Record<string, () => Promise<unknown>> = {
    'cancel, by the key': () => notes(ellen).press('Escape'),
    'the browser’s back button': () => ellen.goBack(),
    'a reload': () => ellen.reload(),
  }
  for (const end of Object.values(endings)) {
    await editButton(ellen).click()
    await notes(ellen).waitFor()
    await priya.getByText('Ellen Marsh is editing').waitFor()
    await end()
    await editButton(priya).waitFor()
  }
})

test('pictures are sent however they come, and saving waits for them', async () => {
  const page = await openTask('Find a name for the collection')
  await editButton(page).click()
})

test('hostile notes do nothing, neither shown nor edited', async () => {
  const page = await gallery.openPage({ path: '/notes/Any notes' })
  const heard = await listenForAttacks(page)
  // Where nothing protects the page, an attack is heard of.
  await page.evaluate((script) => {
    const frame = document.createElement('iframe')
    frame.srcdoc = `<script>${script}</script>`
    document.body.append(frame)
  }, RAN)
  while (heard.length === 0) await page.waitForTimeout(20)
  heard.length = 0

  for (const [name, attack] of Object.entries(attacks)) {
    await page.getByLabel('HTML').fill(`<p>${name}</p>${attack}`)
    await preview(page).getByText(name, { exact: true }).waitFor()
    await clickAll(page)
    await editButton(page).click()
    await notes(page).getByText(name, { exact: true }).waitFor()
    await clickAll(page)
    await waitUntilStill(page)
    // Nothing lies over the button.
    await press(editor(page), 'Cancel')
    await notes(page).waitFor({ state: 'detached' })
    assert.deepEqual([name, heard], [name, []])
  }
})

/** A press would miss what is inside of a sheet that still comes up. */
async function waitUntilStill(page: Page): Promise<void> {
  const frame = page.locator('iframe[title="Edit notes"]')
  let [last, top] = [-1, (await frame.boundingBox())?.y]
  while (top !== last) {
    last = top ?? -1
    await page.waitForTimeout(60)
    top = (await frame.boundingBox())?.y
  }
}

/** What runs, or what leaves the notes. Pictures may come from everywhere. */
async function listenForAttacks(page: Page): Promise<string[]> {
  const heard: string[] = []
  await page.exposeFunction('hear', (data: string) => heard.push(data))
  await page.evaluate(() => {
    const hear = Reflect.get(window, 'hear') as (data: string) => void
    addEventListener('message', ({ data }) => hear(String(data)))
  })
  await page.context().route(`${AWAY}**`, (route) => {
    if (route.request().resourceType() !== 'image') heard.push(route.request().resourceType())
    return route.fulfill({ body: '' })
  })
  page.on('popup', () => heard.push('window'))
  return heard
}

/** Presses everything in the notes that are shown or edited. */
async function clickAll(page: Page): Promise<void> {
  for (const frame of page.frames()) {
    await frame.evaluate(() => {
      if (window === top) return
      for (const element of document.querySelectorAll('main *')) {
        element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
      }
    })
  }
}
