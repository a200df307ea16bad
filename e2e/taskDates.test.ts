/*
 * Drives the date, repeat and reminder controls of a task in a browser and compares what the
 * window shows with what the service has stored. openTask creates a task and hands back the page
 * with two readers; a test then presses buttons and turns wheels, and becomes polls a reader until
 * the stored value matches, since a change may reach the service some time after the press. The
 * tests share one app and one board, but each works on tasks of its own, whose id is also their
 * name. A date without a time is expected as midnight UTC, a date with one as the real instant.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { isDeepStrictEqual } from 'node:util'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import type { DateReminderRecord, TaskRecord } from '../service/entities/records'
import { create, TestClient, update } from '../service/testing/TestClient'
import type { AnyPatchBuilder } from '../src/entities/PatchBuilder'
import { testApp } from './helpers/harness'

const app = testApp()

const board = documentId('autumn')
/**
 * A day without a time is the same value in whatever zone it was picked: 5 March is
 * 2030-03-05T00:00:00.000Z in Los Angeles and in Tokyo alike.
 */
const day = (text: string) => ({ date: `${text}T00:00:00.000Z`, hasTime: false })

const signIn = (email?: string) => TestClient.signIn(app.service, email)

/** A task of the demo user's board, open on her phone, and what the service holds of it. */
async function openTask(_id: string, timezoneId: string, attributes = {}) {
  // The zone is given twice, to the user's record here and to the browser window below, so that
  // the service and the page agree on what a day is.
  const own = await signIn()
  await own.send(
    update('USER', own.userId, (patches) => patches.update('timezone', timezoneId)),
    create('TASK', { _id, name: _id, projectId: board, ...attributes }),
  )
  const page = await app.openSignedIn({ path: `/tasks/${_id}`, timezoneId })
  const load = async () => (await own.call('GET', `/api/v2/tasks?taskIds[]=${_id}`)).body
  const readTask = async (): Promise<TaskRecord> => (await load()).tasks[0]
  const readReminders = async (): Promise<DateReminderRecord[]> =>
    ((await own.getInitialData()).dateReminders as DateReminderRecord[]).filter(
      ({ entityId }) => entityId === _id,
    )
  return { page, readTask, readReminders }
}

/** Until a change has reached the service. */
async function becomes<Value>(read: () => Promise<Value>, expected: Value): Promise<void> {
  // Up to a hundred reads with 100 ms between them, so roughly ten seconds plus the time of the
  // reads themselves.
  for (let tries = 0; tries < 100; tries += 1) {
    if (isDeepStrictEqual(await read(), expected)) return
    await new Promise((resolve) => setTimeout(resolve, 100))
  }
  // The last read is asserted rather than compared, so a value that never arrives fails with a
  // readable difference.
  assert.deepEqual(await read(), expected)
}

/**
 * The exact name matters, because "Due, 6 Mar 2030" is also the beginning of "Due, 6 Mar 2030
 * 12:00am". Hidden buttons of the same name are passed over.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click()

const shows = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor()

/** Turns wheels by typing what they are to show. */
async function turn(page: Page, wheels: Record<string, string>): Promise<void> {
  // The wheels are turned in the order in which the caller wrote the keys, so Year, Month, Day
  // stays that way.
  for (const [name, entry] of Object.entries(wheels)) {
    const wheel = page.getByRole('listbox', { name })
    await wheel.focus()
    await page.keyboard.type(entry)
    // Typing goes to whatever has the focus, so the entry must be selected before the next wheel
    // takes the focus away.
    await wheel.getByRole('option', { name: entry, exact: true, selected: true }).waitFor()
  }
}

const choose = async (page: Page, name: string, entry: string) => {
  await page.getByRole('combobox', { name }).filter({ visible: true }).first().click()
  await page.getByRole('option', { name: entry, exact: true }).click()
}

