/*
 * Exercises the making, editing and losing of chats, with each person in a signed-in page of their
 * own. The helpers open the list of chats and the dialog for picking people; the tests then
 * interleave what several people do. The order of steps is the point: dialogs are opened before
 * somebody else saves, and networks are cut before a chat begins, so that windows act on outdated
 * knowledge. What the others finally see decides whether it all came together.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { getPicture } from '../service/pictures/getPicture'
import { colleagueLogin, inChat } from './helpers/chats'
import { TABLET, testApp } from './helpers/harness'

const app = testApp()

/** Somebody's list of chats. */
async function openList(person: Parameters<typeof colleagueLogin>[0], device = {}) {
  // The device is spread first, so it can't replace the path or the login.
  const page = await app.openSignedIn({ ...device, path: '/chat', login: colleagueLogin(person) })
  await page.getByRole('button', { name: 'New chat' }).waitFor()
  return page
}

/**
 * The name may be just a part of the label, so a row is found even if its button holds more text.
 */
const findRows = (page: Page, name: string) => page.getByRole('button', { name })

/** The list under the chat may show the message too. */
const seeMessage = (text: string, ...readers: Page[]) =>
  Promise.all(readers.map((page) => page.getByText(text).last().waitFor()))

/** The dialog in which people are picked for a chat. */
function inDialog(page: Page) {
  // Locators are looked up anew at each use, so this can be called before the dialog is there.
  const dialog = page.getByRole('dialog')
  const button = (name: string | RegExp) => dialog.getByRole('button', { name })
  return {
    button,
    name: dialog.getByRole('textbox', { name: /^Choose a chat name/ }),
    async pick(name: string) {
      await dialog.getByRole('searchbox').fill(name)
      // The chats with them stand above.
      await button(new RegExp(`^${name}`))
        .last()
        .click()
      // The person has to be picked before the search is filled again for the next one.
      await button(`Remove ${name}`).waitFor()
    },
  }
}

/**
 * Leaves the dialog open, so the caller decides how it ends. Without people it is merely opened.
 */
async function startChat(page: Page, ...people: string[]) {
  await page.getByRole('button', { name: 'New chat' }).click()
  const dialog = inDialog(page)
  for (const name of people) await dialog.pick(name)
  return dialog
}

/** Faster than the screen can change, however busy the machine is. */
const pressTwice = (button: Locator) =>
  button.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })

async function editChat(page: Page) {
  const members = page.getByRole('button', { name: 'Members', expanded: false })
  // count doesn't wait. If the members are already unfolded, or there is no such button, nothing
  // is pressed, as a press would fold them up again.
  if (await members.count()) await members.click()
  await page.getByRole('button', { name: 'Edit Chat' }).click()
  return inDialog(page)
}

/**
 * Needs the edit dialog to be open. The picture belongs to the chat only after SAVE, which the
 * caller presses.
 */
async function choosePicture(page: Page) {
  const { button } = inDialog(page)
  await button('Choose a chat image').click()
  const chooser = page.waitForEvent('filechooser')
  await button('Pick image from gallery...').click()
  const buffer = getPicture('chair') as Buffer
  await (await chooser).setFiles({ name: 'chair.png', mimeType: 'image/png', buffer })
  await page.getByRole('button', { name: 'Use photo' }).click()
}

