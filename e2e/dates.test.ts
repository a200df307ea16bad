/*
 * Drives the date and time dialogs of a gallery in a browser by finger, mouse and keys, and
 * compares what they hand over. A section is loaded by its name, wheels are found by their
 * accessible names, and a step waits for the selected entry before it goes on. After OK or REMOVE
 * the picks are read from the page as JSON text, which needs the dialog to be gone first.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { BrowserContextOptions, Page } from 'playwright-core'
import { putFinger } from './helpers/finger'
import { testGallery } from './helpers/harness'
import { soon } from './helpers/soon'

const gallery = testGallery('dates')

const open = (section: string, options: BrowserContextOptions = {}) =>
  gallery.openPage({ path: `/dates/${encodeURIComponent(section)}`, ...options })

const wheel = (page: Page, name: string) => page.getByRole('listbox', { name })

/**
 * The match is exact because hour "1" would otherwise also be found in "10", "11" and "12".
 */
const waitForChoice = (page: Page, name: string, choice: string) =>
  wheel(page, name).getByRole('option', { name: choice, exact: true, selected: true }).waitFor()

const press = (page: Page, button: string) =>
  page.getByRole('button', { name: button, exact: true }).tap()

/**
 * Gives one string for each pick shown, the latest at the end. The dialog has to be hidden first,
 * as allInnerTexts() doesn't wait for anything itself.
 */
async function readPicked(page: Page): Promise<string[]> {
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  return page.getByTestId('picked').allInnerTexts()
}

async function findMiddle(page: Page, name: string) {
  const box = await wheel(page, name).boundingBox()
  assert.ok(box)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

test('a finger turns a wheel, throws it and presses entries', async () => {
  const page = await open('Date')
  const finger = await putFinger(page)
  const month = await findMiddle(page, 'Month')
  await finger.press(month)
  await finger.move({ x: month.x, y: month.y - 32 })
  // Resting before the lift makes this a pull and not a throw, so 32 pixels turn the wheel by one
  // entry.
  await page.waitForTimeout(200)
  await finger.lift()
  await waitForChoice(page, 'Month', 'February')
  // February 2028 has 29 days, so the day has to fit in. It stays at 29 when the month goes back
  // to January, which the pattern for the picked date below relies on.
  await waitForChoice(page, 'Day', '29')
  await page.getByText('Tuesday 29th February 2028').waitFor()

  await page.touchscreen.tap(month.x, month.y - 30)
  await waitForChoice(page, 'Month', 'January')

  const year = await findMiddle(page, 'Year')
  // On a busy machine it may only be pulled.
  for (let isThrown = false, tries = 0; !isThrown && tries < 5; tries += 1) {
    // The pull and the lift have to be done within 200 ms to count as a throw. If they took
    // longer, it is tried again, up to five times in all.
    const begunAt = Date.now()
    await finger.press(year)
    await finger.move({ x: year.x, y: year.y - 60 }, 4)
    await finger.lift()
    isThrown = Date.now() - begunAt < 200
  }
  await page.waitForTimeout(50)
  // What the wheel will stop at counts, though it still turns.
  await press(page, 'OK')
  const [picked = ''] = await readPicked(page)
  // Without a match the year is undefined, Number() makes NaN of it, and the assertion fails with
  // the picked text as its message. At about 32 pixels an entry, pulling by 60 alone would get
  // from 2028 to about 2030, so a later year shows that the throw carried on.
  const [, pickedYear] = picked.match(/"(\d+)-01-29 09:30","hasTime":true/) ?? []
  assert.ok(Number(pickedYear) > 2030, picked)
})

test('a mouse turns the time by its wheel, by pulling and by pressing', async () => {
  const page = await open('Time')
  await waitForChoice(page, 'Minute', '05')
  const hour = await findMiddle(page, 'Hour')
  await page.mouse.move(hour.x, hour.y)
  for (let notch = 0; notch < 3; notch += 1) await page.mouse.wheel(0, 100)
  await waitForChoice(page, 'Hour', '1')
  await page.mouse.down()
  await page.mouse.move(hour.x, hour.y + 30, { steps: 10 })
  await page.waitForTimeout(200)
  await page.mouse.up()
  await waitForChoice(page, 'Hour', '12')
  await wheel(page, 'Morning or afternoon').getByText('PM').click()
  await waitForChoice(page, 'Morning or afternoon', 'PM')
  await press(page, 'OK')
  // The minute wheel showed 05 and wasn't turned, yet 03 is expected: the exact minute is kept.
  // The hour 12 with PM is noon, so it stays 12.
  assert.deepEqual(await readPicked(page), ['{"date":{"date":"2028-01-31 12:03","hasTime":true}}'])

  await press(page, 'Open')
  await press(page, 'REMOVE')
  // Removing the time keeps the date, with midnight and hasTime false. The first pick is still
  // listed, hence at(-1).
  assert.equal(
    (await readPicked(page)).at(-1),
    '{"date":{"date":"2028-01-31 00:00","hasTime":false}}',
  )
})

test('at the browser’s largest zoom, a mouse’s wheel over the day’s name only scrolls to the wheels', async () => {
  const viewport = { width: 320, height: 225 }
  const page = await open('Task date', { viewport, isMobile: false, hasTouch: false })
  const name = page.getByText('Sunday, 5 March 2028')
  const { x, y } = (await name.boundingBox()) ?? assert.fail()
  await page.mouse.move(x + 80, y + 8)
  // The wheels come under the mouse on the way.
  for (let step = 0; step < 12; step += 1) await page.mouse.wheel(0, 20)
  // A negative y means that the name has left through the top. It is looked up by its text, so
  // finding it at all also shows that no wheel has changed the date.
  await soon(async () => assert.ok(((await name.boundingBox())?.y ?? y) < 0))
  assert.ok(await name.isVisible())
})

test('keys turn the wheels, and only the buttons close the newer dialog', async () => {
  const page = await open('Task date', { timezoneId: 'America/Los_Angeles' })
  await page.getByText('Sunday, 5 March 2028').waitFor()
  // Neither Escape nor a tap beside the dialog may close it. The keys that follow would reach no
  // wheel if one did.
  await page.keyboard.press('Escape')
  await page.touchscreen.tap(200, 60)
  await page.keyboard.press('Tab')
  // To June: its shorter list of days comes while the next wheel is turned.
  for (let press = 0; press < 3; press += 1) await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Tab')
  // End goes to the last day of the month, which is 30 for June.
  await page.keyboard.press('End')
  await page.keyboard.press('Tab')
  await page.keyboard.type('2031')
  await page.getByText('Monday, 30 June 2031').waitFor()
  await press(page, 'OK')
  assert.deepEqual(await readPicked(page), ['{"date":"2031-06-30 00:00","hasTime":false}'])

  await press(page, 'Open')
  await press(page, 'REMOVE')
  assert.equal((await readPicked(page)).at(-1), '{"date":null,"hasTime":false}')
})

test('a time can follow the date', async () => {
  const page = await open('Task date and time', { timezoneId: 'Pacific/Auckland' })
  // Without an exact match, "6" would also find 16 and 26.
  await wheel(page, 'Day').getByText('6', { exact: true }).tap()
  await press(page, 'OK')
  await waitForChoice(page, 'Hour', '00')
  await wheel(page, 'Hour').getByText('02').tap()
  await press(page, 'OK')
  assert.deepEqual(await readPicked(page), ['{"date":"2028-03-06 02:00","hasTime":true}'])
})
