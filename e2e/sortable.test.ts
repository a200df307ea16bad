import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { putFinger, putMouse, type Spot } from './helpers/finger'
import { TABLET, testGallery } from './helpers/harness'
import { makeRandom } from './helpers/makeRandom'
import { waitUntilQuiet } from './helpers/quiet'
import { dragAtRandom, findCards } from './helpers/randomDrags'
import { measureScripts } from './helpers/scriptTime'
import { soon } from './helpers/soon'
import { waitForScroll } from './helpers/waitForScroll'

const gallery = testGallery('sortable')

const ROW = 52
/** A narrow window with a mouse. */
const DESK = { hasTouch: false, isMobile: false }

interface Drawn {
  /** How often each row was drawn. */
  drawnRows?: Record<string, number>
}

async function findMiddle(page: Page, name: string): Promise<Spot> {
  const box = await page.getByRole('button', { name, exact: true }).boundingBox()
  assert.ok(box, name)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

const waitForLog = (page: Page, log: string) =>
  page.getByTestId('log').getByText(log, { exact: true }).waitFor()

test('a row moves through a list of 500, and only rows that change places are drawn', async (t) => {
  const page = await gallery.openPage({ path: '/sortable/Branches' })
  const finger = await putFinger(page)
  const countDrawings = () => page.evaluate(() => ({ ...(globalThis as Drawn).drawnRows }))
  const start = await findMiddle(page, 'Branch 3')
  await finger.hold(start)
  const before = await countDrawings()
  const time = await measureScripts(page, () =>
    finger.move({ x: start.x, y: start.y + ROW * 4 }, 60),
  )
  t.diagnostic(`script time a frame: ${time.toFixed(2)} ms`)
  const after = await countDrawings()
  const drawn = Object.keys(after).filter((name) => after[name] !== before[name])
  assert.deepEqual(drawn, ['Branch 3', 'Branch 4', 'Branch 5', 'Branch 6', 'Branch 7'])
  // Each of the others once, when it made room.
  assert.ok(drawn.slice(1).every((name) => (after[name] ?? 0) - (before[name] ?? 0) === 1))
  assert.ok(Object.keys(after).length < 100, 'the list draws rows that are far away')

  // At the lower edge the list scrolls on, also under a finger that rests.
  await finger.move({ x: start.x, y: 640 }, 10)
  const scrolling = await measureScripts(page, () => waitForScroll(page, 20 * ROW))
  t.diagnostic(`and while the list scrolls: ${scrolling.toFixed(2)} ms`)
  await finger.move({ x: start.x, y: 400 }, 10)
  await finger.lift()
  const report = await page.getByText(/^b3 between b/).innerText()
  await waitUntilQuiet(page)
  const [, last, next] = /^b3 between b(\d+) and b(\d+)$/.exec(report) ?? []
  assert.ok(Number(last) > 20 && Number(next) === Number(last) + 1, report)
  const [dropped, neighbour] = [
    await findMiddle(page, 'Branch 3'),
    await findMiddle(page, `Branch ${last}`),
  ]
  assert.ok(Math.abs(dropped.y - neighbour.y - ROW) < 2)
  assert.ok(Math.abs(dropped.y - 400) < ROW, 'the row landed far from the finger')
})

test('a swipe scrolls and a tap or a short hold changes nothing', async () => {
  const page = await gallery.openPage({ path: '/sortable/Branches' })
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Branch 8')
  await finger.press(start)
  await finger.move({ x: start.x, y: start.y - 200 })
  await finger.lift()
  await waitUntilQuiet(page)
  const now = await page.getByRole('button', { name: 'Branch 8', exact: true }).boundingBox()
  assert.ok(now && now.y < start.y - 100)
  assert.equal(await page.getByTestId('report').innerText(), 'Hold a row, then move it.')
  await finger.hold(await findMiddle(page, 'Branch 10'))
  await finger.lift()
  await page.waitForTimeout(300)
  assert.equal(await page.getByTestId('report').innerText(), 'Hold a row, then move it.')
})

test('a row that leaves the list at its top becomes the first', async () => {
  const page = await gallery.openPage({ path: '/sortable/Branches' })
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Branch 7')
  await finger.hold(start)
  await finger.move({ x: start.x, y: 10 }, 5)
  await finger.lift()
  await page.getByText('b7 between null and b1').waitFor()
})

test('a card goes to an empty column beside its own', async () => {
  const page = await gallery.openPage({ path: '/sortable/Narrow columns', ...TABLET })
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Plans 2')
  await finger.hold(start)
  await finger.move({ x: start.x + 300, y: start.y + 200 })
  const copy = page.locator('[aria-hidden]').getByRole('button', { includeHidden: true })
  assert.equal((await copy.boundingBox())?.width, 320)
  await finger.lift()
  await waitForLog(page, 'Plans 2 in Nothing')
})

test('a card lands where it is held, and no column moves for it', async () => {
  const page = await gallery.openPage({ path: '/sortable/Narrow columns', ...TABLET })
  const finger = await putFinger(page)
  const scrolled = await findMiddle(page, 'Many 5')
  await finger.press(scrolled)
  await finger.move({ x: scrolled.x, y: scrolled.y - 250 })
  await finger.lift()
  await waitUntilQuiet(page)

  const findNames = (names: RegExp) => page.getByRole('button', { name: names }).all()
  const start = await findMiddle(page, 'Plans 2')
  await finger.hold(start)
  await finger.move({ x: start.x + 640, y: start.y })
  await finger.lift()
  await waitForLog(page, 'Plans 2 in Many')
  await waitUntilQuiet(page)
  const landed = await findMiddle(page, 'Plans 2')
  assert.ok(Math.abs(landed.y - start.y) < ROW, 'it lies elsewhere')
  assert.equal(Math.round(landed.x - start.x), 640)
  assert.equal((await findNames(/^Many 1$/)).length, 1)

  // The header of an empty column is all that there is to aim at.
  const third = await findMiddle(page, 'Plans 3')
  await finger.hold(third)
  await finger.move({ x: third.x, y: 60 })
  await finger.move({ x: third.x + 320, y: 60 })
  await finger.lift()
  await waitForLog(page, 'Plans 3 in Nothing')
})

test('a drag outlives what others change', async () => {
  const page = await gallery.openPage({ path: '/sortable/Shared columns', ...TABLET })
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Many 2')
  const target = await findMiddle(page, 'Few 3')
  await finger.hold(start)
  await finger.move({ x: target.x, y: target.y })
  const cards = await findCards(page)
  await cards.evaluate((all) => all.remove('Few 4'))
  await cards.evaluate((all) => all.move('Few', 0, 'Some 1'))
  await waitUntilQuiet(page)
  await finger.move({ x: target.x, y: target.y + 4 }, 2)
  await finger.lift()
  await waitForLog(page, 'Many 2 in Few, Few 2 – Few 3')

  // A card that somebody takes away leaves the finger empty.
  await finger.hold(await findMiddle(page, 'Many 3'))
  await finger.move(target)
  const copy = page.locator('[aria-hidden]').getByRole('button', { includeHidden: true })
  assert.equal(await copy.count(), 1)
  await cards.evaluate((all) => all.remove('Many 3'))
  await copy.waitFor({ state: 'detached' })
  await finger.lift()
  await page.waitForTimeout(200)
  assert.match(await page.getByTestId('log').innerText(), /^Many 2 in Few/)
})

/** How far the list around a row scrolls, frame by frame from now on. */
const followList = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).evaluateHandle((row) => {
    let list = row.parentElement
    while (list && getComputedStyle(list).overflowY === 'visible') list = list.parentElement
    const steps: number[] = []
    let last = 0
    const next = () => {
      const { scrollTop = 0 } = list ?? {}
      steps.push(scrollTop - last)
      last = scrollTop
      requestAnimationFrame(next)
    }
    next()
    return steps
  })