test('a group is made offline, changed by two at once, and lost by who is taken out', async () => {
  // Tomás is there twice, to show that a change reaches both of his devices.
  const [ellen, aiko, tomas, tomasTablet, priya] = await Promise.all([
    openList('ellen'),
    openList('aiko', TABLET),
    openList('tomas'),
    openList('tomas', TABLET),
    openList('priya'),
  ])
  await ellen.context().setOffline(true)
  const making = await startChat(ellen, 'Aiko Tanaka', 'Tomás Rivera')
  await making.name.fill('Boat trip')
  // Two presses must make one group. A second “Boat trip” would fail the clicks on its row below,
  // since a click needs a single match.
  await pressTwice(making.button('START'))
  await inChat(ellen).say('Who rows?')
  await seeMessage('Who rows?', ellen)
  await ellen.context().setOffline(false)
  for (const page of [aiko, tomas, tomasTablet]) await findRows(page, 'Boat trip').click()
  await seeMessage('Who rows?', aiko, tomas, tomasTablet)

  // Both dialogs are open before either is saved. Ellen changes the name and the members, Aiko the
  // picture, and neither save may undo the other.
  const naming = await editChat(ellen)
  await editChat(aiko)
  await naming.name.fill('Lake')
  await naming.pick('Priya Nair')
  await choosePicture(aiko)
  await Promise.all([ellen, aiko].map((page) => inDialog(page).button('SAVE').click()))
  await seeMessage('changed chat image', ellen, tomas)
  // Who comes later reads what was said before.
  await findRows(priya, 'Lake').click()
  await seeMessage('Who rows?', priya)

  // Tomás has something unsaved on each device, a message here and a new name there, when Aiko
  // takes him out.
  await inChat(tomas).field.fill('I can only')
  const editing = await editChat(tomasTablet)
  await editing.name.fill('Sea')
  const removing = await editChat(aiko)
  await removing.button('Remove Tomás Rivera').click()
  await removing.button('SAVE').click()
  for (const [page, text] of [
    [tomas, 'I can only'],
    [tomasTablet, 'Sea'],
  ] as const) {
    // The alert has to show the very text that would be lost.
    const left = page.getByRole('alertdialog').filter({ hasText: text })
    await left.getByRole('button', { name: 'Discard' }).click()
    await page.getByRole('button', { name: 'View all chats' }).click()
    // Another chat is awaited first. In a list not yet drawn, a count of 0 would prove nothing.
    await findRows(page, 'Autumn Collection').waitFor()
    assert.equal(await findRows(page, 'Lake').count(), 0)
  }
  await inChat(priya).say('I do')
  await seeMessage('I do', ellen, aiko)
})

test('a chat that exists is offered, and two who begin one with each other at once share it', async () => {
  const [aiko, priya] = await Promise.all([openList('aiko', TABLET), openList('priya')])
  // These three already share a chat, so the dialog offers it and no new one is made.
  const again = await startChat(aiko, 'Ellen Marsh', 'Tomás Rivera')
  await again.button(/^Workshop/).click()
  await aiko.getByRole('textbox', { name: 'Message Workshop' }).waitFor()
  await aiko.goBack()

  // Offline, Priya can't learn of the chat that Aiko starts, so each side makes one of its own.
  await priya.context().setOffline(true)
  await (await startChat(aiko, 'Priya Nair')).button('START').click()
  await (await startChat(priya, 'Aiko Tanaka')).button('START').click()
  for (const page of [aiko, priya]) await page.getByRole('button', { name: 'GOT IT' }).click()
  await inChat(aiko).say('Are you there?')
  await inChat(priya).say('Have you got a minute?')
  await priya.context().setOffline(false)
  await seeMessage('Are you there?', priya)
  await seeMessage('Have you got a minute?', aiko)
  await priya.goBack()
  // One row means that both beginnings have become the same chat.
  assert.equal(await findRows(priya, 'Aiko Tanaka').count(), 1)
})

test('at a desk, Enter leaves the keyboard in the name of a chat', async () => {
  const ellen = await openList('ellen', { ...TABLET, hasTouch: false, isMobile: false })
  const { name } = await startChat(ellen, 'Aiko Tanaka', 'Tomás Rivera')
  await name.fill('Boat')
  await name.press('Enter')
  // Typed to the page and not to the field, so the letters go wherever the focus is. Had Enter
  // moved it, the name would still be “Boat”.
  await ellen.keyboard.type(' trip')
  assert.equal(await name.inputValue(), 'Boat trip')
})

test('whoever invites somebody by keys stays in the dialog while the service is silent', async () => {
  const ellen = await openList('ellen')
  await app.cutService(ellen)
  const { button } = await startChat(ellen)
  await ellen.keyboard.press('Tab')
  await button(/^Aiko Tanaka/).press('Enter')
  // This button disappears with its own press, and the focus needs a new place.
  await button('Remove Aiko Tanaka').press('Enter')
  // Not “Close”, which the next Enter would press.
  const field = ellen.getByRole('dialog').getByRole('searchbox')
  await field.and(ellen.locator(':focus')).waitFor()
  // No contact has this address, so Enter adds the address itself.
  await field.fill('bo@elsewhere.test')
  await ellen.keyboard.press('Enter')
  await button('START').press('Enter')
  // All that was there has made way for it.
  await button('CANCEL').and(ellen.locator(':focus')).waitFor()
})
