/*
 * Walks through the screen of a single chat: the ways into it and back, its menu, its tabs, and
 * what becomes of it when somebody closes, leaves or deletes it. The short finders at the top pick
 * what is visible on the page, and the tests are written in terms of them. Most checks wait for
 * something to appear. Where something must be absent, the page is first brought to a known state,
 * because counting doesn't wait. Several tests press twice in quick succession to see that the
 * second press does no harm.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { directChats } from '../service/demo/chats/direct'
import { groupChats } from '../service/demo/chats/groups'
import { chatIdOf } from '../service/demo/documents'
import { chatPath, colleagueLogin, inChat, openChat } from './helpers/chats'
import { TABLET, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

const [withPriya = ''] = directChats.map(chatPath)
const [party = ''] = groupChats.map(chatPath)

/**
 * Takes the first visible match, as a page may hold the same words several times and an action on
 * several matches would fail. It is looked up anew at each use, and its count is 0 or 1.
 */
const seen = (place: Locator) => place.filter({ visible: true }).first()

const heading = (page: Page, name: string) => seen(page.getByRole('heading', { name, exact: true }))

/**
 * Exactness applies to names given as strings. A pattern decides for itself, as /^Chat/ does,
 * which accepts whatever follows.
 */
const button = (page: Page, name: string | RegExp) =>
  seen(page.getByRole('button', { name, exact: true }))

const text = (page: Page, words: string | RegExp) => seen(page.getByText(words, { exact: true }))

/**
 * Without the last argument a tab is found whether it is open or not; with true, only once it is
 * the open one.
 */
const tab = (page: Page, name: RegExp, selected?: true) => page.getByRole('tab', { name, selected })

const entry = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true })

/** Opens the bar's menu, and tells what it offers. */
async function openMenu(page: Page): Promise<string[]> {
  await button(page, 'More options').click()
  const entries = page.getByRole('menuitem')
  // The texts are read without waiting, so an entry has to be there first, or the result could be
  // an empty list.
  await entries.first().waitFor()
  // Icons are letters too.
  return (await entries.allInnerTexts()).map((words) => words.split('\n').at(-1) ?? '')
}

async function choose(page: Page, name: string): Promise<void> {
  await openMenu(page)
  await entry(page, name).click()
}

test('a chat opens from the list, a notification and its address, and leads back', async () => {
  const page = await app.openSignedIn({ path: '/chat' })
  // Two quick presses may open the chat only once. A single step back has to lead to the list,
  // where the next chat is pressed.
  await text(page, 'Workshop').dblclick()
  await heading(page, 'Workshop').waitFor()
  await inChat(page).field.waitFor()
  await page.goBack()

  await text(page, 'Ellen Marsh (Me)').click()
  // The chat with oneself has a field for notes, a mark beside the name, and no menu.
  await seen(page.getByRole('textbox', { name: 'Leave a note' })).waitFor()
  await text(page, 'ME').waitFor()
  assert.equal(await button(page, 'More options').count(), 0)
  await page.goBack()

  await text(page, 'Autumn Collection').click()
  await inChat(page).field.waitFor()
  assert.deepEqual(await openMenu(page), ['Go to Board', 'Close'])
  // The menu is still open from the check above, so the entry is pressed directly. Going through
  // choose would press 'More options' a second time.
  await entry(page, 'Go to Board').click()
  await tab(page, /Workflow/).waitFor()
  await page.goBack()
  await heading(page, 'Autumn Collection').waitFor()
  // The second step back: the first led from the board to the chat, this one leads to the list.
  await page.goBack()
  await text(page, 'Shop Window').click()
  await inChat(page).field.waitFor()
  // This chat has no board to go to, so closing is all that its menu offers.
  assert.deepEqual(await openMenu(page), ['Close'])

  const map = await openChat(app, 'ellen', `/chat/${chatIdOf('opening')}`, TABLET)
  await choose(map.page, 'Go to Board')
  await seen(map.page.getByRole('button', { name: /^Categories/i })).waitFor()
  await map.page.goBack()
  await button(map.page, 'Back').click()
  await button(map.page, /^Notifications/).click()
  await seen(map.page.getByText(/unread messages in .*Opening party/)).click()
  await heading(map.page, 'Opening party').waitFor()
})

