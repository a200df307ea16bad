/*
 * Plays out the life of a chat message from typing to delivery, in real browser pages signed in as
 * demo people. Tests mostly act in one window and then wait in that of somebody else, so that
 * sending is proved by what arrives. The state of the field is read as one string that holds text,
 * cursor and focus together. Small screens get a faked visual viewport, since the tests need the
 * space a keyboard would leave. Waits between steps matter: counts and reads of the field take the
 * page as it is at that moment.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { groupChats } from '../service/demo/chats/groups'
import { workshop } from '../service/demo/chats/workshop'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { type ChatWindow, chatPath, colleagueLogin, inChat, openChat } from './helpers/chats'
import { PHONE, TABLET, testApp } from './helpers/harness'
import { pressEnterTwice } from './helpers/pressEnterTwice'
import { waitUntilQuiet } from './helpers/quiet'
import { waitForNews } from './helpers/waitForNews'

const app = testApp()
const path = chatPath(workshop)
const DESK = { hasTouch: false, isMobile: false }

/**
 * Without exact, a name such as “all” would also match longer names that contain it, in capitals
 * or not.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Once a press no longer counts as the second half of the one that closed something. */
const settle = (page: Page) => page.waitForTimeout(600)

/** What stands in the field, with "|" where typing goes on: only with the focus is there a keyboard. */
const look = (field: Locator) =>
  field.evaluate((element) => {
    // The cursor is marked at the end of the selection and, if something is selected, at its start
    // too. In “abcd”, a selection from 1 to 3 gives “a|bc|d”, and a bare cursor at 1 gives
    // “a|bcd”. An empty field with the focus gives “|”, so comparing with “|” checks that the text
    // is gone and that the focus has stayed.
    const { value, selectionStart, selectionEnd } = element as HTMLTextAreaElement
    const isFocused = element === document.activeElement
    const selected = value.slice(selectionStart, selectionEnd)
    return isFocused
      ? `${value.slice(0, selectionStart)}${selected && `|${selected}`}|${value.slice(selectionEnd)}`
      : value
  })

/**
 * Presses go out one after another, each awaited, because the cursor has to arrive before the next
 * step relies on it. A count of zero presses nothing.
 */
async function step(page: Page, key: string, count: number): Promise<void> {
  for (let done = 0; done < count; done += 1) await page.keyboard.press(key)
}

/**
 * Returns once the files are handed to the page, not once they are uploaded, so callers wait for
 * “Done” in the row of a file. The files exist in memory alone, with their own name as content.
 */
async function pickFile({ page }: ChatWindow, ...names: string[]): Promise<void> {
  await settle(page)
  await button(page, 'Add attachment').click()
  // Listening starts before the click that opens the chooser. Awaiting it here would hang, since
  // nothing has opened it yet.
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Pick a document...').click()
  await (await chooser).setFiles(
    names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })),
  )
}

for (const [device, options] of Object.entries({ phone: PHONE, tablet: TABLET })) {
  test(`on a ${device} the field keeps cursor and keyboard, whatever is put in`, async () => {
    const [ellen, tomas] = await Promise.all([
      openChat(app, 'ellen', path, options),
      openChat(app, 'tomas', path, DESK),
    ])
    const { page, field } = ellen
    await field.tap()
    await page.keyboard.type('The saw is free')
    // Eight steps back from the end of 15 characters put the cursor at 7, right behind “saw”. What
    // is inserted next must land there and not at the end.
    await step(page, 'ArrowLeft', ' is free'.length)
    await button(page, 'Mention someone').tap()
    // The cursor stood right behind a letter, so a space has come in before the “@”. The one after
    // it belongs to “ is free”.
    assert.equal(await look(field), 'The saw @| is free')
    await page.keyboard.type('ai')
    await button(page, 'Aiko Tanaka').tap()
    assert.equal(await look(field), 'The saw @Aiko Tanaka | is free')

    // A message that arrives while somebody types must move neither the cursor nor the focus.
    await tomas.say(`Which saw, on the ${device}?`)
    await ellen.text(`Which saw, on the ${device}?`).waitFor()
    assert.equal(await look(field), 'The saw @Aiko Tanaka | is free')

    await settle(page)
    await button(page, 'Emoji').tap()
    await page.getByRole('option', { name: 'grinning face', exact: true }).first().tap()
    await page.getByRole('dialog', { name: 'Emoji' }).waitFor({ state: 'detached' })
    assert.equal(await look(field), 'The saw @Aiko Tanaka 😀| is free')
    // Enter breaks the line here. The device name then lands in front of “ is free”, which makes
    // “phone is free” or “tablet is free”, a text that differs between the two runs and can be
    // counted.
    await page.keyboard.press('Enter')
    await page.keyboard.type(device)
    await settle(page)
    // Two quick presses must send one message and leave the focus in the field. The count at the
    // end of the test checks the first of these, after a later message has arrived.
    await button(page, 'SEND').dblclick()
    assert.equal(await look(field), '|')
    await tomas.text(`${device} is free`).waitFor()
    await page.keyboard.type('and the clamps')
    await button(page, 'SEND').tap()
    // Both runs send these same words, so there may be several matches, while waitFor accepts a
    // single element.
    await tomas.text('and the clamps').last().waitFor()
    assert.equal(await tomas.text(`${device} is free`).count(), 1)
  })
}