// Each row holds a zone, the UTC time of 9:00 there, and the UTC instant of 10:30 there on 5
// March. Los Angeles is eight hours behind UTC on that day, so 9:00 is 17:00 and 10:30 is 18:30;
// Tokyo is nine hours ahead, which gives 00:00 and 01:30.
for (const [zone, nine, half] of [
  ['America/Los_Angeles', '17:00', '2030-03-05T18:30:00.000Z'],
  ['UTC', '09:00', '2030-03-05T10:30:00.000Z'],
  ['Asia/Tokyo', '00:00', '2030-03-05T01:30:00.000Z'],
] as const) {
  test(`dates, their rule and their reminders mean the days of ${zone}`, async () => {
    // The id becomes part of a path, where the slash of a zone name would start another segment:
    // America/Los_Angeles turns into America-Los_Angeles.
    const { page, readTask, readReminders } = await openTask(zone.replace('/', '-'), zone)
    const readDates = async () => {
      const { startAt, dueAt, repeats } = await readTask()
      // The comparison is strict, so a rule that is missing has to be made null to equal a rule
      // that was cleared.
      return { startAt, dueAt, repeats: repeats ?? null }
    }
    const remindAt = async () => (await readReminders()).map((each) => each.remindAt)

    await press(page, 'Due, No due date')
    await turn(page, { Year: '2030', Month: 'March', Day: '5' })
    await press(page, 'OK')
    // The time isn't asked for again, however fast it is skipped.
    await press(page, 'SKIP')
    await shows(page, '5 Mar 2030')
    await becomes(readDates, { startAt: null, dueAt: day('2030-03-05'), repeats: null })
    // The reminder that comes with a due date is for 9:00 local time on the day before. For Los
    // Angeles that is 2030-03-04T17:00:00.000Z.
    await becomes(remindAt, [`2030-03-04T${nine}:00.000Z`])
    await choose(page, 'Number', 'on the day')
    await becomes(remindAt, [`2030-03-05T${nine}:00.000Z`])

    await press(page, 'Add Repeat')
    await choose(page, 'Unit', 'week(s)')
    await press(page, 'SAVE')
    // Whoever sends it without a number goes on with that.
    await page.getByRole('textbox', { name: 'Number' }).press('Enter')
    // There is no click before this, so the digit arrives only if the field still has the focus
    // after Enter. The frequency of 2 expected below depends on it.
    await page.keyboard.type('2')
    await press(page, 'SAVE')
    await shows(page, '(Repeats every 2 weeks)')
    const rule = { type: 'WEEK', frequency: 2 } as const
    const repeats = { ...rule, start: day('2030-03-05') }
    await becomes(readDates, { startAt: null, dueAt: day('2030-03-05'), repeats })
    await press(page, 'Due, 5 Mar 2030')
    await turn(page, { Day: '6' })
    await press(page, 'OK')
    await press(page, 'SKIP')
    // The rule starts on the due date, so moving that from the 5th to the 6th has to move the
    // start of the rule along with it.
    const moved = { dueAt: day('2030-03-06'), repeats: { ...rule, start: day('2030-03-06') } }
    await becomes(readDates, { startAt: null, ...moved })

    await press(page, 'Start, No start date')
    await turn(page, { Year: '2030', Month: 'March', Day: '5' })
    await press(page, 'OK')
    await turn(page, { Hour: '10', Minute: '30' })
    await press(page, 'OK')
    await shows(page, '5 Mar 2030 10:30am')
    // Both dates are of one kind.
    await shows(page, '6 Mar 2030 12:00am')
    // Now that there is a time, the stored date is the instant of 10:30 in the zone and no longer
    // midnight UTC.
    await becomes(async () => (await readTask()).startAt, { date: half, hasTime: true })
    const units = page.getByRole('combobox', { name: 'Unit' })
    // A second Unit list has to appear before the due date is removed. Afterwards one reminder is
    // left, and its type is TASK_START.
    await units.nth(1).waitFor()

    await press(page, 'Due, 6 Mar 2030 12:00am')
    await press(page, 'REMOVE')
    await shows(page, 'No due date')
    // Without a due date there is nothing to repeat from, so the rule goes too. It has to be null
    // here; a missing field would not pass.
    await becomes(async () => (await readTask()).repeats, null)
    await becomes(async () => (await readReminders()).map(({ type }) => type), ['TASK_START'])
    await press(page, 'Remove reminder')
    await becomes(remindAt, [])
  })
}

test('OK after OK sets a day, and a time only once a wheel has been turned', async () => {
  const { page, readTask } = await openTask('Fair', 'America/New_York')
  const readDates = async () => {
    const { startAt, dueAt } = await readTask()
    return { startAt, dueAt }
  }
  // Takes the day and the UTC time in one piece: at('05T14:00') is 2030-03-05T14:00:00.000Z, which
  // is 9:00 in New York at that time of the year.
  const at = (time: string) => ({ date: `2030-03-${time}:00.000Z`, hasTime: true })
  const pressOKs = async () => {
    await press(page, 'OK')
    // Both steps have a button called OK. Without this wait the second press could still meet the
    // one of the date step.
    await page.getByRole('heading', { name: 'Time', exact: true }).waitFor()
    await press(page, 'OK')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  }
  await press(page, 'Due, No due date')
  await turn(page, { Year: '2030', Month: 'March', Day: '5' })
  await pressOKs()
  await becomes(readDates, { startAt: null, dueAt: day('2030-03-05') })

  // Midnight can still be meant.
  await press(page, 'Due, 5 Mar 2030')
  await press(page, 'OK')
  // The hour is turned away from 00 and back again with Home, because a wheel that was left alone
  // counts as no time at all.
  await turn(page, { Hour: '09' })
  await page.keyboard.press('Home')
  // Two wheels show 00 at the end, those of the hours and the minutes, so the second match appears
  // only once the hours are back.
  await page.getByRole('option', { name: '00', exact: true, selected: true }).nth(1).waitFor()
  await press(page, 'OK')
  // Midnight in New York is 05:00 UTC, and hasTime tells it apart from a day without a time.
  await becomes(readDates, { startAt: null, dueAt: at('05T05:00') })

  // A time that is there stays, and the other date takes it over.
  await press(page, 'Due, 5 Mar 2030 12:00am')
  await press(page, 'OK')
  await turn(page, { Hour: '09' })
  await press(page, 'OK')
  await shows(page, '5 Mar 2030 9:00am')
  await press(page, 'Start, No start date')
  await turn(page, { Year: '2030', Month: 'March', Day: '4' })
  await pressOKs()
  // The time wheels weren't touched for the start, yet it gets 9:00, which is 14:00 UTC, from the
  // due date. Leaving the wheels alone means no time only while neither date has one.
  await becomes(readDates, { startAt: at('04T14:00'), dueAt: at('05T14:00') })
})

