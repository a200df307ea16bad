/*
 * Drives the whiteboard in a browser with mouse and keys and judges it mostly by where the boxes
 * of items end up on the screen. Every test starts with openBoard, which hands over a page only
 * once the board is drawn and quiet. Boxes are read in pixels of the window, so moving an item and
 * moving the view look alike. To tell them apart, tests compare the ways of several items: if all
 * go equally far, the board has moved.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import type { Spot } from './helpers/finger'
import { startApp, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp(() => startApp())

const DESK = { viewport: { width: 1440, height: 900 } }

/** At a desk, with room for all that is added: what lies far outside isn't drawn. */
const WALL = { viewport: { width: 1440, height: 2000 }, isMobile: false, hasTouch: false }

const CHAIR = 'The reading chair'
const HANDLE = 'Door handle\nmade of oak'
const SECTION = 'Left window'

/** Lists say more than their names. */
const findItem = (page: Page, name: string) =>
  page.locator('[aria-pressed][aria-label]').and(page.getByLabel(name)).first()

interface Box extends Spot {
  width: number
  height: number
}

/**
 * Fails with the name of the item if it has no box, which is the case when it isn't visible.
 */
async function findBox(page: Page, name: string): Promise<Box> {
  const box = await findItem(page, name).boundingBox()
  assert.ok(box, name)
  return box
}

async function openBoard(window = DESK): Promise<Page> {
  const page = await app.openSignedIn({ ...window, path: `/whiteboards/${documentId('window')}` })
  // The chair comes first: a page without items could be quiet too.
  await findItem(page, CHAIR).waitFor()
  await waitUntilQuiet(page)
  return page
}

/** How far each of them goes while something is done, in pixels. */
async function measureWays(page: Page, names: string[], deed: () => Promise<void>) {
  // Looks the items up anew on each call, as the deed may have them drawn again. Both calls keep
  // the order of the names, so places in the two lists match.
  const findAll = () => Promise.all(names.map((name) => findBox(page, name)))
  const before = await findAll()
  await deed()
  await waitUntilQuiet(page)
  const after = await findAll()
  return after.map(({ x, y }, at) =>
    [x - (before[at]?.x ?? 0), y - (before[at]?.y ?? 0)].map(Math.round),
  )
}

const readPointer = (page: Page, { x, y }: Spot) =>
  page.evaluate(
    ([left = 0, top = 0]) => {
      // Takes pixels of the window, like the mouse. Outside the window there is no element, and
      // null equals none of the expected pointers.
      const element = document.elementFromPoint(left, top)
      return element && getComputedStyle(element).cursor
    },
    [x, y],
  )

/**
 * Boxes that only touch aren't over each other: with one from 0 to 50 and the next starting at 50,
 * 50 < 50 is false.
 */
const isOver = (one: Box, other: Box): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height

test('a mouse pulls items, sections by their titles, and else the board', async () => {
  const page = await openBoard()
  // The spot counts from the upper left corner of the item. The ways come back in the order chair,
  // section, handle, whichever of them is pulled.
  const pull = (name: string, at: Spot, pointer = 'grab') =>
    measureWays(page, [CHAIR, SECTION, HANDLE], async () => {
      const box = await findBox(page, name)
      const start = { x: Math.round(box.x + at.x), y: Math.round(box.y + at.y) }
      await page.mouse.move(start.x, start.y)
      await soon(async () => assert.equal(await readPointer(page, start), pointer))
      // At once: a mouse that rests first takes sections anywhere.
      await Promise.all([page.mouse.down(), page.mouse.move(start.x + 8, start.y + 4)])
      // Counted from the start and not from the first jump, so the whole way is 40, 20.
      await page.mouse.move(start.x + 40, start.y + 20, { steps: 8 })
      await page.mouse.up()
    })
  const way = [40, 20]
  const still = [0, 0]
  assert.deepEqual(await pull(CHAIR, { x: 80, y: 80 }), [way, still, still])
  // The section takes the chair along, while the handle stays where it is.
  assert.deepEqual(await pull(SECTION, { x: 300, y: 15 }), [way, way, still])
  // Far below the title the section doesn't offer itself to be pulled, and the pull goes to the
  // board.
  const [chair, ...others] = await pull(SECTION, { x: 600, y: 400 }, 'default')
  // The first pixels are lost.
  assert.ok((chair?.[0] ?? 0) > 10, 'the board stays')
  // All three go equally far: it is the view that moves, not an item.
  assert.deepEqual(others, [chair, chair])
  assert.equal(await page.locator('[aria-pressed="true"]').count(), 0, 'a pull selects it')
})

test('keys move a board that was only opened or clicked, but not under its settings', async () => {
  const page = await openBoard()
  const measure = async () => {
    await waitUntilQuiet(page)
    return findBox(page, CHAIR)
  }
  const before = await measure()
  await page.keyboard.press('+')
  const near = await measure()
  assert.ok(near.width > before.width, 'it comes no nearer')
  await page.mouse.click(1300, 850)
  await page.keyboard.press('ArrowDown')
  const moved = await measure()
  // The view goes down, so the chair goes up and its y shrinks.
  assert.ok(moved.y < near.y, 'it stays')
  await page.getByRole('button', { name: 'Board settings' }).click()
  await page.waitForURL('**/settings')
  await page.getByRole('heading', { name: 'Whiteboard options' }).click()
  await page.keyboard.press('ArrowDown')
  await page.goBack()
  // Compares the size as well, so neither the place nor the zoom may have changed in the meantime.
  assert.deepEqual(await measure(), moved)
})