/** A phone whose keyboard leaves so much of the height. */
async function openTyping(path: string, width: number, height: number, left: number) {
  // Signing in loads the page once with the real viewport. The init script takes effect from the
  // next load on, hence the reload below.
  const page = await app.openSignedIn({ path, viewport: { width, height } })
  await page.addInitScript(
    (size) => {
      const view = Object.assign(new EventTarget(), { scale: 1, offsetTop: 0, ...size })
      Object.defineProperty(window, 'visualViewport', { value: view })
    },
    { width, height: left },
  )
  await page.reload()
  return page
}

/** Waits until the focused field stands above this height. */
const waitForField = (page: Page, end: number) =>
  page.waitForFunction((end) => {
    // This runs in the browser, so the height is passed in as an argument and not taken from the
    // scope outside. Without a focused input or textarea, top and bottom are both 0 and the wait
    // goes on.
    const field = document.activeElement
    const { top = 0, bottom = 0 } = field?.matches('input, textarea')
      ? field.getBoundingClientRect()
      : {}
    // The whole field has to be in sight. With an end of 310, a field from 250 to 300 passes, and
    // one from 290 to 320 doesn't.
    return top >= 0 && bottom > 0 && bottom <= end
  }, end)

test('a phone shows the field beside its keyboard and below many files', async () => {
  const upright = await openTyping('/chat', 390, 844, 544)
  await upright.getByRole('searchbox').fill('Priya')
  await upright.getByText('Priya Nair').first().waitFor()
  // isVisible answers at once without waiting, so the search result is awaited first.
  assert.ok(await upright.getByText('Ellen Marsh (Me)').isVisible())

  const small = inChat(await openTyping(path, 320, 568, 310))
  await small.field.focus()
  // Line breaks make the field grow, and the “@” opens the suggestions, so both compete for the
  // little height that is left.
  await small.page.keyboard.type('one\ntwo\nthree @')
  await button(small.page, 'all').waitFor()
  await waitUntilQuiet(small.page)
  await waitForField(small.page, 310)

  const sideways = inChat(await openTyping(path, 640, 360, 170))
  const { page, field } = sideways
  await field.focus()
  await page.keyboard.type('one\ntwo\nthree @')
  await button(page, 'all').waitFor()
  await waitForField(page, 170)
  await field.blur()
  await button(page, 'Members 6').waitFor()
  // Two attached files take up height as well, and the field must still fit into 170 once it has
  // the focus again.
  await pickFile(sideways, 'one.txt', 'two.txt')
  await page.getByRole('listitem', { name: 'two.txt' }).getByText('Done').waitFor()
  await field.focus()
  await waitForField(page, 170)

  const phone = await openChat(app, 'ellen', path)
  // The files are numbered from 0, so “day 15.txt” is the last of the sixteen.
  await pickFile(phone, ...Array.from({ length: 16 }, (_, day) => `day ${day}.txt`))
  await phone.page.getByRole('listitem', { name: 'day 15.txt' }).getByText('Done').waitFor()
  // The box is null when the button isn't visible, which has to fail the test as well.
  const send = await button(phone.page, 'SEND').boundingBox()
  assert.ok(send && send.y + send.height < 844)
})