test('a repeating task that is completed by mistake is taken back whole', async () => {
  // February has no 31st, so a due date that was reckoned back from the following month could come
  // out wrong. The test ends by asking for exactly these values.
  const dueAt = { date: '2030-01-31T10:32:00.000Z', hasTime: true }
  const repeats = { type: 'MONTH', frequency: 1, start: dueAt }
  const { page, readTask } = await openTask('Rent', 'UTC', { dueAt, repeats })
  // Counts by name, because completing a repeating task leaves a second one of the same name on
  // the board, and taking it back has to remove one of them.
  const findAll = async () => {
    const { body } = await (await signIn()).call('GET', `/api/v2/projects/${board}`)
    return (body.tasks as TaskRecord[]).filter(({ name }) => name === 'Rent').length
  }
  await press(page, 'Due, 31 Jan 2030 10:32am')
  await press(page, 'OK')
  await press(page, 'OK')
  await shows(page, '(Repeats monthly)')
  // The first round has a connection throughout. In the second, both presses happen without one,
  // and the service hears of them only when it returns.
  for (const isOffline of [false, true]) {
    await page.context().setOffline(isOffline)
    await press(page, 'Completed')
    // A completed task has handed its rule on, so it offers to add one again.
    await shows(page, 'Add Repeat')
    // Without a connection the page can't tell the service of the second task, so there is no use
    // in waiting for it.
    if (!isOffline) await becomes(findAll, 2)
    // Sooner it would count as a double press.
    await page.waitForTimeout(1000)
    await press(page, 'Uncomplete')
    await page.context().setOffline(false)
    await shows(page, '(Repeats monthly)')
    await becomes(findAll, 1)
    await page.waitForTimeout(1000)
  }
  const task = await readTask()
  assert.deepEqual([task.dueAt, task.repeats], [dueAt, repeats])
})

test('others change the date, clear it and close the board while a dialog is open', async () => {
  const dueAt = day('2030-03-05')
  const { page, readTask } = await openTask('Shared', 'America/New_York', { dueAt })
  const colleague = await signIn(secondLogin.email)
  const change = (build: (patches: AnyPatchBuilder) => void) =>
    colleague.send(update('TASK', 'Shared', build))
  const readDue = async () => (await readTask()).dueAt

  // Who turns nothing changes nothing.
  await press(page, 'Due, 5 Mar 2030')
  // The dialog was opened on the 5th. If OK wrote back the day it was opened with, this change to
  // the 8th would be lost.
  await change((patches) => patches.update('dueAt', day('2030-03-08')))
  await shows(page, '8 Mar 2030')
  await press(page, 'OK')
  await press(page, 'SKIP')
  assert.deepEqual(await readDue(), day('2030-03-08'))

  // What was turned stays, and comes back with the day that has gone.
  await press(page, 'Due, 8 Mar 2030')
  await turn(page, { Day: '9' })
  await change((patches) => patches.update('dueAt', null))
  await shows(page, 'No due date')
  await press(page, 'OK')
  await press(page, 'SKIP')
  // Only the day was turned. March and 2030 come from the date that the dialog had before it was
  // cleared.
  await becomes(readDue, day('2030-03-09'))

  await press(page, 'Add Repeat')
  await choose(page, 'Unit', 'month(s)')
  await change((patches) => patches.update('dueAt', null))
  // A rule needs a due date, so the dialog for it closes when the date goes, and doesn't open
  // again when the date is back.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await change((patches) => patches.update('dueAt', dueAt))
  await shows(page, '5 Mar 2030')
  // Counting doesn't wait, so it makes sense only after the new date has been shown.
  assert.equal(await page.getByRole('dialog').count(), 0)

  await press(page, 'Due, 5 Mar 2030')
  await turn(page, { Day: '7' })
  const owner = await signIn()
  await owner.send(update('PROJECT', board, (patches) => patches.update('archived', true)))
  // Archiving the board closes the dialog and drops the turned 7. The next press brings up the
  // notice instead of the wheels, and the stored date is still the 5th.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await press(page, 'Due, 5 Mar 2030')
  await shows(page, 'Archived Task Board')
  assert.deepEqual(await readDue(), dueAt)
})