test('a list scrolls evenly at its edges, whoever edits', async () => {
  const page = await gallery.openPage({ path: '/sortable/Shared columns', ...TABLET })
  const finger = await putFinger(page)
  const cards = await findCards(page)
  const steps = await followList(page, 'Many 3')
  const { x, y } = await findMiddle(page, 'Many 3')
  await finger.hold({ x, y })
  for (const [edge, direction] of [
    [655, 1],
    [35, -1],
  ] as const) {
    await finger.move({ x, y: edge }, 10)
    for (let edit = 0; edit < 4; edit += 1) {
      await page.waitForTimeout(300)
      await cards.evaluate((all) => all.move('Few', 1))
    }
    await finger.move({ x, y: 350 }, 5)
    const ways = (await steps.evaluate((all) => all.splice(0))).map((step) => step * direction)
    const scrolling = ways.slice(
      ways.findIndex((way) => way !== 0),
      ways.findLastIndex((way) => way !== 0),
    )
    assert.ok(
      scrolling.every((way) => way >= 0 && way <= 33),
      `it jumps: ${scrolling.join()}`,
    )
    const resting = scrolling.filter((way) => way === 0).length
    assert.ok(resting < scrolling.length / 4, `it halts: ${scrolling.join()}`)
  }
  await page.keyboard.press('Escape')
  await page.locator('[aria-hidden]').getByRole('button', { includeHidden: true }).waitFor({
    state: 'detached',
  })
  await finger.lift()
  await page.waitForTimeout(200)
  assert.equal(await page.getByTestId('log').innerText(), '')
})

