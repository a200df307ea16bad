/*
 * Checks that unsent text survives a killed tab, is dropped when a form is left on purpose, and
 * can be rescued when someone else deletes what it belonged to. A table of places says how to
 * reach the fields that keep a draft, and the tests share it. They run against the app with its
 * demo data, and in the last test a second person signs in through a client of their own to delete
 * things. Drafts are stored shortly after the typing pauses, so the waits before a page is left or
 * killed are part of what is tested.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { workshop } from '../service/demo/chats/workshop'
import { branchId } from '../service/demo/createMap'
import { demoId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { chatPath } from './helpers/chats'
import { testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp()

const task = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`

const openTab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).click()

/**
 * Where a text can be typed: the address, the steps from there to the field, and the field's
 * accessible name. Without `open`, the field is on the page from the start.
 */
interface Place {
  path: string
  open?: (page: Page) => Promise<unknown>
  field: string | RegExp
  /** The button that brings a file along. */
  attach?: string
}

/**
 * The keys are also typed as part of the drafts, so a text that turns up in the wrong place is
 * noticed. "half of a branch" at the end of a field can't be mistaken for "half of a branch on the
 * map".
 */
const places: Record<string, Place> = {
  comment: {
    path: task,
    open: (page) => openTab(page, 'Comment'),
    field: 'Add comment',
    attach: 'Add files to the comment',
  },
  answer: {
    path: '/notifications',
    open: async (page) => {
      const reply = page.getByRole('button', { name: 'Reply', exact: true }).first()
      const left = page.getByRole('textbox', { name: 'Add comment' })
      // On the second visit the field may already be open because of its draft. Whichever of the
      // two appears first ends the wait, and "Reply" is pressed only when there is no field yet.
      await reply.or(left).first().waitFor()
      if ((await left.count()) === 0) await reply.click()
    },
    field: 'Add comment',
  },
  'checklist item': {
    path: task,
    open: (page) => openTab(page, 'List'),
    field: 'Add checklist item',
  },
  message: { path: chatPath(workshop), field: /^Message /, attach: 'Add attachment' },
  branch: {
    path: `/branches/${branchId('opening', 'Guests')}`,
    open: async (page) => {
      await openTab(page, /^Children/)
      await press(page, 'Add a branch')
    },
    field: 'Type to add a branch',
  },
  'branch on the map': {
    path: `/mindmaps/${documentId('opening')}`,
    open: async (page) => {
      await page.getByRole('button', { name: 'Opening Day', exact: true }).press('Enter')
      await press(page, 'Add a branch on the right')
    },
    field: 'Branch name',
  },
  idea: { path: `/mindmaps/${documentId('opening')}/idea-bank`, field: 'New idea...' },
  'new task': {
    path: `/projects/${documentId('autumn')}`,
    open: async (page) => {
      await press(page, 'Add tasks')
      await page.getByRole('menuitem', { name: 'New Task' }).click()
    },
    field: 'Task name',
  },
  'new category': {
    path: `/projects/${documentId('autumn')}`,
    open: async (page) => {
      await press(page, 'Add tasks')
      await page.getByRole('menuitem', { name: 'New Category' }).click()
    },
    field: 'Category name',
  },
  'category name': {
    path: `/projects/${documentId('autumn')}`,
    open: (page) => press(page, 'Edit Design'),
    field: 'Category name',
  },
  'task name': {
    path: task,
    open: (page) => press(page, 'Sketch the reading chair'),
    field: 'Task name',
  },
  tag: { path: task, field: 'Add a tag' },
  'new board': { path: '/projects/new', field: 'Task Board name' },
  invitation: { path: '/invite', field: 'Enter email address' },
  reminder: {
    path: task,
    open: async (page) => {
      await press(page, 'Add reminder')
      // The notes can be reached only after both dialogs, the date and then the time, are
      // confirmed.
      for (const wheels of ['Date', 'Time']) {
        await page.getByRole('dialog', { name: wheels }).getByRole('button', { name: 'OK' }).click()
      }
    },
    field: 'Notes',
  },
}

async function attachFile(page: Page, button: string): Promise<void> {
  await press(page, button)
  // Waiting starts before the press that opens the chooser, as the event would be missed
  // afterwards. It is awaited two lines further down.
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Pick a document...')
  const [mimeType, buffer] = ['text/plain', Buffer.from('41 cm')]
  await (await chooser).setFiles({ name: 'plan.txt', mimeType, buffer })
}

/** The tab ends without a word to the page, and the app is opened again. */
async function killTab(page: Page): Promise<Page> {
  const crash = page.waitForEvent('crash')
  const session = await page.context().newCDPSession(page)
  // The answer isn't awaited, since a crashed page may not give one, and a rejection is swallowed.
  // The crash event tells when the tab is gone.
  session.send('Page.crash').catch(() => {})
  await crash
  // The new tab belongs to the same context and therefore shares the storage of the killed one.
  const next = await page.context().newPage()
  await next.goto(page.url())
  return next
}

test('what was typed in a tab that is killed is there again, with its files', async () => {
  let page = await app.openSignedIn()
  // Reads `page` when it is called, so after the kill the same function works on the new tab.
  const open = async ({ path, open, field }: Place) => {
    await page.goto(new URL(path, page.url()).href)
    await open?.(page)
    return page.getByRole('textbox', { name: field }).first()
  }
  const waitForFile = () =>
    page.getByRole('listitem', { name: 'plan.txt' }).getByText('Done').waitFor()
  for (const [name, place] of Object.entries(places)) {
    const field = await open(place)
    // Some fields already hold a name. The cursor goes to its end, and the draft then reads
    // "Sketch the reading chairhalf of a task name", which is why only the end is compared later.
    await field.press('End')
    await page.keyboard.type(`half of a ${name}`)
    if (!place.attach) continue
    await attachFile(page, place.attach)
    await waitForFile()
  }
  // The last one is stored when the typing pauses.
  await page.waitForTimeout(1000)
  page = await killTab(page)
  for (const [name, place] of Object.entries(places)) {
    const field = await open(place)
    // The field can be there before its draft is, so its value is read repeatedly.
    await soon(async () => assert.match(await field.inputValue(), RegExp(`half of a ${name}$`)))
    if (place.attach) await waitForFile()
  }
})

