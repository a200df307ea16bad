/*
 * Checks the list of chats: its order, its search, its counts, and what it shows without a network
 * or with hundreds of rows. Changes come from other people's windows, or from a client that signs
 * in to the service without a browser, and the list is then watched until it has followed. Order
 * is judged by where rows stand on the screen, not by their place in the document. The large set
 * of chats has no Ellen among its members, so it stays out of the lists that her tests look at.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openForMembers } from '../service/demo/chats'
import { directChats } from '../service/demo/chats/direct'
import { groupChats } from '../service/demo/chats/groups'
import { workshop } from '../service/demo/chats/workshop'
import { addChat, type ChatRow, getDemoChatId } from '../service/demo/createChat'
import { Demo, userId } from '../service/demo/Demo'
import { newcomerLogin } from '../service/demoLogin'
import type { ChatRecord } from '../service/entities/records'
import { create, TestClient, update } from '../service/testing/TestClient'
import { newId } from '../src/platform/random'
import { chatPath, colleagueLogin, openChat } from './helpers/chats'
import { startApp, TABLET, testApp } from './helpers/harness'
import { takeRedraws, watchRedraws } from './helpers/redraws'
import { soon } from './helpers/soon'

/** Chats of Aiko's, the newest first. */
const COUNT = 300
/**
 * The result depends on the number alone. The last test builds a row again to get the id of its
 * chat, so a row must come out the same each time. The last figure of the line grows with the
 * number, from 20 for Chair 0 to 319 for Chair 299.
 */
const createRow = (at: number): ChatRow => ({
  key: `Chair ${at}`,
  name: `Chair ${at}`,
  members: ['aiko', 'tomas', 'grace'],
  lines: [['aiko', 'Sanded', 20 + at]],
})

const app = testApp(() =>
  startApp({
    addData: (context) => {
      const demo = new Demo(context, '')
      for (let at = 0; at < COUNT; at += 1) {
        const id = addChat(demo, createRow(at))
        openForMembers(demo, context.store.get('DISCUSSION', id) as ChatRecord)
      }
    },
  }),
)

/**
 * Gives a client that talks to the service directly. It can send something as this person while a
 * page is cut off.
 */
const signIn = (person: 'priya' | 'tomas') => {
  return TestClient.signIn(app.service, colleagueLogin(person).email)
}

const [party] = groupChats as [ChatRow]
const withTomas = directChats[1] as ChatRow

/**
 * The exact name matters: 'Chair 1' would otherwise find 'Chair 10' and 'Chair 100' as well.
 */
const findRow = (page: Page, name: string) =>
  page.getByRole('button').filter({ has: page.getByText(name, { exact: true }) })

/**
 * A row that is in the page but not visible has no box and counts as 0. A row scrolled out above
 * the window has a negative top.
 */
const getTop = async (page: Page, name: string) => (await findRow(page, name).boundingBox())?.y ?? 0

/** Waits until the chats stand in this order, whatever is between them. */
const waitForOrder = (page: Page, names: string[]): Promise<void> =>
  soon(async () => {
    const tops = await Promise.all(names.map((name) => getTop(page, name)))
    // Each row must stand lower than the one before it. Tops of 80, 150 and 220 pass, while 80,
    // 150 and 150 don't, as equal heights are no order.
    const isInOrder = tops.every((top, at) => at === 0 || top > (tops[at - 1] ?? 0))
    assert.ok(isInOrder, `${names.join(', ')} stand at ${tops.join(', ')}`)
  })

const chooseInMenu = async (page: Page, name: string) => {
  await page.getByRole('button', { name: 'More options' }).click()
  await page.getByText(name, { exact: true }).click()
}

