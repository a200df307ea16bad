/*
 * Lets two signed-in people work on the same board and checks that a change by one reaches the
 * other's page without a reload. Permission, membership, name and archiving are changed while the
 * second page is open, so refusals and updates have to arrive there by themselves. The details are
 * opened from the history, and Back leads from them to it again. The last test needs one person,
 * and leaves the history's requests without an answer.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'

const app = testApp()

const path = `/projects/${documentId('autumn')}?view=FEED`

const pick = async (page: Page, picker: string, choice: string) => {
  await page.getByRole('combobox', { name: picker, exact: true }).click()
  await page.getByRole('option', { name: choice, exact: true }).click()
}

async function openDetails(page: Page): Promise<void> {
  await press(page, 'More options')
  await page.getByRole('menuitem', { name: 'Task Board details' }).click()
  await page.getByRole('heading', { name: 'Members' }).waitFor()
}

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Task Board name' })

/** The group of the member in this place of the list, the owner being the first. */
const groupOf = (page: Page, place: number) =>
  page.getByRole('combobox', { name: 'Permission level' }).nth(place)

test('who may only read any more keeps nothing of a new name, leaves and comes back', async () => {
  const ellen = await app.openSignedIn({ path, ...TABLET })
  const priya = await app.openSignedIn({ path, login: secondLogin })
  await openDetails(ellen)
  await openDetails(priya)

  await press(priya, 'Task Board name, Autumn Collection')
  await nameField(priya).fill('Priya’s Collection')
  // Priya's field must be open with text in it before this, so that the lost permission meets a
  // name not yet stored. Place 1 is the first member after the owner.
  await groupOf(ellen, 1).click()
  await ellen.getByRole('option', { name: 'Read Only' }).click()
  const refusal = priya.getByRole('alertdialog', { name: 'Sorry' })
  await refusal.getByText("You don't have permission to edit this Task Board's name.").waitFor()
  // What was typed can be copied.
  await priya.getByRole('alertdialog').getByText('Priya’s Collection').waitFor()
  await press(priya, 'Discard')
  await press(priya, 'OK')
  await priya.getByText('Autumn Collection').last().waitFor()
  // A count doesn't wait, which is why the old name is awaited first.
  assert.equal(await nameField(priya).count(), 0)
  assert.equal(await ellen.getByText('Priya’s Collection').count(), 0)

  // What is barred says why.
  await priya.getByText('Who can delete any tasks and categories?').click()
  // A locator looks anew each time, so the same one finds this second dialog after the first was
  // closed with OK.
  await refusal.waitFor()
  await press(priya, 'OK')
  await press(priya, 'Remove Priya Nair')
  await priya.getByRole('alertdialog', { name: 'Leave Task Board?' }).waitFor()
  await press(priya, 'OK')
  await priya.getByText('Recently opened').waitFor()
  const isOnBoard = ellen.getByRole('button', { name: 'Remove Priya Nair' })
  await isOnBoard.waitFor({ state: 'detached' })

  await press(ellen, 'ADD')
  await ellen.getByRole('checkbox', { name: 'Priya Nair' }).click()
  await press(ellen, 'DONE')
  await isOnBoard.waitFor()

  // The history behind has heard of it, but doesn't move before one wants it to.
  await press(ellen, 'Back')
  const joined = ellen.getByText(/Added Task Board members: \W*Priya Nair/)
  const left = ellen.getByText(/Removed Task Board members: \W*Priya Nair/)
  assert.equal(await joined.count(), 0)
  await press(ellen, 'New updates available')
  await joined.waitFor()
  await left.waitFor()
  await ellen.getByText('Unseen history').waitFor()

  // Ellen added Priya, but Priya removed herself, so narrowing the history to Priya leaves the
  // second entry alone.
  await pick(ellen, 'for', 'Priya Nair')
  await joined.waitFor({ state: 'detached' })
  await left.waitFor()
  await ellen.getByText('Show', { exact: true }).click()
  const all = ellen.getByRole('option', { name: 'All activity' })
  // Keys go to whatever has the focus, so the list must have it first. Then c and Enter choose
  // Comments, as and a space Assignments, d and a space Dates. If the c were kept, the next word
  // would be cas and match none of them.
  await all.and(ellen.locator(':focus')).waitFor()
  // The list stays open, and each choice ends the word that led to it.
  await ellen.keyboard.type('c\nas d ')
  await ellen.keyboard.press('Escape')
  await ellen.getByText('Comments, Dates and Assignments').first().waitFor()
  await ellen.getByText('They close at four today.').waitFor()
  assert.equal(await left.count(), 0)
})

test('what one changes, the other one sees, and never undoes unasked', async () => {
  const ellen = await app.openSignedIn({ path })
  const tomas = await app.openSignedIn({
    path,
    login: { ...secondLogin, email: 'tomas@tovra.test' },
  })
  await openDetails(ellen)
  await openDetails(tomas)

  await press(ellen, 'Task Board name, Autumn Collection')
  await nameField(ellen).fill('   ')
  await nameField(ellen).press('Enter')
  // The old name in this label shows that the blank one wasn't taken.
  await press(ellen, 'Task Board name, Autumn Collection')
  await nameField(ellen).fill(' Winter Collection ')
  await nameField(ellen).press('Enter')
  await tomas.getByText('Winter Collection', { exact: true }).last().waitFor()

  const archive = ellen.getByRole('switch', { name: 'Archive Task Board' })
  await archive.click()
  await ellen.getByRole('alertdialog', { name: 'Archive Task Board?' }).waitFor()
  // The switch goes over while the question is still open, and has to come back when Escape says
  // no.
  assert.equal(await archive.isChecked(), true)
  await ellen.keyboard.press('Escape')
  await ellen.getByRole('switch', { name: 'Archive Task Board', checked: false }).waitFor()
  await tomas.getByRole('status').waitFor({ state: 'detached' })
  await archive.click()
  await press(ellen, 'Yes')
  await tomas.getByText('This Task Board is Read-Only because it is archived.').waitFor()
  await press(tomas, 'ADD')
  await tomas.getByRole('alertdialog', { name: 'Archived Task Board' }).waitFor()
})

test('a history that gets no answer still shows, and narrows, what is held', async () => {
  const ellen = await app.openSignedIn({ path })
  const comment = ellen.getByText('They close at four today.')
  await comment.waitFor()
  // A handler that does nothing leaves the request pending, neither answered nor failed. It is set
  // after the comment is shown, so the page already holds a history to narrow.
  await ellen.context().route('**/task-feed-items?*', () => {})
  await pick(ellen, 'Show', 'Task completion')
  await ellen.keyboard.press('Escape')
  await comment.waitFor({ state: 'detached' })
  await ellen.getByText('Changed status from').first().waitFor()
})
