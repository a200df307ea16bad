import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { demoLogin, secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp()

const signIn = ({ email }: { email: string }) => {
  return TestClient.signIn(app.service, email)
}

const path = '/notifications'

const findButton = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()

const press = (page: Page, name: string) => findButton(page, name).click()

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

const findText = (page: Page, text: string) => page.getByText(text).filter({ visible: true })

test('a notification arrives, is opened, answered and dismissed, and stays so', async () => {
  const chair = taskId('autumn', 'Sketch the reading chair')
  const page = await app.openSignedIn({ path })
  const priya = await signIn(secondLogin)
  await page.getByRole('button', { name: 'Dismiss', exact: true }).first().waitFor()
  const comment = {
    _id: 'deep',
    addedBy: priya.userId,
    addedAt: new Date().toISOString(),
    text: 'The seat is too deep',
  }
  await priya.send(update('TASK', chair, (patches) => patches.add('comments', comment)))

  const banner = page.getByRole('button', { name: 'New updates available' })
  await banner.waitFor()
  assert.equal(await findText(page, comment.text).count(), 0)
  await banner.dblclick()
  await findText(page, comment.text).waitFor()
  await findButton(page, 'Reply').dblclick()
  await page.keyboard.type('Four centimetres')
  await page.reload()
  // It takes nobody's focus.
  const answer = page.getByRole('textbox', { name: 'Add comment' })
  await answer.press('End')
  await page.keyboard.type(' less?')
  await findButton(page, 'Send').dblclick()
  await findText(page, 'Posted successfully').waitFor()
  await findText(page, 'Sketch the reading chair').first().click()
  await page.getByRole('tab', { name: 'Notes' }).waitFor()
  await page.goBack()
  await findText(page, comment.text).waitFor()

  const crosses = page.getByRole('button', { name: 'Dismiss', exact: true })
  await crosses.first().dblclick()
  await findText(page, comment.text).waitFor({ state: 'detached' })
  await waitUntilQuiet(page)
  await page.reload()
  await crosses.first().waitFor()
  assert.equal(await findText(page, comment.text).count(), 0)
  await openTab(page, 'Dismissed')
  await findText(page, comment.text).waitFor()
  assert.equal(await crosses.count(), 0)
  await page.reload()
  await findText(page, comment.text).waitFor()
  const { body } = await priya.call('GET', `/api/v2/tasks?taskIds[]=${chair}`)
  assert.match(body.tasks[0].comments.at(-1).text, /Four centimetres less/)
})

test('whoever comes back reads on, and the bell leads to what is new', async () => {
  const page = await app.openSignedIn({ path })
  const priya = await signIn(secondLogin)
  const banner = page.getByText('New updates available')
  const getTop = async (card: Locator) => Math.round((await card.boundingBox())?.y ?? assert.fail())
  await findButton(page, 'Dismiss').waitFor()
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, 1500)
  await waitUntilQuiet(page)
  const cards = page.getByRole('button', { name: 'Dismiss', exact: true })
  const card = cards.nth(Math.floor((await cards.count()) / 2))
  const top = await getTop(card)

  const chat = page.getByRole('button', { name: /^Chat/ }).filter({ visible: true })
  await chat.click()
  await page.waitForURL('**/chat')
  const addedAt = new Date().toISOString()
  const comment = { _id: 'wide', addedBy: priya.userId, addedAt, text: 'Make it wider' }
  const chair = taskId('autumn', 'Sketch the reading chair')
  await priya.send(update('TASK', chair, (patches) => patches.add('comments', comment)))
  const bell = page.getByRole('button', { name: /^Notifications/ }).filter({ visible: true })
  await banner.waitFor({ state: 'attached' })
  await page.goBack()
  await banner.waitFor()
  await soon(async () => assert.equal(await getTop(card), top))
  await chat.click()
  await bell.click()
  await findText(page, comment.text).waitFor()
  assert.equal(await banner.count(), 0)
})

test('the keyboard comes back next to an invitation that has gone, not to one further down', async () => {
  const page = await app.openSignedIn({ path, viewport: { width: 1180, height: 820 } })
  const invitations = page.getByRole('button', { name: 'View invite' })
  await invitations.waitFor()
  await page.keyboard.press('Tab')
  await invitations.evaluate((button) => button.focus({ preventScroll: true }))
  await page.mouse.move(500, 500)
  await page.mouse.wheel(0, 400)
  await invitations.nth(1).waitFor()
  await page.keyboard.press('Enter')
  await page.waitForURL('**/chat/*')
  const gone = page.locator('[role="article"]', { hasText: 'Marco Bellini' })
  await gone.waitFor({ state: 'detached' })
  await page.goBack()
  const next = page.getByRole('article').filter({ hasText: 'Cinnamon buns' })
  await next.locator(':focus').waitFor()
})

test('a task leaves the inbox for a board', async () => {
  const task = taskId('inbox', 'Question about a broken chair leg')
  const page = await app.openSignedIn({ path })
  await press(page, 'Move Task')
  const dialog = page.getByRole('dialog', { name: 'New Task in Inbox' })
  await dialog.waitFor()
  await page.goBack()
  await dialog.waitFor({ state: 'detached' })
  // A press that follows another one at once doesn't count.
  await page.waitForTimeout(500)
  await press(page, 'Move Task')
  await dialog.getByRole('combobox', { name: 'Task Board' }).click()
  await page.getByRole('option', { name: 'Autumn Collection' }).click()
  await dialog.getByRole('button', { name: 'MOVE TASK' }).dblclick()
  await dialog.waitFor({ state: 'detached' })
  const ellen = await signIn(demoLogin)
  const { body } = await ellen.call('GET', `/api/v2/tasks?taskIds[]=${task}`)
  assert.equal(body.tasks[0].projectId, documentId('autumn'))
})

