import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { itemId } from '../service/demo/createWhiteboard'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import type { DocumentRecord } from '../service/entities/records'
import { putFinger } from './helpers/finger'
import { startApp, TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'
import { waitForNews } from './helpers/waitForNews'

const WINDOW = documentId('window')

const app = testApp(() =>
  startApp({
    addData: ({ store }) => {
      const board = store.get('PROJECT_BOARD', WINDOW) as DocumentRecord
      const members = board.members.map((member) =>
        member.userId === userId('priya')
          ? { ...member, permissionGroup: 'READ_ONLY' as const }
          : member,
      )
      store.put('PROJECT_BOARD', { ...board, members })
    },
  }),
)

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

test('a new whiteboard gets a member, who works on it until she is taken out', async () => {
  const desk = { hasTouch: false, isMobile: false }
  const ellen = await app.openSignedIn({ path: '/whiteboards/new', ...desk })
  const priya = await app.openSignedIn({ path: '/whiteboards/all', login: secondLogin, ...TABLET })
  await field(ellen, 'Whiteboard name').press('Enter')
  await press(ellen, 'OK')
  await field(ellen, 'Whiteboard name').and(ellen.locator(':focus')).waitFor()
  await ellen.keyboard.type(' Mill ')
  await press(ellen, 'Create whiteboard')
  await ellen.waitForURL(/whiteboards\/[\da-f-]{36}$/)
  const settings = `${ellen.url()}/settings`
  await ellen.goto(settings)
  await press(ellen, 'Add Members')
  await ellen.getByRole('checkbox', { name: /Priya/ }).click()
  await press(ellen, 'DONE')
  await ellen.getByRole('button', { name: 'Priya Nair' }).waitFor()
  await priya.getByText('Mill', { exact: true }).waitFor()
  await priya.goto(settings)

  // Both write at the same time.
  await field(ellen, 'Whiteboard name').press('End')
  await ellen.keyboard.type(' wheel')
  await field(priya, 'Description').fill('Everything that turns')
  await field(priya, 'Whiteboard name').fill('Water')
  await field(priya, 'Description').focus()
  const words = 'Everything that turns'
  await soon(async () => assert.equal(await field(ellen, 'Description').inputValue(), words))
  assert.equal(await field(ellen, 'Whiteboard name').inputValue(), 'Mill wheel')
  await field(ellen, 'Whiteboard name').blur()
  await priya.waitForFunction(() => document.querySelector('input')?.value === 'Mill wheel')

  await press(ellen, 'Priya Nair')
  await press(ellen, 'Permission level, Default')
  await ellen.getByRole('radio', { name: 'Read Only' }).click()
  await priya.getByText('You will not be able to make any changes.').waitFor()
  await press(priya, 'Archive whiteboard')
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()

  await press(ellen, 'Remove member')
  await press(ellen, 'OK')
  await priya.getByText('Recently opened').waitFor()
  await ellen.getByText('Whiteboard options').waitFor()
  await ellen.getByRole('button', { name: 'Priya Nair' }).waitFor({ state: 'detached' })
  await press(ellen, 'Delete whiteboard')
  await press(ellen, 'Yes, delete Whiteboard')
  await ellen.getByText('Recently opened').waitFor()
})

test('who may only read sees what is said and noted, and reacts to it', async () => {
  const open = (page: string) => `/whiteboard/${page}/${WINDOW}/${itemId('window', 'lamp')}`
  const ellen = await app.openSignedIn({ path: open('comments') })
  const priya = await app.openSignedIn({ path: '/notifications', login: secondLogin, ...TABLET })
  await field(ellen, 'Add comment').click()
  await ellen.keyboard.type('Warm enough? @pri')
  await press(ellen, 'Priya Nair')
  await press(ellen, 'Send')
  await waitForNews(priya, /mentioned you in/)
  await priya.goto(new URL(open('comments'), priya.url()).href)
  await priya.getByText('@Priya Nair').waitFor()
  await press(priya, 'Add comment')
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
  await press(priya, 'OK')
  await press(priya, 'Add reaction')
  await priya.getByRole('searchbox').fill('thumbs')
  await priya.getByRole('searchbox').press('Enter')
  await ellen.getByRole('button', { name: '👍 1' }).waitFor()
  // It has also been taken by the service.
  await priya.reload()
  await priya.getByRole('button', { name: '👍 1' }).waitFor()

  await ellen.goto(new URL(open('notes'), ellen.url()).href)
  await priya.goto(new URL(open('notes'), priya.url()).href)
  await priya.frameLocator('iframe[title="Notes"]').locator('main').waitFor()
  await press(ellen, 'Edit notes')
  await priya.getByText('Ellen Marsh is editing').waitFor()
  const editor = ellen.frameLocator('iframe[title="Edit notes"]')
  await editor.getByRole('textbox', { name: 'Notes' }).pressSequentially('40 watts')
  // Browsers ignore presses on a frame that has just moved.
  await waitUntilQuiet(ellen)
  await ellen.waitForTimeout(600)
  await editor.getByRole('button', { name: 'Done', exact: true }).click()
  await priya.frameLocator('iframe[title="Notes"]').getByText('40 watts').waitFor()
  await priya.getByText('Ellen Marsh is editing').waitFor({ state: 'detached' })
  assert.equal(await priya.getByRole('button', { name: 'Edit notes' }).count(), 0)
})

test('on the whiteboard itself, who may only read moves, adds and changes nothing but likes', async () => {
  const path = `/whiteboards/${WINDOW}`
  const ellen = await app.openSignedIn({ path, ...TABLET })
  const priya = await app.openSignedIn({ path, login: secondLogin, ...TABLET })
  const find = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first()
  const settle = () => priya.waitForTimeout(700)
  const refuse = async () => {
    await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
    await press(priya, 'OK')
    await priya.getByRole('alertdialog').waitFor({ state: 'detached' })
    await settle()
  }
  const CHAIR = 'The reading chair'
  await Promise.all([ellen, priya].map((page) => find(page, CHAIR).waitFor()))
  await priya.getByText('You will not be able to make any changes.').waitFor()
  await settle()
  const readBoard = (page: Page) =>
    page.locator('[role="button"][aria-pressed]').evaluateAll((items) =>
      items.map((item) => {
        const { x, y, width, height } = item.getBoundingClientRect()
        return [item.getAttribute('aria-label'), ...[x, y, width, height].map(Math.round)].join()
      }),
    )
  const before = await readBoard(ellen)

  const finger = await putFinger(priya)
  const box = (await find(priya, CHAIR).boundingBox()) ?? assert.fail()
  const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  await finger.hold(middle)
  await finger.move({ x: middle.x + 60, y: middle.y + 150 })
  await finger.lift()
  await settle()

  await find(priya, CHAIR).focus()
  await priya.keyboard.press('Enter')
  const bar = priya.getByRole('toolbar', { name: 'Item' })
  await bar.waitFor()
  await settle()
  for (const name of ['Style', 'Edit', 'Pin', 'Lock', 'Delete']) {
    await bar.getByRole('button', { name }).click()
    await refuse()
  }
  await bar.getByRole('button', { name: 'Like' }).click()
  await find(ellen, 'Likes: 1').waitFor()
  await priya.keyboard.press('Escape')
  await settle()
  await press(priya, 'Add')
  await refuse()

  await ellen.waitForTimeout(1500)
  assert.deepEqual(await readBoard(ellen), before)
})
