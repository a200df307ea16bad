/*
 * Drives the app in a browser to check reminders on tasks and the sending of a task to Evernote.
 * Beside the pages works a client of the same demo user: it makes, moves and deletes reminders
 * from outside, and reads which changes the service passed on. Reading uses those changes up, so
 * the tests share a state: one that counts changes needs the earlier ones read away first, also by
 * the test before it. For the notebook part, a test first sets how the service is to answer and
 * then presses the buttons.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { create, TestClient, update } from '../service/testing/TestClient'
import { startApp, TABLET, testApp } from './helpers/harness'
import { setPriyasRole } from './helpers/setPriyasRole'
import { soon } from './helpers/soon'
import { startJourney } from './helpers/startJourney'
import { waitForNews } from './helpers/waitForNews'

/** Another device of the demo user. */
let device: TestClient
/**
 * The client can sign in only once the service runs, so this is done between the start and the
 * handing over of the running app. Until then `device` is undefined, and no helper that uses it
 * may be called.
 */
const app = testApp(async () => {
  const running = await startApp()
  device = await TestClient.signIn(running.service)
  return running
})

/**
 * With a string the whole name must match: without `exact`, 'SEND' would also find 'SEND TASK TO
 * EVERNOTE'. For a regular expression Playwright ignores the option.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click()

/**
 * Makes a reminder from the other device, for the demo user as both its receiver and its creator.
 * The returned id is taken from the message itself, so a test can recognise the reminder in later
 * changes.
 */
const remind = async (task: string, date: string, hasTime: boolean, notes = '') => {
  const message = create('REMINDER', {
    taskId: task,
    userId: device.userId,
    createdBy: device.userId,
    remindAt: { date, hasTime },
    notes,
  })
  await device.send(message)
  return (message.data.attributes as { _id: string })._id
}

/** What the app has sent about reminders since the last look. */
const readChanges = async () =>
  (await device.receive()).filter(({ data }) => data.type === 'REMINDER').map(({ data }) => data)

/** Goes through the day and the time as they are; the notes are left to the caller. */
async function keepTime(page: Page): Promise<void> {
  await page.getByRole('dialog', { name: 'Date' }).waitFor()
  await press(page, 'OK')
  // Both dialogs have a button called OK. Waiting for the second one by its name keeps the next
  // press from hitting the first again.
  await page.getByRole('dialog', { name: 'Time' }).waitFor()
  await press(page, 'OK')
  await page.getByRole('textbox', { name: 'Notes' }).waitFor()
}

test('a reminder is at one moment everywhere, and a whole day is the same day', async () => {
  const task = taskId('autumn', 'Sketch the reading chair')
  // 02:30 UTC is 18:30 on the day before in Los Angeles (8 hours behind), 08:00 in Kolkata (5:30
  // ahead) and 15:30 in Auckland (13 ahead in March).
  await remind(task, '2031-03-05T02:30:00.000Z', true, ' Bring tape ')
  // A whole day is kept as midnight UTC. Read as a moment it would be 16:00 on the 5th in Los
  // Angeles, yet each page has to show the 6th.
  await remind(task, '2031-03-06T00:00:00.000Z', false)
  const open = (timezoneId: string) =>
    app.openSignedIn({ path: `/tasks/${task}`, timezoneId, ...TABLET })
  const pages = await Promise.all(
    ['America/Los_Angeles', 'Asia/Kolkata', 'Pacific/Auckland'].map(open),
  )
  // The texts go by position: the first belongs to the first time zone, and so on.
  const see = (...texts: string[]) =>
    Promise.all(pages.map((page, at) => page.getByText(texts[at] ?? '', { exact: true }).waitFor()))
  await see(
    'Tuesday 4th March 2031 at 06:30 pm',
    'Wednesday 5th March 2031 at 08:00 am',
    'Wednesday 5th March 2031 at 03:30 pm',
  )
  await see(...pages.map(() => 'Thursday 6th March 2031'))
  // Uses up what has come so far, so that the next reading holds just the changes made from here
  // on.
  await readChanges()

  // Nothing is sent for who only looks, and the day that is shown is the one that gets a time.
  const [west] = pages as [Page]
  await press(west, 'Tuesday 4th March 2031 at 06:30 pm')
  await keepTime(west)
  await press(west, 'DONE')
  await west.getByRole('dialog').waitFor({ state: 'hidden' })
  // The whole day goes through the same two dialogs, but here pressing OK at the time turns it
  // into a moment.
  await press(west, 'Thursday 6th March 2031')
  await keepTime(west)
  await press(west, 'DONE')
  // Midnight of the 6th in Los Angeles is 08:00 UTC, which is 13:30 in Kolkata and 21:00 in
  // Auckland. The other two pages get this without a reload.
  await see(
    'Thursday 6th March 2031 at 12:00 am',
    'Thursday 6th March 2031 at 01:30 pm',
    'Thursday 6th March 2031 at 09:00 pm',
  )
  const changes = await readChanges()
  // The outer list has one entry per change, the inner one its patches. DONE was pressed for both
  // reminders, but only the whole day that got a time may have led to a change.
  assert.deepEqual(
    changes.map(({ patches }) => patches),
    [
      [
        {
          op: 'UPDATE',
          path: '/remindAt',
          value: { date: '2031-03-06T08:00:00.000Z', hasTime: true },
        },
      ],
    ],
  )
  await Promise.all(pages.map((page) => page.context().close()))
})

