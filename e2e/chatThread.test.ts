/*
 * Checks how a long thread scrolls and how it marks what is new. Movement is measured on one
 * message near the middle of the window before and after an action, once the page has come to
 * rest. The tests write from one window and watch another, where the reader is either at the end,
 * further up, or not in the chat at all. The marks for new messages are followed over two devices
 * of one person, and over a message that arrives late.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import type { PersonKey } from '../service/demo/team'
import { addLargeChat, getLargeChatName } from '../service/testing/addLargeChat'
import { chatPath, inChat, openChat } from './helpers/chats'
import { PHONE, startApp, TABLET, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'

/**
 * Used for making the chat and for its name, so both have to take it from here. It must be large
 * enough that the older messages aren't all loaded at first.
 */
const MESSAGES = 120
const app = testApp(() => startApp({ addData: (context) => addLargeChat(context, MESSAGES) }))

const members: PersonKey[] = ['ellen', 'priya', 'tomas', 'grace']
const large = chatPath({ key: getLargeChatName(MESSAGES), members })

/** How far a message in the middle of the window moves meanwhile: down is more. */
async function measureMove(page: Page, act: () => Promise<unknown>): Promise<number> {
  // Holds on to the element itself. A locator would search again after the action and could find
  // another row, now that messages have come in. In a window 900 high, it is the first row that
  // begins below 300.
  const row = await page.evaluateHandle(() => {
    const rows = [...document.querySelectorAll('[role=article]')]
    return rows.find((each) => each.getBoundingClientRect().top > innerHeight / 3) as Element
  })
  const getTop = () => row.evaluate((each) => each.getBoundingClientRect().top)
  const before = await getTop()
  await act()
  await waitUntilQuiet(page)
  // A row that stood at 250 and now stands at 550 gives 300, so scrolling up gives positive
  // numbers.
  return Math.round((await getTop()) - before)
}

const isInView = (page: Page, text: string) =>
  page
    .getByText(text)
    .first()
    .evaluate((each) => {
      // Wholly in view means below the top edge and above the field one writes in, which would
      // cover it. Without a field, the bottom of the window is the limit.
      const { top, bottom } = each.getBoundingClientRect()
      const field = document.querySelector('textarea')?.getBoundingClientRect()
      return top > 0 && bottom <= (field?.top ?? innerHeight)
    })

test('a thread keeps the place of what one reads, and follows new messages at its end', async () => {
  const ellen = await openChat(app, 'ellen', large, TABLET)
  const priya = await openChat(app, 'priya', large)
  const { page } = ellen
  await waitUntilQuiet(page)
  assert.ok(await isInView(page, `Message ${MESSAGES}:`))

  // The wheel turns what lies under the mouse, so it has to be over the thread first.
  await page.mouse.move(500, 350)
  const turn = () => measureMove(page, () => page.mouse.wheel(0, -300))
  const moves = [await turn()]
  const arrive = async () => {
    await priya.say('The van is here')
    // Waits for the message to be in the page, not in view, since the reader is further up by now.
    await ellen.text('The van is here').waitFor({ state: 'attached' })
  }
  assert.equal(await measureMove(page, arrive), 0)
  // Eleven more turns make twelve, or 3600 pixels. Older messages that load above on the way must
  // not push the rows, so each turn has to move them by its own 300.
  while (moves.length < 12) moves.push(await turn())
  // Browsers put a thread at whole pixels, and rows have parts of them.
  assert.ok(moves.every((move) => Math.abs(move - 300) <= 1))

  // The keys go to whatever was clicked last, so the thread is clicked before they are used.
  await page.mouse.click(950, 350)
  const press = (key: string) => measureMove(page, () => page.keyboard.press(key))
  const up = await press('PageUp')
  assert.ok(up > 300)
  // Paging down has to undo paging up to the pixel.
  assert.equal(await press('PageDown'), -up)
  assert.ok((await press('ArrowUp')) > 0)
  await page.keyboard.press('End')
  await waitUntilQuiet(page)
  assert.ok(await isInView(page, 'The van is here'))
  // The reader is at the end now, so the thread has to move along with the new message.
  await priya.say('And it is full')
  await ellen.text('And it is full').waitFor()
  await waitUntilQuiet(page)
  assert.ok(await isInView(page, 'And it is full'))

  // Each time, older ones come in above.
  const first = ellen.text('Message 1:')
  // Stops as soon as the first message is in the page, and gives up after twelve presses so that
  // it can't go on forever. The colon keeps 'Message 1:' from matching 'Message 12:'.
  for (let time = 0; time < 12 && (await first.count()) === 0; time += 1) {
    await page.keyboard.press('Home')
    await waitUntilQuiet(page)
  }
  await first.waitFor()
})

