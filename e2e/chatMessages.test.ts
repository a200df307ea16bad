/*
 * Drives a running app through several browser windows at once, with one chat open in each, and
 * checks that what one person does there reaches the others. A step is done in one window and then
 * awaited in the rest, because the changes arrive on their own time. Messages, drafts and files
 * carry over from step to step within a test, so the steps can't change places. Each test ends by
 * comparing the text of the last messages between windows.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { workshop } from '../service/demo/chats/workshop'
import { type ChatWindow, chatPath, openChat } from './helpers/chats'
import { putFinger } from './helpers/finger'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'

const app = testApp()

/**
 * Matches part of the text, whatever its case, so the words given must occur in one message only.
 */
const message = ({ page }: ChatWindow, text: string) =>
  page.getByRole('article').filter({ hasText: text })

/**
 * Waits for the copy entry because it is offered on other people's messages too. Aiko's sheet on
 * Ellen's message has it, but no 'Delete Message'.
 */
const openSheet = async (chat: ChatWindow, text: string) => {
  await chat.text(text).click({ button: 'right' })
  await chat.text('Copy Message Text').waitFor()
}

/** The finger lifts from what has risen below it, and presses none of it. */
async function holdForSheet(chat: ChatWindow, text: string): Promise<void> {
  const box = await chat.text(text).boundingBox()
  assert.ok(box)
  const finger = await putFinger(chat.page)
  await finger.hold({ x: box.x + 20, y: box.y + 8 })
  const entry = chat.text('Copy Message Text')
  // A trial click checks that the entry is visible, has stopped moving and would receive the
  // press, but presses nothing. The finger so lifts from a sheet that has come to rest.
  await entry.click({ trial: true })
  await finger.lift()
  // A press caused by the lifting would close the sheet a little later, and a check made at once
  // would miss that.
  await chat.page.waitForTimeout(500)
  assert.ok(await entry.isVisible())
}

/**
 * Returns once 'Yes' is pressed, not once the message is gone. Callers wait for that in the
 * windows they care about.
 */
async function deleteMessage(chat: ChatWindow, text: string): Promise<void> {
  await openSheet(chat, text)
  await chat.text('Delete Message').click()
  await press(chat.page, 'Yes')
}

/**
 * Acts in the windows at the same time and gives the results in the order of the chats. One
 * failure fails the whole step.
 */
const onAll = <T>(chats: ChatWindow[], act: (chat: ChatWindow) => Promise<T>) =>
  Promise.all(chats.map(act))

/** The last messages, with their files and reactions, once all windows show the same. */
async function expectSame(chats: ChatWindow[], last: RegExp): Promise<void> {
  const copies = await onAll(chats, async ({ page }) => {
    const articles = page.getByRole('article')
    // Reading the texts doesn't wait for anything, so the newest message has to be there first.
    await articles.last().filter({ hasText: last }).waitFor()
    return (await articles.allInnerTexts()).slice(-4)
  })
  for (const copy of copies) assert.deepEqual(copy, copies[0])
}