test('the list follows what three people write, read and give each other', async () => {
  const login = colleagueLogin('ellen')
  const [phone, tablet, priya, tomas] = await Promise.all([
    app.openSignedIn({ path: '/chat', login }),
    app.openSignedIn({ ...TABLET, path: '/chat', login }),
    openChat(app, 'priya', chatPath(party)),
    openChat(app, 'tomas', chatPath(withTomas)),
  ])
  await tomas.page.getByRole('button', { name: 'GOT IT' }).click()
  const onBoth = (look: (page: Page) => Promise<void>) => Promise.all([phone, tablet].map(look))

  // The order before anything is written, so that the next one can only come from Priya's
  // messages. They lift the party above her own chat, but not above the Workshop.
  await onBoth((page) => waitForOrder(page, ['Workshop', 'Priya Nair', 'Opening party']))
  await priya.say('The street is ours!')
  await priya.say('Until ten.')
  await onBoth(async (page) => {
    await waitForOrder(page, ['Workshop', 'Opening party', 'Priya Nair'])
    await findRow(page, 'Opening party').getByText('Until ten.').waitFor()
    await findRow(page, 'Opening party').getByText('+2').waitFor()
  })

  // What is read on the phone is read on the tablet.
  const unread = findRow(tablet, 'Opening party').getByRole('img', { name: 'Unread messages' })
  await unread.waitFor()
  await findRow(phone, 'Opening party').click()
  // The tablet hasn't opened the chat. Its mark goes because the phone has.
  await unread.waitFor({ state: 'detached' })
  await phone.getByRole('button', { name: 'Add to favourites' }).click()
  await phone.goBack()
  // The star alone has brought the party above the Workshop; nobody wrote in between.
  await onBoth((page) => waitForOrder(page, ['Opening party', 'Workshop', 'Priya Nair']))

  // A closed chat comes back with a new message.
  await findRow(phone, 'Tomás Rivera').click()
  await chooseInMenu(phone, 'Close contact')
  await onBoth((page) => findRow(page, 'Tomás Rivera').waitFor({ state: 'detached' }))
  await tomas.say('And the glue?')
  await onBoth((page) => findRow(page, 'Tomás Rivera').getByText('And the glue?').waitFor())

  const search = phone.getByRole('searchbox')
  // Spaces around the words and capitals make no difference. The search also looks at the
  // addresses of members, which is why the Workshop is found along with Tomás.
  await search.fill(' TOMAS@ ')
  // The order below was already true of the full list, so the search is known to have worked only
  // once a row has gone.
  await findRow(phone, 'Priya Nair').waitFor({ state: 'detached' })
  await waitForOrder(phone, ['Workshop', 'Tomás Rivera'])
  await search.press('Escape')
  await findRow(phone, 'Priya Nair').waitFor()

  await phone.getByRole('combobox', { name: 'Sort by' }).click()
  await phone.getByText('alphabetical', { exact: true }).click()
  // The sorting chosen on the phone holds on the tablet too. The Workshop still comes before
  // Autumn Collection, so the alphabet doesn't rule the list as a whole.
  await onBoth((page) => waitForOrder(page, ['Workshop', 'Autumn Collection', 'Tomás Rivera']))

  const client = await signIn('priya')
  const given = { userId: userId('ellen'), byUserId: client.userId, addedAt: new Date() }
  const task = create('TASK', { _id: newId(), name: 'Buy lamps', assigned: [given] })
  // The word boundary keeps a count of 6 from being found in 16. It needs two backslashes, because
  // one would be lost in the template string.
  const hasReceived = (count: number) =>
    onBoth((page) =>
      page
        .getByRole('button', { name: new RegExp(`Priya Nair .*\\b${count} Tasks received`) })
        .waitFor(),
    )
  // Waiting for the old count first makes sure that the change to 7 comes from the new task.
  await hasReceived(6)
  await client.send(task)
  await hasReceived(7)
  const { _id: taskId } = task.data.attributes as { _id: string }
  // An archived task no longer counts as received, so the number returns to 6.
  await client.send(update('TASK', taskId, (patches) => patches.update('status', 'ARCHIVED')))
  await hasReceived(6)
})

test('who knows nobody is guided to a first chat, and can invite somebody', async () => {
  const page = await app.openSignedIn({ path: '/chat', login: newcomerLogin })
  await page.getByRole('button', { name: 'Get started' }).click()
  await page.getByRole('button', { name: 'Got it' }).waitFor()
  // Leaving the guide at its second step doesn't finish it. After the reload it begins again with
  // 'Get started'.
  await page.reload()
  await page.getByRole('button', { name: 'Get started' }).click()
  await page.getByRole('button', { name: 'Got it' }).click()
  await page.getByText("Let's start a new direct or group chat").waitFor()

  const search = page.getByRole('searchbox')
  await search.fill(' Nobody ')
  await page.getByText('No results for Nobody').waitFor()
  await search.fill(' Priya@Tovra.test ')
  await page.getByRole('button', { name: 'Invite priya@tovra.test' }).click()
  await page.getByText('Contact invite sent').waitFor()
  // It goes by itself.
  await page.getByText('Contact invite sent').waitFor({ state: 'detached' })
  // A sent invite empties the field, so the next search starts clean.
  assert.equal(await search.inputValue(), '')
  // Two addresses are refused: the one just invited, and the newcomer's own.
  for (const known of ['priya@tovra.test', newcomerLogin.email]) {
    await search.fill(known)
    await page.getByRole('button', { name: `Invite ${known}` }).click()
    await page.getByText(`${known} is already a contact`).waitFor()
  }
  await page.reload()
  await search.waitFor()
})