test('the word beside a button adds an item, and a press beside its text leaves the cursor there', async () => {
  const page = await openBoard(WALL)
  for (const [kind, name] of [
    ['Note', 'Paint'],
    ['Section', 'Workshop'],
    ['List', 'Fair'],
  ] as const) {
    await page.getByRole('button', { name: 'Add', exact: true }).click()
    await page.getByText(kind, { exact: true }).last().click()
    const field = page.locator('[contenteditable]:focus')
    await field.waitFor()
    // The name is typed in two parts with a click between them: "Pa", then "int". If the click
    // took the focus or moved the cursor, no item called "Paint" would turn up below.
    await page.keyboard.type(name.slice(0, 2))
    const { x, y } = (await field.boundingBox()) as Box
    await page.mouse.click(x - 100, y + 100)
    await page.keyboard.type(name.slice(2))
    await page.getByRole('button', { name: 'Done', exact: true }).click()
    await findItem(page, name).waitFor()
  }
})

test('what is new hides nothing, and a list takes line after line', async () => {
  const page = await openBoard(WALL)
  const add = async (kind: string) => {
    await page.getByRole('button', { name: 'Add', exact: true }).click()
    await page.getByRole('menuitem', { name: kind, exact: true }).click()
  }
  // Sections are there to be filled.
  const known = [CHAIR, HANDLE, 'Opening hours', 'boathouse.png', 'Small shops']
  for (const [kind, name] of [
    ['Note', 'Paint'],
    ['Note', 'Varnish'],
    ['Section', 'Workshop'],
  ] as const) {
    await add(kind)
    await page.locator('[contenteditable]:focus').waitFor()
    await page.keyboard.type(name)
    await page.getByRole('button', { name: 'Done', exact: true }).click()
    await findItem(page, name).waitFor()
    // Later items are checked against the earlier new ones too, not just against those the board
    // came with.
    known.push(name)
  }
  await add('List')
  await page.locator('[contenteditable]:focus').waitFor()
  // The last line break leaves an empty line at the end.
  await page.keyboard.type('Fair\nTents\nLamps\n')
  await page.getByRole('textbox', { name: 'Item 1' }).click()
  await page.keyboard.press('End')
  // The line break after "Tents!" puts nothing between it and "Lamps": "Cable drum" is expected as
  // the third entry, where the empty line was.
  await page.keyboard.type('!\nCable drum')
  await page.getByRole('button', { name: 'Close', exact: true }).click()
  const question = page.getByRole('alertdialog', { name: 'Discard your changes?' })
  // Cancel keeps the editor open with its text, which Done can then save.
  await question.getByText('Cancel').click()
  const done = page.getByRole('button', { name: 'Done', exact: true })
  await done.click()
  await done.waitFor({ state: 'detached' })
  const list = 'Fair\n1. Tents!\n2. Lamps\n3. Cable drum'
  await findItem(page, list).waitFor()
  known.push(list)

  await waitUntilQuiet(page)
  const boxes = await Promise.all(known.map((name) => findBox(page, name)))
  for (const [at, box] of boxes.entries()) {
    // Compares each pair once: nine names make 36 pairs.
    const others = boxes.slice(at + 1)
    assert.ok(!others.some((other) => isOver(box, other)), `${known[at]} is covered`)
  }

  // By keys it goes over others, and counts as dropped only where it is let go.
  await waitUntilQuiet(page)
  await findItem(page, 'Paint').focus()
  await waitUntilQuiet(page)
  // Varnish isn't touched by the keys, so its way is that of the view.
  const ways = await measureWays(page, ['Paint', 'Varnish'], async () => {
    await page.keyboard.down('Alt')
    await page.keyboard.down('Shift')
    for (let step = 0; step < 3; step += 1) await page.keyboard.press('ArrowRight')
    await page.keyboard.up('Shift')
    await page.keyboard.up('Alt')
  })
  // The view may follow.
  const [paint = [], varnish = []] = ways
  // Takes the way of the view off. If Paint goes 10 and Varnish -50, the keys have moved Paint by
  // 60, which is 20 for each press.
  const [x = 0, y] = paint.map((way, at) => way - (varnish[at] ?? 0))
  assert.ok(x > 30 && y === 0, `the keys move it by ${paint}, the view by ${varnish}`)
  await soon(async () =>
    assert.ok(await findItem(page, 'Paint').evaluate((item) => item === document.activeElement)),
  )

  // What takes it in has the focus then.
  const [from, to] = await Promise.all(
    ['Paint', 'Varnish'].map((name) => findItem(page, name).boundingBox()),
  )
  assert.ok(from && to)
  await page.keyboard.down('Alt')
  await page.keyboard.down('Shift')
  const go = async (way: number, back: string, on: string) => {
    // A third of x is the way of one press. At 20 pixels each, 125 pixels take 6 presses, which
    // leaves at most half a step to either side.
    const steps = Math.round(Math.abs(way) / (x / 3))
    for (let step = 0; step < steps; step += 1) await page.keyboard.press(way < 0 ? back : on)
  }
  // Alt and Shift stay down through both directions, so that nothing is dropped at the corner
  // between them.
  await go(to.x - from.x, 'ArrowLeft', 'ArrowRight')
  await go(to.y - from.y, 'ArrowUp', 'ArrowDown')
  await page.keyboard.up('Shift')
  await page.keyboard.up('Alt')
  // Dropped on Varnish, Paint becomes part of a new collection, and that has to hold the focus.
  await page.locator('[aria-label^="New Collection"]:focus').waitFor()
})