test('the time of a reminder goes along on a journey', async () => {
  const task = taskId('autumn', 'Find a name for the collection')
  // In March London is at UTC and Berlin an hour ahead, so 23:30 on Wednesday becomes 00:30 on
  // Thursday: the day has to change along with the hour.
  await remind(task, '2031-03-05T23:30:00.000Z', true)
  const page = await app.openSignedIn()
  const travelTo = await startJourney(page)
  await travelTo('Europe/London')
  // The clock is replaced before the task is loaded, so that the timers of that page run by it. A
  // minute can then pass at once, and the new zone has to show without a reload.
  await page.clock.install()
  await page.goto(new URL(`/tasks/${task}`, page.url()).href)
  await page.getByText('Wednesday 5th March 2031 at 11:30 pm').waitFor()
  await travelTo('Europe/Berlin')
  await page.clock.fastForward(60_000)
  await page.getByText('Thursday 6th March 2031 at 12:30 am').waitFor()
  // Leaves nothing unread for the next test, whose first reading must hold exactly one new
  // reminder.
  await readChanges()
})

test('a reminder is made, comes, and goes with all its dialogs when it is deleted elsewhere', async () => {
  const task = taskId('shop', 'Choose the colour of the front door')
  const page = await app.openSignedIn({ path: `/tasks/${task}` })
  await press(page, 'Add reminder')
  await keepTime(page)
  // Leaving at the last step must make nothing; the count of new reminders further down would be 2
  // otherwise.
  await press(page, 'CANCEL')
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  const add = page.getByRole('button', { name: 'Add reminder', exact: true })
  // Puts the button at the lower edge of the view, where a row added near it could easily end up
  // out of sight.
  await add.evaluate((button) => button.scrollIntoView({ block: 'end' }))
  await add.click()
  await keepTime(page)
  await page.getByRole('textbox', { name: 'Notes' }).fill(' Green or blue? ')
  await press(page, 'DONE')
  // Fits names that end like 'at 06:30 pm'. A locator is looked up anew at each use, so this one
  // also finds the row of the second reminder below.
  const row = page.getByRole('button', { name: / at \d\d:\d\d [ap]m$/ }).first()
  await row.waitFor()
  // Waiting for the row doesn't prove that it can be seen. This asks what lies 10 pixels from its
  // left edge and 4 above its lower one: if something covers the row there, that is found instead,
  // and outside the view nothing is.
  const isSeen = (button: Element) => {
    const { left, bottom } = button.getBoundingClientRect()
    return button.contains(document.elementFromPoint(left + 10, bottom - 4))
  }
  await soon(async () => assert.ok(await row.evaluate(isSeen)))
  // Where now is a time that can be chosen, it has come already, and is marked so.
  const made = (await readChanges()).flatMap(({ attributes }) => attributes ?? [])
  // Changes to existing reminders carry patches and no attributes, and drop out in the line above.
  assert.equal(made.length, 1)
  const { _id: id, notes } = made[0] as { _id: string; notes: string }
  assert.equal(notes, ' Green or blue? ')

  const now = { date: new Date().toISOString(), hasTime: true }
  // Moving the reminder to the present moment from the other device makes it due, so that it turns
  // up among the notifications.
  await device.send(update('REMINDER', id, (patches) => patches.update('remindAt', now)))
  const news = await app.openSignedIn({ path: '/notifications' })
  await waitForNews(news, 'Green or blue?')

  await row.click()
  await keepTime(page)
  // The keys go to whatever has the focus, so the notes must have it already, with the cursor at
  // their end: ' Green or blue? ' and 'Red!' give the text awaited below. Playwright ignores
  // spaces at the ends when it compares.
  await page.keyboard.type('Red!')
  // The reminder is deleted while its dialog is open with unsaved notes. The page has to show
  // these once more before they are discarded.
  await device.send(update('REMINDER', id, (patches) => patches.update('deleted', true)))
  await page.getByRole('alertdialog').getByText('Green or blue? Red!', { exact: true }).waitFor()
  await press(page, 'Discard')
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await row.waitFor({ state: 'hidden' })
  // Takes the first reminder's deletion out of the way, since the last check expects to find the
  // second one's alone.
  await readChanges()

  const second = await remind(task, now.date, true)
  // Where a row has just gone, presses don't count for a moment.
  await page.waitForTimeout(600)
  await page.keyboard.press('Tab')
  await page.getByRole('button', { name: /^Remove .* at / }).press('Enter')
  await row.waitFor({ state: 'hidden' })
  // Not a button of the next row, which takes people off the task.
  await add.and(page.locator(':focus')).waitFor()
  const deletions = (await readChanges()).filter(({ patches }) =>
    JSON.stringify(patches).includes('deleted'),
  )
  assert.deepEqual(
    deletions.map((each) => each.id),
    [second],
  )
})

