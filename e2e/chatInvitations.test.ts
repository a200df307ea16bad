/*
 * Follows invitations by email from the dialog that sends them to the chat that the invited person
 * joins. Whether a mail went out is read from the log of the app, where each shows up as a line.
 * The tests cover typed addresses, an address book in a popup, a cut connection and a refused
 * invitation. Addresses are typed to whatever has the focus, so the tests also depend on the
 * dialog handing it back to its field.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { TestClient } from '../service/testing/TestClient'
import { inChat } from './helpers/chats'
import { TABLET, testApp } from './helpers/harness'
import { signUp } from './helpers/newcomers'

const app = testApp()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const addressField = (page: Page) => page.getByLabel('Add by email address')
/**
 * The same words can stand in several places, some of them hidden, so the first visible one is
 * enough.
 */
const shows = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()
/**
 * Counts first invitations and repeated ones alike. It reads the log as it is now, so the page
 * should have shown the result before.
 */
const countMails = (address: string) =>
  app.log.filter((line) => line.startsWith(`Mail to ${address}: Ellen Marsh has invited you`))
    .length

async function openAddPeople(): Promise<Page> {
  const page = await app.openSignedIn({ path: '/chat' })
  await button(page, 'More options').click()
  await page.getByText('Add People').click()
  await addressField(page).waitFor()
  return page
}

/** Types an address and sends it off, as often as wanted without leaving the field. */
async function submit(page: Page, address: string): Promise<void> {
  // Adds to what is in the field already, and expects the focus to be there. A text that was
  // refused has to be cleared by the caller.
  await page.keyboard.type(address)
  await page.keyboard.press('Enter')
}

/**
 * Skips the step after signing up and returns with the home page in view.
 */
async function signUpAtHome(fullname: string, email: string): Promise<Page> {
  const page = await signUp(app, { fullname, email }, TABLET)
  await button(page, 'ADD LATER').click()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  return page
}

test('who is invited by address signs up, and finds the chat that waits for them', async () => {
  const page = await openAddPeople()
  await submit(page, 'nora')
  await shows(page, 'Invalid email address')
  // “nora” was refused and still stands in the field, where the next address would be appended to
  // it.
  await addressField(page).fill('')
  // Capitals don't make another person: this address and the next are both recognised as contacts.
  await submit(page, 'Demo@tovra.test')
  await shows(page, 'demo@tovra.test is already a contact')
  await submit(page, 'PRIYA@tovra.test')
  await shows(page, 'priya@tovra.test is already a contact')
  await submit(page, 'nora@example.test')
  await page.getByRole('dialog', { name: 'Contact invite sent' }).click()
  await shows(page, '1 contact invited')
  let calls = 0
  // Listening begins before the double click, so that both presses would be counted.
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/resend-invite')) calls += 1
  })
  await page.getByRole('link', { name: 'Resend Invite' }).dblclick()
  await shows(page, 'Invite re-sent successfully')
  // One request for two presses, and two mails in all: the invitation and its repetition.
  assert.deepEqual([calls, countMails('nora@example.test')], [1, 2])
  await button(page, 'DONE').click()

  // The chat is begun with the bare address, before anybody has signed up with it.
  await button(page, 'New chat').click()
  await page.getByRole('searchbox').last().fill('nora')
  await page.getByText('nora@example.test').click()
  await button(page, 'START').click()
  await button(page, 'GOT IT').click()
  const ellen = inChat(page)
  await ellen.say('Welcome to the workshop!')

  const guest = await signUpAtHome('Nora Vale', 'nora@example.test')
  // A full address is built from the page's own, so that the guest stays on the same host.
  await guest.goto(new URL('/chat', guest.url()).href)
  await button(guest, 'Get started').click()
  await button(guest, 'Got it').click()
  await guest.getByText('Welcome to the workshop!').click()
  await button(guest, 'Accept').click()
  await button(guest, 'GOT IT').click()
  await shows(guest, 'Welcome to the workshop!')
  await inChat(guest).say('Thank you, Ellen!')
  await shows(page, 'Thank you, Ellen!')
  await ellen.say('See you on Monday')
  await shows(guest, 'See you on Monday')
  await button(page, 'Back').click()
  await shows(page, 'Nora Vale')
  // The name has taken the place of the address in Ellen's list. It is awaited above, because this
  // count doesn't wait.
  assert.equal(await page.getByText('nora@example.test').count(), 0)
})