test('Enter sends on a tablet with a keyboard, and breaks the line once it was taken off', async () => {
  const page = await app.openSignedIn(TABLET)
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  // Long before any field is there.
  await page.keyboard.press('Tab')
  await page.getByRole('button', { name: /^Chat/ }).tap()
  await page.getByText('Workshop').first().tap()
  const { field } = inChat(page)
  await field.tap()
  await page.keyboard.type('Typed')
  await page.keyboard.press('Enter')
  // Had Enter broken the line, this would read “Typed” with a line break behind it.
  assert.equal(await look(field), '|')

  // The same Tab as before is pressed here, but with 400 of 768 left there is a keyboard on the
  // screen. That must outweigh the key, so Enter breaks the line.
  const onScreen = inChat(await openTyping(path, 1024, 768, 400))
  await onScreen.field.waitFor()
  await onScreen.page.keyboard.press('Tab')
  await onScreen.field.tap()
  await onScreen.page.keyboard.type('one\ntwo')
  assert.equal(await look(onScreen.field), 'one\ntwo|')
})

test('a field whose hint is longer than its line doesn’t jump at the first letter', async () => {
  const [party = ''] = groupChats.map(chatPath)
  const narrow = { viewport: { width: 320, height: 640 } }
  const { field } = await openChat(app, 'ellen', party, narrow)
  const getHeight = () => field.evaluate((element) => element.clientHeight)
  const before = await getHeight()
  // The letter replaces the hint. If the height followed the text alone, the field would shrink
  // from the lines of the hint to a single one.
  await field.fill('H')
  assert.equal(await getHeight(), before)
})

test('a phone held sideways shows what is typed above the bar of the field', async () => {
  const chair = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const task = await openTyping(chair, 640, 360, 170)
  await task.getByRole('tab', { name: 'Comment' }).click()
  await task.getByRole('textbox', { name: 'Add comment' }).focus()
  await task.keyboard.type('one\ntwo\nthree @')
  await button(task, 'Priya Nair').waitFor()
  // The field has to end at 122, not 170, which leaves 48 for the bar below it.
  await waitForField(task, 170 - 48)
  await button(task, 'Cancel').tap()
  await task.getByRole('tab', { name: 'Comment' }).waitFor()

  const branch = await openTyping(`/branches/${branchId('opening', 'Guests')}`, 640, 360, 170)
  await branch.getByRole('tab', { name: /^Children/ }).click()
  await button(branch, 'Add a branch').tap()
  await waitForField(branch, 170 - 48)

  const bank = await openTyping(`/mindmaps/${documentId('year')}/idea-bank`, 640, 360, 170)
  await bank.getByRole('textbox', { name: 'New idea...' }).tap()
  await waitForField(bank, 170 - 48)
  await button(bank, 'Cancel').tap()
  // The search field is held to the full 170, without the 48 set aside for a bar.
  await bank.getByRole('searchbox').tap()
  await waitForField(bank, 170)
})

test('keys pick, send and save, the draft comes back, and who is meant hears of it', async () => {
  const [ellen, aiko, tomas] = await Promise.all([
    openChat(app, 'ellen', path, DESK),
    openChat(app, 'aiko', path, TABLET),
    openChat(app, 'tomas', path),
  ])
  const { page, field } = ellen
  const { keyboard } = page
  await field.focus()
  await keyboard.type('Biscuits for @al')
  // Enter takes the suggestion instead of sending. The mention brings its own space, which is why
  // the next text starts without one.
  await keyboard.press('Enter')
  await keyboard.type('and @pri')
  await button(page, 'Priya Nair').waitFor()
  await keyboard.press('ArrowDown')
  await keyboard.press('Enter')
  assert.equal(await look(field), 'Biscuits for @all and @Priya Nair |')
  await keyboard.press('Shift+Enter')
  await keyboard.type('at four')
  await keyboard.press('Enter')
  // The first Enter has sent the message. Another one in the empty field must leave no line break
  // behind.
  await keyboard.press('Enter')
  assert.equal(await look(field), '|')
  await aiko.text('Biscuits for').waitFor()
  // Where Enter breaks the line, keys reach the button.
  await keyboard.type('and tea')
  await keyboard.press('Tab')
  await keyboard.press('Enter')
  await aiko.text('and tea').waitFor()
  await settle(page)
  // Sending with the button moved the focus away from the field, and it has to be back there
  // afterwards.
  assert.equal(await look(field), '|')

  // This text stays unsent while an older message is edited in the same field, and must come back
  // when the edit is saved.
  await keyboard.type('a draft for @to')
  await keyboard.press('Enter')
  await ellen.text('Biscuits for').click({ button: 'right' })
  await button(page, 'Edit Message').click()
  await page.getByText('Editing Message').waitFor()
  await settle(page)
  // The space before the line break is the one the mention of Priya brought along.
  assert.equal(await look(field), 'Biscuits for @all and @Priya Nair \nat four|')
  await step(page, 'Backspace', 'four'.length)
  await keyboard.type('five')
  // The second press would send the draft.
  await pressEnterTwice(page)
  await aiko.text('at five').waitFor()
  await settle(page)
  assert.equal(await look(field), 'a draft for @Tomás Rivera |')
  await keyboard.press('Enter')
  for (const { text } of [aiko, tomas]) {
    await text('a draft for').waitFor()
    // An edit changes the message in place. A count of 2 would mean that it was sent as a new one.
    assert.equal(await text('Biscuits for').count(), 1)
  }

  // Priya had no window open in this test. Being mentioned by name is what brings the message into
  // her notifications.
  const news = await app.openSignedIn({ path: '/notifications', login: colleagueLogin('priya') })
  await waitForNews(news, /Biscuits for/)
})

