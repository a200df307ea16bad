/*
 * Plays one long story through the whole app: five people sign up, and from Monday to Friday share
 * a task board, a mind map and a whiteboard, each on a page of their own. Small helpers press,
 * open, add and read; the test strings them together in days that build on each other. Monday's
 * invitations give Lena the people she picks on Tuesday, and Thursday changes the tasks made then.
 * The ids read from the addresses of the board and the map serve at the end, when the copy on each
 * device is compared with what a client signed in as the same person gets.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { TestClient } from '../service/testing/TestClient'
import { addBranch } from './helpers/addBranch'
import { inChat } from './helpers/chats'
import { compareCopy } from './helpers/copies'
import { PHONE, TABLET, testApp } from './helpers/harness'
import { NEWCOMER_PASSWORD, signUp } from './helpers/newcomers'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'
import { waitForNews } from './helpers/waitForNews'

const app = testApp()

/**
 * Only the viewport differs from PHONE; its other settings carry over.
 */
const SMALL_PHONE = { ...PHONE, viewport: { width: 360, height: 640 } }
const DESKTOP = { viewport: { width: 1440, height: 900 }, hasTouch: false, isMobile: false }

const addressOf = (name: string) => `${name.split(' ')[0]?.toLowerCase()}@example.test`

/** The layers above come last. */
const button = (page: Page, name: string | RegExp): Locator =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()

/**
 * The names are pressed in turn, and each is looked up only when the one before was clicked. As a
 * click waits for its button to appear, one call can lead through several screens or dialogs.
 */
const press = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).click()
}

/**
 * Without "checked" both ticked and open tasks match; true or false narrows it to one kind, which
 * lets a test wait for a tick to arrive.
 */
const task = (page: Page, name: string, checked?: boolean) =>
  page.getByRole('checkbox', { name, exact: true, checked }).filter({ visible: true })

/**
 * A dialog that is still closing may hold the last visible button of a name, which is the one that
 * button() picks, so helpers wait here before they hand back the page.
 */
const dialogsGone = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' })

/** Opens what a notification names. */
async function openNews(page: Page, name: string): Promise<void> {
  // The pattern leaves open what else the button's name says after this word.
  await press(page, /^Notifications/)
  await waitForNews(page, name)
  await page.getByText(name).filter({ visible: true }).first().click()
}

/**
 * It starts from Home, so it works from a screen deep inside another document, too. The last
 * visible button that begins with "Open" is taken, which is clear only as long as the list holds a
 * single board.
 */
async function openBoard(page: Page): Promise<void> {
  await goHome(page)
  await press(page, 'Menu', 'Task Boards')
  await page.getByRole('heading', { name: 'Task Boards', exact: true }).waitFor()
  await press(page, /^Open /)
}

/** The first visit to a kind of screen begins with its guide. */
const skipGuide = (page: Page) => press(page, 'DISMISS', 'YES, QUIT GUIDE')

/**
 * Presses "Back" as often as needed, and not at all when Home is already shown. isVisible()
 * answers at once instead of waiting, so the page must be quiet before the next look; otherwise
 * the loop could press "Back" once too often. It knows the English names only.
 */
async function goHome(page: Page): Promise<void> {
  const home = page.getByRole('heading', { name: 'Home', exact: true })
  while (!(await home.isVisible())) {
    await press(page, 'Back')
    await waitUntilQuiet(page)
  }
}

async function addTask(page: Page, name: string, assignee?: string): Promise<void> {
  await press(page, 'Add tasks')
  await page.getByRole('menuitem', { name: 'New Task' }).click()
  await page.getByLabel('Task name').fill(name)
  if (assignee) {
    await press(page, 'Add assignees')
    await page.getByRole('checkbox', { name: assignee }).click()
    await press(page, 'DONE')
    // The list of people has to be gone before "ADD" is pressed for the task itself.
    await page.getByText('Select users to assign:').waitFor({ state: 'detached' })
  }
  await press(page, 'ADD')
  // This waits for the page to show the task, not for the service to have it, so the helper also
  // works without a network.
  await task(page, name).waitFor()
  await dialogsGone(page)
}

/** By address, as one adds people whom one hasn't in one's contacts. */
async function addMembers(page: Page, names: readonly string[]): Promise<void> {
  const field = page.getByRole('dialog').getByRole('textbox')
  for (const name of names) {
    // fill() replaces what the field holds, so Enter has to hand over each address before the next
    // one is written.
    await field.fill(addressOf(name))
    await field.press('Enter')
  }
  await press(page, 'DONE')
  await dialogsGone(page)
}

async function addNote(page: Page, text: string): Promise<void> {
  await press(page, 'Add')
  await page.getByRole('menuitem', { name: 'Note' }).click()
  // What is written first takes the place of "New Note".
  await page.getByRole('textbox').last().and(page.locator(':focus')).waitFor()
  // Typing goes to whatever has the focus, not to a chosen field. Without the wait above, the
  // first letters could get lost.
  await page.keyboard.type(text)
  await press(page, 'Done')
  // On the board a note is a button named after its text.
  await button(page, text).waitFor()
}

