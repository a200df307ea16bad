import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('members')

const open = (section: string) =>
  gallery.openPage({ path: `/members/${encodeURIComponent(section)}` })

test('typed addresses become chips, and nothing is saved before all of them are right', async () => {
  const page = await open('Add to a board')
  const field = page.getByRole('textbox', { name: 'Email Address' })
  const chip = (name: string) => page.getByRole('button', { name, exact: true })
  await page.getByRole('checkbox', { name: 'Zoe Lind' }).tap()
  await page.getByRole('checkbox', { name: 'adam Okafor' }).tap()

  await field.pressSequentially('Ann@Example.com bob@x.io, carl')
  await chip('ann@example.com').waitFor()
  await page.getByRole('button', { name: 'ADD EMAIL' }).tap()
  await page.getByText("'carl' is not an email address.").waitFor()
  assert.equal(await field.inputValue(), 'carl')
  // The key that erases the last letter leaves the chips alone.
  await page.waitForFunction(() => document.activeElement?.tagName === 'INPUT')
  for (const _ of 'carl') await page.keyboard.press('Backspace')
  await page.getByText("'carl'").waitFor({ state: 'detached' })
  assert.equal(await chip('bob@x.io').count(), 1)
  await field.pressSequentially('eve@x.io')
  await field.press('Enter')
  await chip('eve@x.io').tap()
  await page.getByRole('button', { name: 'Remove eve@x.io' }).tap()
  await chip('eve@x.io').waitFor({ state: 'detached' })

  await page.getByRole('button', { name: 'DONE' }).tap()
  const saved = [
    ['zoe', 'adam'],
    ['ann@example.com', 'bob@x.io'],
  ]
  await page.getByText(JSON.stringify(saved)).waitFor()
})

test('a tick outlives the row that is scrolled away and the dialog that is hidden', async () => {
  const crowd = await open('Add to a whiteboard')
  const rows = crowd.getByRole('checkbox')
  const scroll = (distance: number) => crowd.mouse.wheel(0, distance)
  await rows.first().waitFor()
  await crowd.mouse.move(200, 500)
  await scroll(57 * 100)
  const far = crowd.getByRole('checkbox', { name: 'Contact 0100' })
  await far.tap()
  await scroll(-57 * 100)
  await far.waitFor({ state: 'detached' })
  assert.ok((await rows.count()) < 150)
  await scroll(57 * 100)
  await far.waitFor()
  assert.equal(await far.getAttribute('aria-checked'), 'true')

  const page = await open('Assign')
  const zoe = page.getByRole('checkbox', { name: 'Zoe Lind' })
  const lookAtMembers = async () => {
    await page.getByRole('button', { name: 'ADD MEMBERS TO TASK BOARD?' }).tap()
    await page.getByRole('textbox').waitFor()
    await page.keyboard.press('Escape')
    await zoe.waitFor()
  }
  await zoe.tap()
  await lookAtMembers()
  assert.equal(await zoe.getAttribute('aria-checked'), 'true')
  await page.keyboard.press('Escape')
  const opener = page.getByRole('button', { name: 'Open' })
  await opener.tap()
  await zoe.waitFor()
  assert.equal(await zoe.getAttribute('aria-checked'), 'false')
  await lookAtMembers()
  await page.keyboard.press('Escape')
  await zoe.waitFor({ state: 'detached' })
  assert.ok(await opener.evaluate((button) => button === document.activeElement))
})