test('at the browser’s largest zoom there is room to read, and the buttons come when one scrolls', async () => {
  const page = await app.openSignedIn({ path, viewport: { width: 320, height: 225 } })
  const isInView = async (button: Locator) => {
    const { y, height } = (await button.boundingBox()) ?? assert.fail()
    return y >= 0 && y + height <= 225
  }
  const cross = findButton(page, 'Dismiss')
  await cross.waitFor()
  assert.ok(await isInView(cross))
  await page.mouse.move(100, 30)
  await page.mouse.wheel(0, 400)
  await soon(async () => assert.ok(await isInView(findButton(page, 'DISMISS ALL'))))
})

test('all can be dismissed without a network, for good', async () => {
  const page = await app.openSignedIn({ path })
  const ellen = await signIn(demoLogin)
  const countNew = async () => {
    const { body } = await ellen.call('GET', '/api/v2/notifications?dismissed=false')
    return body.notifications.length
  }
  await page.getByRole('button', { name: 'Dismiss', exact: true }).first().waitFor()
  await app.cutService(page)
  await press(page, 'DISMISS ALL')
  const nothing = findText(page, 'No New Notifications')
  await nothing.waitFor()
  assert.ok(await page.getByRole('button', { name: 'DISMISS ALL' }).isDisabled())
  await page.reload()
  await nothing.waitFor()
  assert.notEqual(await countNew(), 0)
  await app.restoreService(page)
  while ((await countNew()) > 0) await page.waitForTimeout(200)
  await waitUntilQuiet(page)
  await nothing.waitFor()
  await page.reload()
  await nothing.waitFor()
})

test('nothing goes that the user hasn’t seen: what is new on a card comes up first', async () => {
  const page = await app.openSignedIn({ path })
  const priya = await signIn(secondLogin)
  const nothing = findText(page, 'No New Notifications')
  await nothing.waitFor()
  const write = async (text: string) => {
    const addedAt = new Date().toISOString()
    const comment = { _id: text, addedBy: priya.userId, addedAt, text }
    const chair = taskId('autumn', 'Sketch the reading chair')
    await priya.send(update('TASK', chair, (patches) => patches.add('comments', comment)))
  }
  await write('Too wide')
  await findText(page, 'Too wide').waitFor()
  for (const [button, text] of [
    ['Dismiss', 'Too low'],
    ['DISMISS ALL', 'Too late'],
  ] as const) {
    await write(text)
    await findButton(page, 'New updates available').waitFor()
    await press(page, button)
    await findText(page, text).waitFor()
  }
  await press(page, 'Dismiss')
  await nothing.waitFor()
})

test('a card that another device dismisses stays for whoever is answering in it, until the answer is sent', async () => {
  const [ellen, priya] = await Promise.all([signIn(demoLogin), signIn(secondLogin)])
  for (const task of ['Order oak for the first thirty tables', 'Sketch the reading chair']) {
    const addedAt = new Date().toISOString()
    const comment = { _id: task, addedBy: priya.userId, addedAt, text: 'Has it arms?' }
    const id = taskId('autumn', task)
    await priya.send(update('TASK', id, (patches) => patches.add('comments', comment)))
  }
  const page = await app.openSignedIn({ path })
  await press(page, 'Reply')
  await page.keyboard.type('Yes, ')
  const { body } = await ellen.call('GET', '/api/v2/notifications?dismissed=false')
  const ids: string[] = body.notifications.map(({ _id }: { _id: string }) => _id)
  for (const id of ids) {
    await ellen.send(update('NOTIFICATION', id, (patches) => patches.update('dismissed', true)))
  }
  const crosses = page.getByRole('button', { name: 'Dismiss', exact: true })
  await soon(async () => assert.equal(await crosses.count(), 1))
  await page.keyboard.type('of oak')
  assert.match(await page.locator(':focus').inputValue(), /Yes, of oak$/)
  await page.getByRole('combobox', { name: 'My Planner' }).click()
  await page.getByRole('option', { name: 'Soon' }).click()
  await press(page, 'Send')
  await findText(page, 'No New Notifications').waitFor()
})

test('an answer that was begun stays in sight when others write on', async () => {
  const page = await app.openSignedIn({ path })
  const priya = await signIn(secondLogin)
  const write = async (text: string) => {
    const comment = { _id: text, addedBy: priya.userId, addedAt: new Date().toISOString(), text }
    const id = taskId('shop', 'Choose the colour of the front door')
    await priya.send(update('TASK', id, (patches) => patches.add('comments', comment)))
  }
  await write('Green?')
  await findText(page, 'Green?').waitFor()
  await press(page, 'Reply')
  await page.keyboard.type('Rather')
  for (const text of ['Or red?', 'Or blue?']) await write(text)
  await findButton(page, 'New updates available').waitFor()
  await waitUntilQuiet(page)
  await press(page, 'New updates available')
  await findText(page, 'Or blue?').waitFor()
  const answer = page.getByRole('textbox', { name: 'Add comment' })
  await answer.press('End')
  await page.keyboard.type(' red')
  await page.reload()
  await soon(async () => assert.match(await answer.inputValue(), /Rather red$/))
})