/** The tasks of a board from top to bottom, with a tick for those that are done. */
const readTasks = (page: Page) =>
  page.getByRole('checkbox').evaluateAll((boxes) =>
    boxes
      .filter((box) => box.checkVisibility())
      .map((box) => ({
        y: box.getBoundingClientRect().y,
        text: `${box.ariaChecked === 'true' ? '✓ ' : ''}${box.ariaLabel}`,
      }))
      .sort((one, other) => one.y - other.y)
      .map(({ text }) => text),
  )

/** News take a moment. */
const expectSoon = (read: () => Promise<unknown>, wanted: unknown) =>
  soon(async () => assert.deepEqual(await read(), wanted))

test('five people who have never seen the app plan a festival in a week', async () => {
  const others = ['Omar Said', 'Ida Lund', 'Marco Bassi', 'Yuki Tan']

  // Monday: Lena signs up and invites the others, who come and say hello.
  const lena = await signUp(app, { fullname: 'Lena Brook', email: addressOf('Lena') }, TABLET)
  // The position in the list chooses the field: Omar's address goes into the first, Yuki's into
  // the fourth.
  for (const [place, name] of others.entries()) {
    await lena.getByLabel('Enter email address').nth(place).fill(addressOf(name))
  }
  await press(lena, 'CONTINUE')
  await lena.getByRole('heading', { name: 'Home' }).waitFor()
  // Signs up with the address that Lena has just invited, which is why an invitation is waiting
  // among the notifications. The page is handed back at Home, where the later days expect it.
  const join = async (fullname: string, device: object) => {
    const page = await signUp(app, { fullname, email: addressOf(fullname) }, device)
    await press(page, 'ADD LATER', /^Notifications/, 'View invite', 'Accept', 'GOT IT')
    await inChat(page).say(`Hello from ${fullname}`)
    await goHome(page)
    return page
  }
  const [omar, ida] = await Promise.all([join('Omar Said', PHONE), join('Ida Lund', DESKTOP)])
  const [marco, yuki] = await Promise.all([
    join('Marco Bassi', PHONE),
    join('Yuki Tan', SMALL_PHONE),
  ])
  await press(lena, /^Chat/, 'Get started', 'Got it')
  for (const name of others) await lena.getByText(`Hello from ${name}`).waitFor()
  await goHome(lena)

  // Tuesday: a task board for all. Each adds what comes to mind, and gives it to somebody.
  await press(lena, 'Create a Task Board')
  await lena.getByLabel('Task Board name').fill('Summer festival')
  await press(lena, 'ADD')
  for (const name of others) await lena.getByRole('checkbox', { name }).click()
  await press(lena, 'DONE')
  await dialogsGone(lena)
  await press(lena, 'Create')
  // Guides are shown to each person separately, so Lena skips hers here and the others skip theirs
  // when they first open the board.
  await skipGuide(lena)
  for (const page of [omar, ida, yuki, marco]) {
    await openNews(page, 'Summer festival')
    await skipGuide(page)
  }
  const team = [lena, omar, ida, marco, yuki]
  // Three people add at the same time, so that their changes cross on the way.
  await Promise.all([
    addTask(lena, 'Book the band', 'Omar Said'),
    addTask(omar, 'Borrow a stage'),
    addTask(ida, 'Draw the poster', 'Yuki Tan'),
  ])
  // Five pages times three names make fifteen waits, each for a task that isn't ticked. Only then
  // is it certain that nobody's addition has pushed out another's.
  for (const page of team) {
    for (const name of ['Book the band', 'Borrow a stage', 'Draw the poster']) {
      await task(page, name, false).waitFor()
    }
  }

  // Lena still has the board open, so the last part of her address is its id: an address that ends
  // in "/abc" gives "abc". It has to be read before she goes elsewhere.
  const boardId = lena.url().split('/').at(-1) ?? ''

  // Wednesday: Ida and Omar draw a mind map, Yuki and Lena fill a whiteboard.
  await goHome(ida)
  await press(ida, 'Create a Mind Map')
  await ida.getByLabel('Mind Map name').fill('Programme')
  await press(ida, 'ADD')
  // Ida makes the map and leaves herself out of the list, so four names are added.
  await addMembers(ida, ['Lena Brook', ...others.filter((name) => name !== 'Ida Lund')])
  await press(ida, 'Create', 'Speed')
  await skipGuide(ida)
  await press(ida, 'Start')
  await dialogsGone(ida)
  await openNews(omar, 'Programme')
  await skipGuide(omar)
  await Promise.all([
    addBranch(ida, 'Programme', 'a branch on the right', 'Music'),
    addBranch(omar, 'Programme', 'a branch on the left', 'Food'),
  ])
  // Each waits for the branch that the other has drawn, on the opposite side of the same topic.
  await button(ida, 'Food').waitFor()
  await button(omar, 'Music').waitFor()

  // Read while Ida still has the map open, as with the board.
  const mapId = ida.url().split('/').at(-1) ?? ''

  await goHome(yuki)
  await press(yuki, 'Create a Whiteboard')
  await yuki.getByLabel('Whiteboard name').fill('Decoration')
  await press(yuki, 'Create whiteboard')
  // This note is there before anybody is invited, so Lena must find it on her first visit; the one
  // she adds herself has to travel the other way.
  await addNote(yuki, 'Bright colours')
  await press(yuki, 'Board settings', 'Add Members')
  await addMembers(yuki, ['Lena Brook', ...others.filter((name) => name !== 'Yuki Tan')])
  await press(yuki, 'Back')
  await openNews(lena, 'Decoration')
  await button(lena, 'Bright colours').waitFor()
  await addNote(lena, 'A big sun')
  await button(yuki, 'A big sun').waitFor()

  // Thursday: Omar works without a network, and starts his phone anew, while the others go on.
  for (const page of [lena, omar, ida, yuki]) await openBoard(page)
  // The board has to be on Omar's phone before the network goes, or there would be nothing to work
  // on.
  await task(omar, 'Borrow a stage').waitFor()
  await app.cutService(omar)
  await task(omar, 'Borrow a stage').click()
  await addTask(omar, 'Buy tape')
  // The service is still away during the reload, so the tick and the new task can only come from
  // what the phone has kept.
  await omar.reload()
  await task(omar, 'Borrow a stage', true).waitFor()
  await task(omar, 'Buy tape', false).waitFor()
  await task(lena, 'Book the band').click()
  // The button with the task's name opens it; the checkbox of the same name would tick it.
  await press(ida, 'Draw the poster')
  await ida.getByRole('tab', { name: 'Comment' }).click()
  await ida.getByRole('textbox', { name: 'Add comment' }).fill('Blue and yellow?')
  await press(ida, 'Send')
  await press(yuki, 'Draw the poster')
  await yuki.getByRole('tab', { name: 'Comment' }).click()
  await yuki.getByText('Blue and yellow?').waitFor()
  await press(ida, 'Back')
  await app.restoreService(omar)
  // Both directions count: Omar gets the tick that Lena made while he was away, and Lena gets the
  // task that he added.
  await task(omar, 'Book the band', true).waitFor()
  await task(lena, 'Buy tape', false).waitFor()

  // Friday: Yuki plans her day on a new tablet and is done on her phone. Marco reads Italian, and leaves.
  const tablet = await app.openPage({ ...TABLET, path: '/auth/login' })
  await press(tablet, 'LOG IN WITH EMAIL')
  await tablet.getByLabel('Email Address').fill(addressOf('Yuki'))
  await tablet.getByLabel('Password').fill(NEWCOMER_PASSWORD)
  await tablet.getByLabel('Password').press('Enter')
  await tablet.getByRole('heading', { name: 'Home', exact: true }).waitFor()
  await openBoard(tablet)
  await press(tablet, 'Draw the poster')
  await tablet.getByRole('combobox', { name: 'My Planner' }).click()
  await tablet.getByRole('option', { name: 'Now' }).click()
  await goHome(yuki)
  // Yuki ticks it on the Home screen of her phone, while the tablet has the same task open.
  await task(yuki, 'Draw the poster').click()
  await press(tablet, 'Back')

  await goHome(marco)
  await press(marco, 'Menu', 'Settings', /Change language/)
  await marco.getByRole('radio', { name: 'Italiano' }).click()
  // From here on the buttons have Italian names, so goHome() and openBoard() no longer work on
  // Marco's page.
  await press(marco, 'Indietro', 'Apri Summer festival', 'Altre opzioni')
  await marco.getByRole('menuitem', { name: 'Dettagli della bacheca' }).click()
  await press(marco, 'Rimuovi Marco Bassi', 'OK')
  await button(marco, 'Crea una lavagna').waitFor()
  // Having left, he must also lose the way into the board.
  await button(marco, 'Apri Summer festival').waitFor({ state: 'detached' })

  // Everybody sees the same, and has the same on their devices.
  await expectSoon(
    async () => (await readTasks(lena)).sort(),
    ['Buy tape', '✓ Book the band', '✓ Borrow a stage', '✓ Draw the poster'],
  )
  // The check before ignored the order, because sort() puts the tick sign after the letters. Now
  // the order on Lena's page is the measure for the others.
  const tasks = await readTasks(lena)
  // Only pages that show the board are compared: Marco has left it, and Yuki's phone is at Home,
  // so her tablet is read.
  for (const page of [omar, ida, tablet]) await expectSoon(() => readTasks(page), tasks)
  // The keys are first names in lower case, just what addressOf() makes of a full name.
  for (const [name, page] of Object.entries({ lena, omar, ida, marco, yuki })) {
    const client = await TestClient.signIn(app.service, addressOf(name), NEWCOMER_PASSWORD)
    // Marco has left the board but is still a member of the map, so he is expected to hold the map
    // alone.
    const documents = { boards: name === 'marco' ? [] : [boardId], maps: [mapId] }
    await expectSoon(() => compareCopy(page, client, documents), [])
  }
})