test('an address book that fails or is refused says so; one that opens holds people to invite', async () => {
  const page = await openAddPeople()
  const answer = async (choice: string | RegExp) => {
    // The popup is awaited together with the click, or it could open before anybody listens.
    const [popup] = await Promise.all([
      page.waitForEvent('popup'),
      button(page, 'Google Contacts').click(),
    ])
    const chosen = popup.getByRole('button', { name: choice })
    await chosen.waitFor()
    // The popup may close while the click is still under way, which makes the click fail. That
    // error is dropped, as the closing is what tells that the choice was made.
    await Promise.all([popup.waitForEvent('close'), chosen.click().catch(() => {})])
  }
  await answer('Cancel')
  const alert = page.getByRole('alertdialog', { name: 'Error connecting to Google' })
  await alert.getByRole('button', { name: 'OK' }).click()
  const contacts = '**/get-google-contacts*'
  // The first try fails through the person, this one through the service: the request for the
  // contacts is answered with an error.
  await page.route(contacts, (route) => route.fulfill({ status: 500 }))
  await button(page, 'Google Contacts').click()
  await shows(page, 'Could not load Google contacts')
  // Without this, the choice of an account below would run into the same error.
  await page.unroute(contacts)
  await page.keyboard.press('Escape')

  await answer(/^Sam Reed/)
  const person = (name: string) => page.getByRole('checkbox', { name })
  await person('Chiara Moretti').click()
  await person('carl').click()
  // Priya is a contact already and isn't offered. The other two were clicked before, so the list
  // is known to be there.
  assert.equal(await person('Priya Nair').count(), 0)
  await button(page, 'SEND INVITES').click()
  await page.getByRole('dialog', { name: '2 invites sent' }).click()
  await shows(page, '2 contacts invited')
  await shows(page, 'chiara@example.test')
  assert.equal(countMails('carl@example.test'), 1)
})

test('offline, an invitation waits for the network; one that was to go out again says that it failed', async () => {
  const page = await openAddPeople()
  await app.cutService(page)
  await submit(page, 'olaf@example.test')
  await page.getByRole('dialog', { name: 'Contact invite sent' }).click()
  // The confirmation comes at once, but an invitation counts only when the service has it.
  await shows(page, '0 contacts invited')
  // The waiting invitation has to survive a reload, not just the closing of the dialog.
  await page.reload()

  await button(page, 'New chat').click()
  const search = page.getByPlaceholder('Enter an email, contact or group chat name')
  await search.fill('lucia')
  // Sending again isn't put off until the network is back, unlike a new invitation. It fails at
  // once and says so.
  await page.getByRole('link', { name: 'Resend Invite' }).press('Enter')
  await shows(page, 'Re-sending failed, please try again')
  // The link stands in a row that adds the person.
  assert.equal(await search.inputValue(), 'lucia')

  await search.fill('olaf')
  await shows(page, 'No Results')
  assert.equal(countMails('olaf@example.test'), 0)
  await app.restoreService(page)
  // The search isn't touched again: the result has to appear by itself once the invitation has
  // gone through.
  await shows(page, 'olaf@example.test')
  assert.equal(countMails('olaf@example.test'), 1)
})

test('the next address, typed or pasted, isn’t lost to the confirmation of the last one', async () => {
  const page = await openAddPeople()
  await submit(page, 'mara@example.test')
  const confirmation = page.getByRole('dialog', { name: 'Contact invite sent' })
  // The confirmation must have the focus before typing starts, otherwise the test would show
  // nothing.
  await confirmation.and(page.locator(':focus')).waitFor()
  await page.keyboard.type('mila@example.test')
  // Compares the whole address, since the first letter is the one most easily lost when the focus
  // moves.
  assert.equal(await addressField(page).inputValue(), 'mila@example.test')
  // Copies the address before Enter sends it, so that the same one can be pasted while the next
  // confirmation is up.
  for (const key of ['Control+A', 'Control+C', 'Enter']) await page.keyboard.press(key)
  await confirmation.and(page.locator(':focus')).waitFor()
  await page.keyboard.press('Control+V')
  assert.equal(await addressField(page).inputValue(), 'mila@example.test')
})

test('an address that is one too many stays in its field, with the keyboard', async () => {
  // Speaks to the service directly, which spares fifty rounds through the dialog.
  const ellen = await TestClient.signIn(app.service)
  // The id also forms the address, so the fifty invitations go to fifty different people, from
  // pupil0 to pupil49.
  const invite = (_id: string) => ({
    _id,
    type: 'ADD_CONTACTS',
    data: { emails: [`${_id}@example.test`] },
  })
  await ellen.send(...Array.from({ length: 50 }, (_, at) => invite(`pupil${at}`)))
  const page = await openAddPeople()
  // The fifty-first is refused, and the alert has to name the address it is about.
  await submit(page, 'late@example.test')
  const alert = page.getByRole('alertdialog', { name: 'Too many invitations' })
  await alert.getByText('late@example.test').waitFor()
  await alert.getByRole('button', { name: 'OK' }).press('Enter')
  // A refused invitation must not leave its confirmation standing.
  await page.getByRole('dialog', { name: 'Contact invite sent' }).waitFor({ state: 'detached' })
  await addressField(page).and(page.locator(':focus')).waitFor()
  assert.equal(await addressField(page).inputValue(), 'late@example.test')
})