test('the tabs of a chat of two keep their place', async () => {
  const page = await app.openSignedIn({ path: withPriya })
  await button(page, 'GOT IT').click()
  // Who gives somebody a task isn't stopped by the guide to the archive.
  await button(page, 'Send a task').click()
  const name = seen(page.getByRole('textbox', { name: 'Task name' }))
  // Whoever adds it without a name goes on with that.
  await button(page, 'ADD').click()
  // Waits until the field is there and has the focus, which shows that adding without a name kept
  // the form open.
  await name.and(page.locator(':focus')).waitFor()
  await page.keyboard.press('Escape')
  await tab(page, /^Sent/, true).waitFor()
  // The guide must not turn up late either, so the page has to come to rest before its absence is
  // checked.
  await waitUntilQuiet(page)
  assert.equal(await page.getByText('Archived Tasks').count(), 0)

  // The second press comes too soon to count, and the tab must simply stay open.
  await tab(page, /^Attachments/).dblclick()
  await text(page, 'lease.pdf').waitFor()
  await waitUntilQuiet(page)
  // A row of tabs takes one press in half a second.
  await page.waitForTimeout(500)
  await tab(page, /^Sent/).click()
  const sent = page.getByRole('tabpanel', { name: 'Sent' })
  const archive = sent.getByRole('button', { name: 'View archived history' })
  // This time the tab was opened by hand and not by giving a task, so the guide to the archive
  // does appear. Using the button it explains puts it away.
  await sent.getByText('Archived Tasks').waitFor()
  await archive.click()
  await sent.getByText('Archived Tasks').waitFor({ state: 'detached' })
  await waitUntilQuiet(page)
  await page.reload()
  // The reload keeps the tab that was open. The archive is closed again, as its button says 'View'
  // once more.
  await tab(page, /^Sent/, true).waitFor()
  // The keys stay on the button, though it is another one now.
  await archive.press('Enter')
  const hide = sent.getByRole('button', { name: 'Hide archived history' })
  await hide.and(page.locator(':focus')).waitFor()

  // A chat without tabs would have no way from there to its messages.
  await button(page, 'Back').click()
  await button(page, /^Chat/).click()
  // Home has a card of the same name.
  await waitUntilQuiet(page)
  // The Sent tab was the last one used, yet a chat without tabs has to open at its messages.
  await text(page, 'Shop Window').click()
  await inChat(page).field.waitFor()

  // Who follows the news of a message finds it, not the tasks that were looked at last.
  const other = await app.openSignedIn({ path: withPriya, login: colleagueLogin('priya') })
  await button(other, 'GOT IT').click()
  await inChat(other).say('One more thing')
  await button(page, 'Back').click()
  await seen(page.getByText('One more thing')).click()
  // The news opens the Chat tab, although Sent was the one left open in this chat.
  await tab(page, /^Chat/, true).waitFor()
})

test('a star and a closed chat are the same in all windows of a person', async () => {
  const phone = await app.openSignedIn({ path: '/chat' })
  const [tablet, priya] = await Promise.all([
    openChat(app, 'ellen', party, TABLET),
    openChat(app, 'priya', party),
  ])
  await text(phone, 'Opening party').click()
  await button(phone, 'Add to favourites').click()
  // The button has this name only once the star from the phone has arrived, so the press waits for
  // it. The phone then has to lose the star in turn.
  await button(tablet.page, 'Remove from favourites').click()
  await button(phone, 'Add to favourites').waitFor()
  assert.deepEqual(await openMenu(phone), ['Edit', 'Close', 'Leave chat'])
  // The second press may land on the list that appears beneath. It must not open a chat there.
  await entry(phone, 'Close').dblclick()
  await text(phone, 'Workshop').waitFor()
  await text(phone, 'Opening party').waitFor({ state: 'detached' })
  // The tablet still had the chat open. Its menu goes there too, and returns below with Priya's
  // message, without a press on the tablet.
  await button(tablet.page, 'More options').waitFor({ state: 'detached' })

  await priya.say('Who has a ladder?')
  await text(phone, /Who has a ladder\?/).waitFor()
  await button(tablet.page, 'More options').waitFor()
})