test('whoever loses the right to reminders while they write one can copy its notes', async () => {
  const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const page = await app.openSignedIn({ path, login: secondLogin })
  await press(page, 'Add reminder')
  await keepTime(page)
  await page.getByRole('textbox', { name: 'Notes' }).fill('Ask for ash')
  await setPriyasRole(device, 'PROJECT', 'autumn', 'READ_ONLY')
  await page.getByRole('alertdialog').getByText('Ask for ash', { exact: true }).waitFor()
  // This counts at once and doesn't wait, so the reminder's own dialog must be gone by the time
  // the alert shows the notes. An alertdialog has a role of its own and isn't counted.
  assert.equal(await page.getByRole('dialog').count(), 0)
})

/**
 * Sets how the notebook service refuses what is asked of it. With 'NONE' the requests go through.
 */
const answer = (refusal: string) => device.call('POST', '/evernote/stand-in', { refusal })

/** Waits for what the app says about the notebook service, and leaves it. */
async function read(page: Page, text: string, button = 'OK'): Promise<void> {
  const alert = page.getByRole('alertdialog', { name: 'Evernote' })
  await alert.getByText(text).waitFor()
  await alert.getByRole('button', { name: button }).click()
}

test('a task goes to a notebook, whatever that answers at first', async () => {
  await answer('SYSTEM_ERROR')
  const task = taskId('autumn', 'Sketch the reading chair')
  const page = await app.openSignedIn({ path: `/tasks/${task}` })
  await press(page, 'LOAD NOTEBOOKS')
  await read(page, 'Could not get your notebooks from Evernote.')
  await answer('NONE')
  // The same button works again after a failure, without a reload.
  await press(page, 'LOAD NOTEBOOKS')
  await press(page, 'SEND TASK TO EVERNOTE')
  await page.getByRole('combobox', { name: 'Notebook' }).click()
  await page.getByRole('option', { name: 'Suppliers' }).click()

  const refusals = {
    AUTH_REQUIRED: 'You need to allow Tovra to sync with Evernote to enable this feature.',
    QUOTA_REACHED: 'You have reached your monthly Evernote upload quota.',
    PERMISSION_DENIED: 'You do not have permission to send this task to Evernote.',
    SYSTEM_ERROR: 'Evernote may be experiencing technical issues. Please try again later.',
    USER_ERROR:
      'An unexpected error occurred. Please contact Tovra support if the problem persists.',
  }
  // Each refusal is set, met and closed in turn on the same page, so SEND has to stay usable after
  // every one.
  for (const [code, text] of Object.entries(refusals)) {
    await answer(code)
    await press(page, 'SEND')
    await read(page, text)
    // A refusal must not lose the chosen notebook; the next round sends to it without choosing
    // again.
    await page.getByRole('combobox', { name: 'Notebook' }).getByText('Suppliers').waitFor()
  }

  // The account site is where the user connects again, and tries the other states out.
  await answer('REAUTH_REQUIRED')
  await press(page, 'SEND')
  // Listening starts before the press that opens the window, as the event could be missed
  // otherwise.
  const opened = page.waitForEvent('popup')
  await read(page, "Tovra's authentication with Evernote has expired.", 'Re-Authorize')
  const site = await opened
  await site.getByText('You are signed in as Ellen Marsh.').waitFor()
  assert.match(site.url(), /#evernote$/)
  await site.getByRole('button', { name: 'REAUTHENTICATE' }).click()
  // What is pressed on the account site reaches the task's page, which stays open all the while
  // and is never reloaded here.
  await page.getByRole('button', { name: 'RE-AUTHENTICATE' }).waitFor()
  await site.getByRole('button', { name: 'All is well' }).click()
  await site.getByRole('button', { name: 'Not connected' }).click()
  await page.getByText('Evernote', { exact: true }).waitFor({ state: 'hidden' })
  await site.getByRole('button', { name: /^Connected AUTHORIZED/ }).click()
  await press(page, 'SEND TASK TO EVERNOTE')

  // Counts the requests that really leave the page, to prove that a double click on SEND sends the
  // task once.
  let sent = 0
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/send-to-evernote/')) sent += 1
  })
  await page.getByRole('button', { name: 'SEND', exact: true }).dblclick()
  const note = page.waitForEvent('popup')
  await press(page, 'VIEW IN EVERNOTE')
  const notePage = await note
  await notePage.getByRole('heading', { name: 'Sketch the reading chair' }).waitFor()
  assert.equal(sent, 1)

  await notePage.getByRole('button', { name: 'Delete the note' }).click()
  await notePage.getByText('This note doesn’t exist').waitFor()
  // Sooner, it could count as a double press.
  await page.waitForTimeout(500)
  await press(page, 'VIEW IN EVERNOTE')
  // The button still stands although the note is gone. After the error the page offers SEND again,
  // and sending makes a note that can be viewed.
  await read(page, 'An unexpected error occurred. Please try again later.')
  await press(page, 'SEND')
  await page.getByRole('button', { name: 'VIEW IN EVERNOTE' }).waitFor()
})