test('without a network the chats are there, and what they lack comes with it', async () => {
  // Starts on another screen and cuts the service before the list is opened, so the list has to do
  // with what the page already holds.
  const page = await app.openSignedIn({ path: '/', login: colleagueLogin('ellen') })
  await page.getByRole('button', { name: /^Chat/ }).waitFor()
  await app.cutService(page)
  await page.getByRole('button', { name: /^Chat/ }).click()
  await page.getByText('Your device is offline. Chats may not be up to date.').waitFor()
  const client = await signIn('priya')
  const discussionId = getDemoChatId(workshop)
  // Only the page is cut off. The client still reaches the service, so this message waits there
  // until the page is back.
  await client.send(create('DISCUSSION_MESSAGE', { discussionId, type: 'USER', text: 'Tea?' }))
  await findRow(page, 'Workshop').waitFor()
  await app.restoreService(page)
  // The app may be quicker to notice, and take the button away.
  const retry = page.getByRole('button', { name: 'RETRY' })
  await retry.click({ timeout: 2000 }).catch(() => {})
  await page.getByRole('button', { name: /^Ellen Marsh \(Me\) 16 Tasks sent/ }).waitFor()
  await findRow(page, 'Workshop').getByText('Tea?').waitFor()
  assert.equal(await retry.isVisible(), false)
})

test('among hundreds of chats, a message draws one row and moves nothing that is looked at', async () => {
  const page = await app.openSignedIn({ path: '/chat', login: colleagueLogin('aiko') })
  // The page is reloaded after the watch is set up, so that it runs under the watch from its
  // start.
  await watchRedraws(page.context())
  await page.reload()
  const client = await signIn('tomas')
  const say = (at: number, text: string) => {
    const discussionId = getDemoChatId(createRow(at))
    return client.send(create('DISCUSSION_MESSAGE', { discussionId, type: 'USER', text }))
  }
  await findRow(page, 'Chair 1').waitFor()
  // The first message may move the row to the top, which draws others too. After it the row is in
  // its place, and the second message should change nothing but the row itself.
  await say(1, 'Oiled')
  await findRow(page, 'Chair 1').getByText('Oiled').waitFor()
  // What is still being loaded draws more.
  do await page.waitForTimeout(1000)
  while ((await takeRedraws(page)).length > 0)
  // The loop above ended with a second in which nothing was drawn, so what is taken below belongs
  // to this message.
  await say(1, 'Waxed')
  await findRow(page, 'Chair 1').getByText('Waxed').waitFor()
  const row = await findRow(page, 'Chair 1').boundingBox()
  assert.ok(row)
  // A redraw has to lie within the height of the row. For a row from 100 to 164, one from 100 to
  // 164 passes and one that reaches 170 fails.
  for (const { top, bottom } of await takeRedraws(page)) {
    assert.ok(top >= row.y && bottom <= row.y + row.height, `${top} to ${bottom}`)
  }

  const row30 = findRow(page, 'Chair 30')
  await row30.scrollIntoViewIfNeeded()
  await page.waitForTimeout(500)
  const top = await getTop(page, 'Chair 30')
  // Both chats now belong further up, Chair 30 first as it was written to last. While the list is
  // being looked at, the row must stay at the very same height.
  await say(200, 'From far below')
  await say(30, 'From here')
  await row30.getByText('From here').waitFor()
  await page.waitForTimeout(500)
  assert.equal(await getTop(page, 'Chair 30'), top)
  await row30.hover()
  // Back at the top of the list the new order may show: the two latest messages first, then Chair
  // 1.
  await page.mouse.wheel(0, -10_000)
  await waitForOrder(page, ['Chair 30', 'Chair 200', 'Chair 1'])

  // What a search finds begins at the top, wherever the list was.
  const first = { 'Chair 2': 'Chair 200', 'Chair 1': 'Chair 1' }
  // Each search finds 111 chats, such as Chair 2, 20 to 29 and 200 to 299. The one expected on top
  // is the one that got a message above.
  for (const [text, name] of Object.entries(first)) {
    await page.mouse.wheel(0, 5000)
    await page.waitForTimeout(500)
    await page.getByRole('searchbox').fill(text)
    // A list that kept its scroll position would have the first row above the window, with a top
    // of 0 or less.
    await soon(async () => assert.ok((await getTop(page, name)) > 0))
  }
})