test('a text takes the files that are there; one that leaves the chat leaves both there', async () => {
  const [ellen, tomas] = await Promise.all([
    openChat(app, 'ellen', path),
    openChat(app, 'tomas', path, TABLET),
  ])
  const { page, field } = ellen
  const row = (name: string) => page.getByRole('listitem', { name, exact: true })
  // A file may go out without any text.
  await pickFile(ellen, 'alone.txt')
  await row('alone.txt').getByText('Done').waitFor()
  await settle(page)
  await button(page, 'SEND').tap()
  await row('alone.txt').waitFor({ state: 'detached' })
  await button(tomas.page, 'alone.txt').waitFor()

  await pickFile(ellen, 'short.txt')
  await row('short.txt').getByText('Done').waitFor()
  // The executor of a promise runs at once, so letGo is the real resolve before any upload is
  // held. The empty function satisfies the compiler until then.
  let letGo = () => {}
  const isFree = new Promise<void>((resolve) => {
    letGo = resolve
  })
  const isTransfer = (url: URL) => url.pathname.startsWith('/uploads/')
  await page.context().route(isTransfer, async (route) => {
    // Once resolved, the promise stays so. Later uploads such as “waiting.txt” pass through
    // without a stop.
    await isFree
    await route.continue()
  })
  await pickFile(ellen, 'long.txt')
  await row('long.txt')
    .getByText(/^Uploading/)
    .waitFor()
  // Sent while “long.txt” is still uploading: the message takes “short.txt” along, and the other
  // file stays for the next one.
  await ellen.say('The short one first')
  await tomas.text('The short one first').waitFor()
  await button(tomas.page, 'short.txt').waitFor()
  await row('short.txt').waitFor({ state: 'detached' })
  letGo()
  await row('long.txt').getByText('Done').waitFor()
  await settle(page)
  await ellen.say('and the long one')
  await button(tomas.page, 'long.txt').waitFor()

  await pickFile(ellen, 'waiting.txt')
  await row('waiting.txt').getByText('Done').waitFor()
  await field.fill('waiting')
  await settle(page)
  await button(page, 'Back').tap()
  await field.waitFor({ state: 'detached' })
  // The address must have left the chat before it is opened again, or this wouldn't test a return.
  await page.waitForURL((url) => url.pathname !== path)
  await page.goto(new URL(path, page.url()).href)
  await field.waitFor()
  // There is no “|”, because the draft is back but the field doesn't have the focus after a fresh
  // load.
  assert.equal(await look(field), 'waiting')
  await row('waiting.txt').getByText('Done').waitFor()
})

test('what is written offline arrives once, also after a reload', async () => {
  const [ellen, tomas] = await Promise.all([
    openChat(app, 'ellen', path),
    openChat(app, 'tomas', path),
  ])
  await app.cutService(ellen.page)
  await ellen.say('No net in the cellar')
  await ellen.say('Still none')
  await ellen.text('Still none').waitFor()
  // The service is still cut, so the unsent messages have to come from what the browser has kept.
  await ellen.page.reload()
  await inChat(ellen.page).text('Still none').waitFor()
  await tomas.say('Where is Ellen?')
  await app.restoreService(ellen.page)
  // The second message is awaited, and the first is then counted without a wait. This relies on
  // both arriving in the order they were written.
  await tomas.text('Still none').waitFor()
  await ellen.text('Where is Ellen?').waitFor()
  for (const { text } of [ellen, tomas]) {
    assert.equal(await text('No net in the cellar').count(), 1)
    assert.equal(await text('Still none').count(), 1)
  }
})