test('a task isn’t sent before there is a notebook to send it to', async () => {
  await answer('NONE')
  const page = await app.openSignedIn()
  // The real answer is fetched and its list replaced by one notebook that isn't the default, so
  // nothing is chosen at first and SEND is disabled. This has to be in place before the task is
  // opened, as the page then asks for its notebooks.
  await page.route('**/get-evernote-notebooks*', async (route) => {
    const response = await route.fetch()
    const notebooks = [{ guid: 'a/../b', name: 'Odd', isDefault: false }]
    await route.fulfill({ response, json: { notebooks } })
  })
  await page.goto(
    `${new URL(page.url()).origin}/tasks/${taskId('shop', 'Choose the colour of the front door')}`,
  )
  await press(page, 'SEND TASK TO EVERNOTE')
  const send = page.getByRole('button', { name: 'SEND', exact: true })
  assert.equal(await send.isDisabled(), true)
  await page.getByRole('combobox', { name: 'Notebook' }).click()
  await page.getByRole('option', { name: 'Odd' }).click()
  const request = page.waitForRequest(/send-to-evernote/)
  await send.click()
  // The id has to be escaped as one part of the path. Unescaped, 'a/../b' would be shortened by
  // the browser to 'b', and the request would go to another address.
  assert.match((await request).url(), /send-to-evernote\/a%2F..%2Fb$/)
  await read(page, 'An unexpected error occurred. Please contact Tovra support')
})