// More of them: DRAGS=100 npm run test:browser -- sortable
for (const [pointer, put, options] of [
  ['a finger', putFinger, TABLET],
  ['a mouse', putMouse, { ...TABLET, ...DESK }],
] as const) {
  test(`whatever is dragged with ${pointer}, and whoever edits, no card is lost`, async () => {
    const page = await gallery.openPage({ path: '/sortable/Shared columns', ...options })
    const hand = await put(page)
    const random = makeRandom(Number(process.env.SEED ?? 11))
    for (let drag = 0; drag < Number(process.env.DRAGS ?? 4); drag += 1) {
      await dragAtRandom(page, hand, random)
    }
  })
}

test('a card goes to another column and section', async () => {
  const page = await gallery.openPage({ path: '/sortable/Columns' })
  const finger = await putFinger(page)
  await finger.hold(await findMiddle(page, 'Ideas, urgent 2'))
  const { y } = await findMiddle(page, 'Ideas, later 2')
  await finger.move({ x: 200, y })
  // Just within the edge, where the list turns slowly.
  await finger.move({ x: 345, y })
  await page.getByRole('tab', { name: 'Doing', selected: true }).waitFor()
  await finger.move({ x: 250, y })
  await finger.lift()
  await waitForLog(page, 'Ideas urgent 2 in Doing later, Doing later 1 – Doing later 2')
  // The list turns to the column of the drop.
  await soon(async () => {
    const dropped = await page.getByRole('button', { name: 'Ideas, urgent 2' }).boundingBox()
    assert.equal(Math.round(dropped?.x ?? -1), 0)
  })
})

test('a checklist with rows of all heights keeps the dropped order', async () => {
  const page = await gallery.openPage({ path: '/sortable/Checklist', ...DESK })
  const mouse = putMouse(page)
  const { x, y } = await findMiddle(page, 'Book the hall')
  await mouse.hold({ x, y })
  await mouse.move({ x: x + 3, y: (await findMiddle(page, 'Order drinks')).y + 4 }, 12)
  await mouse.lift()
  await waitForLog(page, '0 to 2: 120345')
  await waitUntilQuiet(page)
  assert.ok(
    (await findMiddle(page, 'Book the hall')).y > (await findMiddle(page, 'Order drinks')).y,
  )
})

test('a mouse that drags a row turns no page', async () => {
  const page = await gallery.openPage({ path: '/sortable/Pages', ...DESK })
  await page.getByRole('tab', { name: 'Children (500)' }).click()
  await page.getByRole('tab', { name: 'Children (500)', selected: true }).waitFor()
  await waitUntilQuiet(page)
  const mouse = putMouse(page)
  const { x, y } = await findMiddle(page, 'Branch 5')
  await mouse.hold({ x, y })
  await mouse.move({ x: x + 150, y: y + ROW }, 12)
  assert.equal(Math.round((await findMiddle(page, 'Branch 1')).x), Math.round(x))
  await mouse.lift()
  await page.getByText('b5 between b6 and b7').waitFor()
})

test('tabs turn the pages, and their line follows', async () => {
  const page = await gallery.openPage({ path: '/sortable/Pages' })
  await page.getByRole('tab', { name: 'Children (500)' }).tap()
  await page.getByRole('tab', { name: 'Children (500)', selected: true }).waitFor()
  const line = page.getByRole('tablist').first().locator('> :last-child')
  const expectLine = (x: number) =>
    soon(async () => assert.equal(Math.round((await line.boundingBox())?.x ?? -1), x))
  await expectLine(195)
  await waitUntilQuiet(page)

  // A drag to the side turns no page, a swipe does.
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Branch 5')
  await finger.hold(start)
  await finger.move({ x: start.x + 150, y: start.y + ROW })
  await finger.lift()
  await page.getByText('b5 between b6 and b7').waitFor()
  assert.equal(await page.getByRole('tab', { name: 'Details', selected: true }).count(), 0)
  await finger.press({ x: 80, y: start.y })
  await finger.move({ x: 340, y: start.y })
  await finger.lift()
  await page.getByRole('tab', { name: 'Details', selected: true }).waitFor()
  await expectLine(0)
})
