import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { TABLET, testGallery } from './helpers/harness'

const gallery = testGallery('mapTools')

/** The active items of the example, one below the other. */
const findItem = (page: Page, index: number) => page.getByTestId('active').nth(index)

const readLog = (page: Page, index: number) =>
  findItem(page, index).getByTestId('log').textContent()

/** Near the edges of what a finger may hit. The small buttons reach down, where the large ones end. */
const getEdges = (isSmall: boolean) => [
  [0, isSmall ? -12 : -20],
  [0, isSmall ? 30 : 20],
  [-19, 0],
  [19, 0],
]

for (const [index, name, expected] of [
  [1, 'branch', 'vote, STYLE, NOTES, COMMENTS, ATTACHMENTS, TASKS, MORE, add, add sibling'],
  [3, 'branch without a box', 'STYLE, NOTES, COMMENTS, ATTACHMENTS, TASKS, MORE, add, add box'],
] as const) {
  test(`a finger finds each button around a ${name}, also beside its drawing`, async () => {
    const page = await gallery.openPage({ path: '/mapTools/Active items' })
    await findItem(page, index).waitFor()
    const buttons = await findItem(page, index).getByRole('button').all()
    for (const button of buttons) {
      const box = await button.boundingBox()
      assert.ok(box)
      for (const [x = 0, y = 0] of getEdges(box.height < 30)) {
        await page.touchscreen.tap(box.x + box.width / 2 + x, box.y + box.height / 2 + y)
      }
    }
    const calls = expected.split(', ').flatMap((call) => [call, call, call, call])
    assert.equal(await readLog(page, index), calls.join(', '))
  })
}

test('the keyboard reaches them too', async () => {
  const page = await gallery.openPage({ ...TABLET, path: '/mapTools/Active items' })
  const buttons = findItem(page, 0).getByRole('button')
  await buttons.first().focus()
  for (const _ of await buttons.all()) {
    await page.keyboard.press('Enter')
    await page.keyboard.press('Tab')
  }
  const expected = 'vote, STYLE, NOTES, COMMENTS, ATTACHMENTS, TASKS, MORE, add left, add right'
  assert.equal(await readLog(page, 0), expected)
})