test('three people react, edit and delete, and all see the same', async () => {
  const path = chatPath(workshop)
  const all = await Promise.all([
    openChat(app, 'ellen', path),
    openChat(app, 'tomas', path, TABLET),
    openChat(app, 'aiko', path),
  ])
  const [ellen, tomas, aiko] = all
  const question = 'Who has the long clamps?'
  await ellen.say(question)
  await onAll(all, (chat) => chat.text(question).waitFor())

  // The count is part of the button's name, so finding the button also checks the count.
  const thumbs = (chat: ChatWindow, count: number) =>
    message(chat, question).getByRole('button', { name: `👍 ${count}` })
  await message(tomas, question).getByRole('button', { name: 'Add reaction' }).click()
  await tomas.page.getByRole('searchbox').fill('thumbs')
  await tomas.page.getByRole('searchbox').press('Enter')
  // Tomás's own thumb and these two make 3. Pressing again takes one's own back, so Tomás and
  // Ellen then leave 3 - 2 = 1, which is Aiko's.
  await onAll([ellen, aiko], (chat) => thumbs(chat, 1).click())
  await onAll(all, (chat) => thumbs(chat, 3).waitFor())
  await onAll([tomas, ellen], (chat) => thumbs(chat, 3).click())
  await onAll(all, (chat) => thumbs(chat, 1).waitFor())

  // This draft has to outlast the edit and the reload in between. It is expected in the field
  // again after SAVE.
  await ellen.field.fill('Half a sentence')
  await openSheet(ellen, question)
  await ellen.text('Edit Message').click()
  await ellen.text('Editing Message').waitFor()
  assert.equal(await ellen.field.inputValue(), question)
  // Typed rather than filled in: the words end up behind the question only if editing has put the
  // caret there.
  await ellen.page.keyboard.type(' I need two.')
  await ellen.page.reload()
  await ellen.text('Editing Message').waitFor()
  await press(ellen.page, 'SAVE')
  const edited = `${question} I need two.`
  await onAll(all, (chat) => chat.text(edited).waitFor())
  assert.equal(await ellen.field.inputValue(), 'Half a sentence')

  await tomas.say('Aiko has them')
  await aiko.say('On my desk')
  await onAll(all, (chat) => chat.text('On my desk').waitFor())
  // Aiko is about to copy what Ellen takes back.
  await holdForSheet(aiko, edited)
  // Counting doesn't wait, but the sheet is already open here, so a delete entry would be counted.
  assert.equal(await aiko.text('Delete Message').count(), 0)
  await deleteMessage(ellen, edited)
  await onAll(all, (chat) => message(chat, edited).waitFor({ state: 'detached' }))
  // Nobody closes Aiko's sheet. It has to go together with the message it belongs to.
  await aiko.text('Copy Message Text').waitFor({ state: 'hidden' })

  // Tomás edits on one device what he deletes on another.
  const phone = await openChat(app, 'tomas', path)
  await tomas.field.fill('Or Jonas')
  await openSheet(tomas, 'Aiko has them')
  await tomas.text('Edit Message').click()
  await tomas.text('Editing Message').waitFor()
  await tomas.page.keyboard.type(', all of them')
  await deleteMessage(phone, 'Aiko has them')
  // The dialog shows the edited words, since the message they were meant for is gone. Discarding
  // them brings the earlier draft back to the field.
  const left = tomas.page.getByRole('alertdialog').getByText('Aiko has them, all of them')
  await left.waitFor()
  await press(tomas.page, 'Discard')
  await left.waitFor({ state: 'detached' })
  assert.equal(await tomas.text('Editing Message').count(), 0)
  assert.equal(await tomas.field.inputValue(), 'Or Jonas')
  await press(tomas.page, 'SEND')

  await expectSame([...all, phone], /Or Jonas/)
  // What is loaded afresh must read the same as what came in piece by piece in Ellen's window.
  await aiko.page.reload()
  await expectSame([ellen, aiko], /Or Jonas/)
})

test('two people give each other files, open them, and take their own back', async () => {
  const path = chatPath({ members: ['ellen', 'priya'] })
  const both = await Promise.all([
    openChat(app, 'ellen', path),
    openChat(app, 'priya', path, TABLET),
  ])
  const [ellen, priya] = both
  await onAll(both, ({ page }) => press(page, 'GOT IT'))
  await press(ellen.page, 'Add attachment')
  // Listening begins before the press that opens the chooser, or the event could pass unheard. The
  // new page below is awaited in the same way.
  const chooser = ellen.page.waitForEvent('filechooser')
  await press(ellen.page, 'Pick a document...')
  const [mimeType, buffer] = ['text/plain', Buffer.from('41 cm')]
  await (await chooser).setFiles({ name: 'shelf.txt', mimeType, buffer })
  await ellen.text('Done').waitFor()
  await ellen.say('As measured')

  const opened = priya.page.context().waitForEvent('page')
  await message(priya, 'As measured').getByRole('button', { name: 'shelf.txt' }).click()
  assert.equal(await (await opened).locator('body').innerText(), '41 cm')
  await priya.page.bringToFront()

  const file = ({ page }: ChatWindow, name: string) => page.getByRole('listitem', { name })
  const remove = (chat: ChatWindow, name: string) =>
    file(chat, name).getByRole('button', { name: 'Delete attachment' }).click()
  await onAll(both, ({ page }) => page.getByRole('tab', { name: /Attachments/i }).click())
  await file(priya, 'shelf.txt').getByText('By Ellen, Today').waitFor()
  // Priya can press delete on Ellen's file, but gets a refusal instead of the question that 'Yes'
  // answers.
  await remove(priya, 'shelf.txt')
  await priya.text('The app does not have the required permissions.').waitFor()
  await press(priya.page, 'OK')

  await remove(ellen, 'shelf.txt')
  await press(ellen.page, 'Yes')
  await remove(priya, 'lease.pdf')
  await press(priya.page, 'Yes')
  await onAll(both, async (chat) => {
    await file(chat, 'shelf.txt').waitFor({ state: 'detached' })
    await file(chat, 'lease.pdf').waitFor({ state: 'detached' })
    // Two other files stay in the list, so nothing went but the two that were removed.
    assert.equal(await chat.page.getByRole('listitem').count(), 2)
    // A row of tabs takes one press in half a second.
    await chat.page.waitForTimeout(500)
    await chat.page.getByRole('tab', { name: /Chat/i }).click()
  })
  await expectSame(both, /As measured/)
  // The message outlives its file: 'As measured' is still the last one, without a button for
  // shelf.txt.
  await onAll(both, async ({ page }) =>
    assert.equal(await page.getByRole('button', { name: 'shelf.txt' }).count(), 0),
  )
})