test('whoever leaves the form for a new board or category by “Back” finds it empty the next time', async () => {
  const page = await app.openSignedIn({ path: '/projects/all' })
  const { path = '', open, field: category = '' } = places['new category'] ?? {}
  // Types a name, leaves by "Back" and returns the locator. A locator looks its element up anew,
  // so the caller can use it to read the form that is opened next.
  const fill = async (field: string | RegExp) => {
    const name = page.getByRole('textbox', { name: field })
    await name.fill('Not this one')
    // Going from a wide window to a tall one and back to neither may lose the text, even if the
    // layout changes with the shape.
    for (const [width, height] of [
      [1200, 800],
      [800, 1200],
    ] as const)
      await page.setViewportSize({ width, height })
    assert.equal(await name.inputValue(), 'Not this one')
    await page.goBack()
    // Were the old form still there, the caller could read its field instead of the new one's.
    await name.waitFor({ state: 'detached' })
    return name
  }

  await press(page, 'New Task Board')
  const template = page.getByRole('combobox', { name: 'Template' })
  await template.click()
  await page.getByRole('option', { name: 'Product Launch' }).click()
  await template.getByText('Product Launch').waitFor()
  // Only what was written outlives the page.
  await page.reload()
  // The template was chosen but nothing was typed, so the choice is gone after the reload.
  await template.getByText('No template').waitFor()
  const board = await fill('Task Board name')
  await press(page, 'New Task Board')
  assert.equal(await board.inputValue(), '')

  await page.goto(new URL(path, page.url()).href)
  await open?.(page)
  const name = await fill(category)
  await open?.(page)
  assert.equal(await name.inputValue(), '')
})

test('what was typed on something that others delete meanwhile can be copied, once', async () => {
  let page = await app.openSignedIn()
  const priya = await TestClient.signIn(app.service, secondLogin.email)
  // Kept from the start, because the addresses of later pages change and one page is closed on the
  // way.
  const home = new URL('/', page.url()).href
  // What changes is stored then. Before that, the page asks before it goes.
  const store = () => page.waitForTimeout(600)
  // Leaves the text stored on both sides: the wait before goto() settles earlier typing, so that
  // no question holds up the navigation, and the one after fill() settles this text.
  const write = async ({ path, open, field }: Place, text: string) => {
    await store()
    await page.goto(new URL(path, home).href)
    await open?.(page)
    await page.getByRole('textbox', { name: field }).first().fill(text)
    await store()
  }
  // Deletes as the other person, through the service, so the open page has to learn of it by
  // itself.
  const remove = (type: 'TASK' | 'PAPER_ITEM' | 'PROJECT', id: string) =>
    priya.send(update(type, id, (patches) => patches.update('deleted', true)))
  const title = () => page.getByText('You were writing this somewhere that’s no longer available')

  await write(places.comment as Place, 'Of ash')
  await page.goto(new URL('/projects/new', home).href)
  const name = page.getByRole('textbox', { name: 'Task Board name' })
  // The user is busy in another form when the message comes. The cursor has to stay there, so that
  // the "l" typed after copying makes "Wall".
  await name.fill('Wal')
  await remove('TASK', taskId('autumn', 'Sketch the reading chair'))
  await title().waitFor()
  await page.getByText('Of ash').waitFor()
  await press(page, 'Copy text')
  await title().waitFor({ state: 'detached' })
  // This browser refuses its clipboard, and what is copied without it mustn't take the cursor away.
  await waitUntilQuiet(page)
  await page.keyboard.type('l')
  assert.equal(await name.inputValue(), 'Wall')

  const path = `/projects/${documentId('shop')}`
  const rename = { path, open: (page: Page) => press(page, 'Edit To do'), field: 'Category name' }
  await write(rename, 'Before')
  // Typed without a wait for storing, and yet the message has to show the whole text, "Before the
  // opening".
  await page.keyboard.type(' the opening')
  await priya.send(
    update('GROUP', demoId('category shop To do'), (group) => group.update('archived', true)),
  )
  await page.getByText('Before the opening').waitFor()
  await press(page, 'Copy text')

  // Takes the steps for a new task but goes to the shop's board. That board is then deleted while
  // it is still open, which has a message of its own.
  await write({ ...(places['new task'] as Place), path }, 'Measure the window')
  await remove('PROJECT', documentId('shop'))
  await page.getByText('What you were writing here wasn’t sent').waitFor()
  await page.getByText('Measure the window').waitFor()
  await press(page, 'Copy text')

  await write(places.branch as Place, 'The press')
  const context = page.context()
  // The branch is deleted while no page is open, so the next page has to find the orphaned text
  // when it starts.
  await page.close()
  await remove('PAPER_ITEM', branchId('opening', 'Guests'))
  page = await context.newPage()
  await page.goto(home)
  await page.getByText('The press').waitFor()
  await press(page, 'Discard')
  // The discarding has to be stored before the reload, or the text could come back.
  await store()
  await page.reload()
  await page.getByRole('heading').first().waitFor()
  // count() doesn't wait, so a message that came late would go unnoticed without this pause.
  await page.waitForTimeout(4000)
  assert.equal(await title().count(), 0)
})