test('a group whose members come and go, until it is deleted', async () => {
  const [phone, tablet, priya, tomas] = await Promise.all([
    openChat(app, 'ellen', party),
    openChat(app, 'ellen', party, TABLET),
    openChat(app, 'priya', party),
    app.openSignedIn({ path: '/chat', login: colleagueLogin('tomas') }),
  ])
  const openMembers = (page: Page, count: number) => button(page, `Members ${count}`).click()
  // The list of members stays open on the phone, so that the count can be seen to change from 4 to
  // 5 by itself.
  await openMembers(phone.page, 4)
  await text(tomas, 'Workshop').waitFor()
  // The page has to finish loading before the service is cut, as it is then sent to another
  // address without it.
  await waitUntilQuiet(tomas)
  await app.cutService(tomas)
  // Tomás isn't a member yet. Being offline, he is told that the chat will open later, not that it
  // doesn't exist.
  await tomas.goto(new URL(party, tomas.url()).href)
  await text(tomas, /^Your device is offline\. This will open/).waitFor()

  await choose(priya.page, 'Edit')
  // Takes the last search field of the page, as the list of chats can have one too.
  await priya.page.getByRole('searchbox').last().fill('Tom')
  await text(priya.page, 'Tomás Rivera').click()
  await button(priya.page, 'SAVE').click()
  await button(phone.page, 'Members 5').waitFor()
  await text(phone.page, 'Tomás Rivera').waitFor()
  await app.restoreService(tomas)
  // The chat opens by itself once the service is back; nothing is reloaded or pressed.
  await heading(tomas, 'Opening party').waitFor()

  await choose(tablet.page, 'Leave chat')
  // Leaving takes effect for Ellen and not just for this window: her phone loses the chat as well,
  // and Priya's count drops from 5 to 4.
  await button(tablet.page, 'Leave').dblclick()
  await phone.field.waitFor({ state: 'detached' })
  await text(phone.page, 'Chat not found').waitFor()
  await button(priya.page, 'Members 4').waitFor()

  await choose(priya.page, 'Delete chat')
  await button(priya.page, 'Cancel').click()
  // A message that still gets through shows that 'Cancel' left the chat alone.
  await inChat(tomas).say('I have one')
  await priya.text('I have one').waitFor()
  await choose(priya.page, 'Delete chat')
  await button(priya.page, 'Delete').click()
  await text(tomas, 'Chat not found').waitFor()
  await button(tomas, 'View all chats').click()
  await text(tomas, 'Workshop').waitFor()
  // The list is known to be shown by now, so a count of 0 means that the chat is gone and not that
  // the list is still coming.
  assert.equal(await text(tomas, 'Opening party').count(), 0)
})

test('a chat that never was isn’t found, and one whose other person goes is left', async () => {
  const nowhere = await app.openSignedIn({ path: '/chat/00000000-0000-4000-8000-000000000000' })
  await heading(nowhere, 'Not found').waitFor()
  await text(nowhere, 'Chat not found').waitFor()

  const path = chatPath({ members: ['ellen', 'tomas'] })
  const page = await app.openSignedIn({ path })
  // Ellen has to be in the chat before the account goes, since the test is about an open chat
  // losing its other person.
  await heading(page, 'Tomás Rivera').waitFor()
  const login = colleagueLogin('tomas')
  const tomas = await app.openSignedIn({ path: '/account', login })
  await button(tomas, 'Delete Account').click()
  const code = tomas.getByLabel('Confirmation code')
  await code.waitFor()
  // The code is read from the app's log, from the newest line about deleting this account. The
  // pattern takes six digits that stand alone, not part of a longer number.
  const mail = app.log.findLast((line) => line.includes(`${login.email}: to delete`)) ?? ''
  await code.fill(/\b\d{6}\b/.exec(mail)?.[0] ?? '')
  await tomas.getByRole('radio', { name: 'I have another account.' }).click()
  // The first press asked for the code, and this one deletes the account.
  await button(tomas, 'Delete Account').click()
  // Ellen's window leaves the chat by itself and ends up at the list.
  await seen(page.getByRole('searchbox')).waitFor()
  await heading(page, 'Chat').waitFor()
})