test('what is new is marked until it is read, on all devices of a person', async () => {
  const [phone, tablet] = await Promise.all(
    [PHONE, TABLET].map((device) => app.openSignedIn({ ...device, path: '/chat' })),
  )
  assert.ok(phone && tablet)
  const findRow = (page: Page) => page.getByRole('button', { name: /Tomás Rivera/ }).first()
  const findDot = (page: Page) => findRow(page).getByRole('img', { name: 'Unread messages' })
  await Promise.all([phone, tablet].map((page) => findRow(page).waitFor()))
  const tomas = await openChat(app, 'tomas', chatPath({ members: ['ellen', 'tomas'] }))
  // Whoever opens their first chat of two is told about it.
  const closeGuide = (page: Page) => page.getByRole('button', { name: 'GOT IT' }).click()
  await closeGuide(tomas.page)
  // Each message has 14 lines: the word, twelve times 'and', and 'so on'. Three of them are too
  // long for the phone to show at once, so the start of what is new and the end of the thread stay
  // apart.
  for (const text of ['Planks', 'Screws', 'Glue'])
    await tomas.say(`${text}\n${'and\n'.repeat(12)}so on`)
  await Promise.all([phone, tablet].map((page) => findDot(page).waitFor()))

  await findRow(phone).click()
  await closeGuide(phone)
  await phone.getByRole('tab', { name: 'CHAT (3)' }).waitFor()
  // Opening the chat on the phone is enough for the tablet's mark to go, although the phone still
  // counts three as new.
  await findDot(tablet).waitFor({ state: 'detached' })
  await phone.getByText('View unread messages').click()
  await waitUntilQuiet(phone)
  assert.ok(await isInView(phone, 'new messages'))
  // However long that takes to read.
  await phone.waitForTimeout(2000)
  assert.ok(await isInView(phone, 'new messages'))
  await phone.mouse.move(200, 400)
  // Reaching the end is what counts as having read it: the line goes, and the tab loses its
  // number.
  await phone.mouse.wheel(0, 5000)
  await phone.getByText('new messages').waitFor({ state: 'detached' })
  await phone.getByRole('tab', { name: 'Chat', exact: true }).waitFor()

  await findRow(tablet).click()
  await inChat(tablet).field.waitFor()
  // The tablet opens the chat for the first time here, and has nothing left to mark.
  assert.equal(await tablet.getByText('new messages').count(), 0)
})

test('what was written offline is noticed in an open thread, which leads to it', async () => {
  const ellen = await openChat(app, 'ellen', large)
  const priya = await openChat(app, 'priya', large)
  await app.cutService(priya.page)
  // Written before Ellen's message but delivered after it, so it takes its place above. Her 52
  // lines push that place out of view, and the button is then the way to it.
  await priya.say('Do not ship the chairs')
  await ellen.say(`Off they go\n${'and\n'.repeat(50)}away`)
  await waitUntilQuiet(ellen.page)
  await app.restoreService(priya.page)
  await ellen.text('View unread messages').click()
  await waitUntilQuiet(ellen.page)
  assert.ok(await isInView(ellen.page, 'Do not ship the chairs'))
  await ellen.text('new messages').waitFor({ state: 'detached' })
  assert.equal(await ellen.text('View unread messages').count(), 0)
})
