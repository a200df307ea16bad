/*
 * Drives the gallery's example board by finger, mouse and keyboard, and judges it by what shows:
 * where cards lie, which column is in front, what has the focus. The page also offers its data as
 * a global object, from which the tests read the last drop and the stored order, and through which
 * they edit as another user would. Cards are found by the part of their label before the colon, so
 * a new name has to keep that part. Timings are compared as ratios between a small and a large
 * board, not with fixed times.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { type Finger, putFinger, putMouse, type Spot } from './helpers/finger'
import { PHONE, testGallery } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { makeRandom, type Random } from './helpers/makeRandom'
import { waitUntilQuiet } from './helpers/quiet'
import { measureScripts, measureWork } from './helpers/scriptTime'
import { soon } from './helpers/soon'
import { waitForScroll } from './helpers/waitForScroll'

const gallery = testGallery('board')

const WIDE = { viewport: { width: 1440, height: 900 }, isMobile: false }
const MOUSE = { hasTouch: false, isMobile: false }

/** The gallery's example, as pages know it. */
interface Cards {
  blocks: Record<string, string[]>
  /**
   * Compared before and after a drag; equal numbers mean that no card was drawn in between.
   */
  drawings: Record<string, number>
  /**
   * Reads as card, old block, new block and the two neighbours: "None 40: null to null, None 38 –
   * None 39" now lies between None 38 and None 39.
   */
  lastDrop: string
  move(id: string, block: string, position: number): void
  remove(id: string): void
  rename(id: string, name: string): void
}

/**
 * Gives a handle, not a copy, so each later evaluate reads the board as it is by then.
 */
const findCards = (page: Page) =>
  page.evaluateHandle(() => (globalThis as unknown as { boardCards: Cards }).boardCards)

const readDrop = async (page: Page) => (await findCards(page)).evaluate(({ lastDrop }) => lastDrop)

const waitForDrop = (page: Page, drop: string) =>
  soon(async () => assert.equal(await readDrop(page), drop))

/** Tasks are called after their column and number. */
async function findMiddle(page: Page, card: string): Promise<Spot> {
  // The colon ends the name: without it, Sketches 2 would also match a Sketches 20.
  const button = page.getByRole('button', { name: new RegExp(`^${card}:`) })
  const box = await button.first().boundingBox()
  assert.ok(box, card)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

/** The side of the first column's first card tells how far the columns are swiped. */
const waitForSide = (page: Page, card: string, left: number): Promise<void> =>
  soon(async () => {
    const box = await page.getByRole('button', { name: new RegExp(`^${card}:`) }).boundingBox()
    assert.ok(box && Math.abs(box.x - left) < 3, `${card} is at ${box?.x}, not at ${left}`)
  })

async function open(section: string): Promise<{ page: Page; time: number }> {
  const page = await gallery.openPage({ path: `/board/${section}`, ...WIDE })
  const button = page.getByRole('button', { name: 'Open the board' })
  await button.waitFor()
  // The clock starts once the button is there, so loading the page doesn't count; the fixed half
  // second at the end is part of both boards' times alike.
  const time = await measureWork(page, async () => {
    await button.tap()
    await findMiddle(page, 'Cellar 1')
    await page.waitForTimeout(500)
  })
  // It draws ahead while it is at rest.
  await waitUntilQuiet(page)
  return { page, time }
}

/** Counts how often each row is given another place from now on. */
const countMoves = (page: Page) =>
  page.evaluateHandle(() => {
    // The object stays in the page, where the observer goes on adding to it; it is copied out
    // through the handle when the drag is over.
    const moves: Record<string, number> = {}
    const observer = new MutationObserver((changes) => {
      for (const { target } of changes) {
        const view = target as HTMLElement
        const name = view.querySelector('[role="button"][aria-label]')?.getAttribute('aria-label')
        const isRow =
          view.style.transform.startsWith('translateY') && !view.closest('[aria-hidden]')
        if (isRow && name) moves[name] = (moves[name] ?? 0) + 1
      }
    })
    observer.observe(document.body, { attributeFilter: ['style'], subtree: true })
    return moves
  })

/** Drags a card past five others, then holds it at the lower edge. */
async function measureDrag(page: Page) {
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Sketches 2')
  await finger.hold(start)
  const cards = await findCards(page)
  const readDrawings = () => cards.evaluate(({ drawings }) => ({ ...drawings }))
  const before = await readDrawings()
  const moves = await countMoves(page)
  const moving = await measureScripts(page, () => finger.move({ x: start.x, y: start.y + 370 }, 60))
  assert.deepEqual(await readDrawings(), before)
  const others = Object.entries(await moves.evaluate((all) => ({ ...all }))).filter(
    ([name]) => !name.startsWith('Sketches 2:'),
  )
  // Five cards are passed, with one change each: a row that went back and forth would count more
  // than once.
  assert.equal(others.length, 5)
  assert.ok(others.every(([, count]) => count === 1))
  await finger.move({ x: start.x, y: 850 }, 5)
  // Scrolling must be under way before the measurement, or its start would be part of the time.
  await waitForScroll(page, 20)
  // Both lists go the same way. At the end of the short one nothing would scroll any more.
  const atEdge = await measureScripts(page, () => waitForScroll(page, 400))
  assert.deepEqual(await readDrawings(), before)
  await finger.move({ x: start.x, y: 450 }, 5)
  await finger.lift()
  return { moving, atEdge }
}

test('a card passes others without a card being drawn, and 500 cost hardly more than 20', async (t) => {
  // The awaits run one after the other, so the two boards aren't timed while they compete for the
  // same machine.
  const [few, many] = [await open('Few'), await open('Many')]
  const [ofFew, ofMany] = [await measureDrag(few.page), await measureDrag(many.page)]
  const ratios = {
    opening: many.time / few.time,
    moving: ofMany.moving / ofFew.moving,
    'at the edge': ofMany.atEdge / ofFew.atEdge,
  }
  for (const [name, ratio] of Object.entries(ratios)) t.diagnostic(`${name}: ${ratio.toFixed(2)}`)
  // Wider than what is reached, for busy machines.
  assert.ok(ratios.opening < 4 && ratios.moving < 3 && ratios['at the edge'] < 4)
})

test('a swipe turns to the next column, and a short one doesn’t', async () => {
  const page = await gallery.openPage({ path: '/board/Categories' })
  const finger = await putFinger(page)
  const swipe = async (way: number) => {
    const x = way < 0 ? 330 : 60
    await finger.press({ x, y: 760 })
    await finger.move({ x: x + way, y: 760 }, 10)
    // Without momentum.
    await page.waitForTimeout(200)
    await finger.lift()
  }
  await swipe(-50)
  await waitForSide(page, 'Shop 1', 348)
  await swipe(-80)
  await waitForSide(page, 'Shop 1', 37)
  await swipe(80)
  await waitForSide(page, 'Shop 1', 348)
})

test('on a phone a card held at the side goes on from column to column', async () => {
  const page = await gallery.openPage({ path: '/board/Zones' })
  const finger = await putFinger(page)
  const start = await findMiddle(page, 'Sketches 2')
  await finger.hold(start)
  await finger.move({ x: 370, y: start.y + 40 })
  // A column in front has its cards at 74, and columns are 332 apart; Shop 1 at -258 therefore
  // means that the board has gone one column past it.
  await waitForSide(page, 'Shop 1', 74 - 332)
  await finger.move({ x: 200, y: 400 }, 4)
  await finger.lift()
  await waitForDrop(page, 'Sketches 2: undefined to LATER, undefined – undefined')
  // In its new column.
  await waitForSide(page, 'Sketches 2', 74)

  // The back button puts a lifted card back.
  await finger.hold(await findMiddle(page, 'Sketches 2'))
  // Not to the side, where a busy machine would turn to another column.
  await finger.move({ x: 150, y: 500 }, 5)
  await page.keyboard.press('Escape')
  await finger.lift()
  await page.waitForTimeout(300)
  await waitForSide(page, 'Sketches 2', 74)
  assert.match(await readDrop(page), /to LATER/)
})

test('a card goes into a sub-category without cards when it is held below all rows', async () => {
  const page = await gallery.openPage({ path: '/board/Categories', ...WIDE, ...MOUSE })
  const mouse = putMouse(page)
  await mouse.hold(await findMiddle(page, 'Sketches 2'))
  await mouse.move({ x: 700, y: 800 }, 4)
  await mouse.lift()
  await waitForDrop(page, 'Sketches 2: Sketches to Lights, 11 – undefined')
})

test('the keyboard reaches every card, and opens it', async () => {
  const page = await gallery.openPage({ path: '/board/Categories', ...MOUSE })
  const readName = () =>
    page.evaluate(() => document.activeElement?.getAttribute('aria-label')?.split(':')[0] ?? '')
  const names = new Set<string>()
  // Other controls may take the focus too, so up to 140 presses are allowed for the 53 cards; the
  // set ignores names met twice.
  for (let press = 0; press < 140 && !names.has('None 40'); press += 1) {
    await page.keyboard.press('Tab')
    // As fast as a key repeats.
    await letPass(page, 30)
    names.add(await readName())
  }
  const cards = [...names].filter((name) => /^(Sketches|Shop|Windows|None) \d+$/.test(name))
  assert.equal(cards.length, 9 + 2 + 2 + 40)
  // The board has followed.
  await waitForSide(page, 'None 40', 74)
  await page.keyboard.press('Alt+Shift+ArrowUp')
  await waitForDrop(page, 'None 40: null to null, None 38 – None 39')
  await page.keyboard.press('Enter')
  await page.waitForURL(/#open%20None%2040$/)
})

/** The cards of each column on the screen from top to bottom, and whether any lie on each other. */
const look = (page: Page) =>
  page.evaluate(() => {
    const columns: Record<string, { name: string; top: number; bottom: number }[]> = {}
    for (const row of document.querySelectorAll('[role="button"][aria-label*=":"]')) {
      // Null is kept apart from an empty screen: it tells the caller that a hidden copy is still
      // there.
      if (row.closest('[aria-hidden="true"]')) return null
      const { left, top, bottom } = row.getBoundingClientRect()
      const name = row.getAttribute('aria-label')?.split(':')[0] ?? ''
      // Rounds to the nearest 20, so that cards a few pixels apart share a column: 74 and 78 both
      // become 80.
      const column = Math.round(left / 20) * 20
      columns[column] = [...(columns[column] ?? []), { name, top, bottom }]
    }
    return Object.values(columns).map((rows) => {
      const sorted = rows.toSorted((one, other) => one.top - other.top)
      const isClear = sorted.every((row, at) => row.top >= (sorted[at - 1]?.bottom ?? row.top))
      return { names: sorted.map(({ name }) => name), isClear }
    })
  })

/** Carries a card about while others edit the board, drops it, and looks where all are. */
async function dragAtRandom(page: Page, hand: Finger, random: Random) {
  const cards = await findCards(page)
  const ids = await cards.evaluate(({ blocks }) => Object.values(blocks).flat())
  const seen = ((await look(page)) ?? []).flatMap(({ names }) => names.slice(0, 6))
  const { width = 0 } = page.viewportSize() ?? {}
  const spots = await Promise.all(seen.map((name) => findMiddle(page, name)))
  // Keeps cards whose middle is well inside the window: on a board 1440 wide, x must lie between
  // 40 and 1400, and y between 60 and 780.
  const free = seen.filter((_, at) => {
    const { x = -1, y = -1 } = spots[at] ?? {}
    return x > 40 && x < width - 40 && y > 60 && y < 780
  })
  const lifted = free[random(free.length)] ?? ''
  await hand.hold(await findMiddle(page, lifted))
  for (let leg = random(3); leg >= 0; leg -= 1) {
    await hand.move({ x: random(width), y: random(900) }, 4 + random(12))
    // About one edit in eight hits the very card in the hand, which may then be removed, moved or
    // renamed under it.
    const id = random(8) === 0 ? lifted : (ids[random(ids.length)] ?? '')
    const block = ['Sketches', 'Shop', 'Windows', 'Lights', 'Cellar', 'None'][random(6)] ?? ''
    const edit = { id, block, position: random(5), kind: random(4) }
    // Kinds other than 0, 1 and 2 change nothing. An id may already be gone, as the list was read
    // before the first leg. A new name keeps the id before its colon, so the card is still
    // recognised afterwards.
    await cards.evaluate((all, { id, block, position, kind }) => {
      if (kind === 0) all.remove(id)
      if (kind === 1) all.move(id, block, position)
      if (kind === 2) all.rename(id, `${id}: ${'a longer name than before '.repeat(position)}`)
    }, edit)
  }
  await hand.move({ x: 200 + random(width - 400), y: 300 + random(200) }, 6)
  await hand.lift()
  await waitUntilQuiet(page)
  const columns = await look(page)
  assert.ok(columns, 'a copy was left behind')
  const {
    Shop = [],
    Windows = [],
    Lights = [],
    ...others
  } = await cards.evaluate(({ blocks }) => blocks)
  // Shop, Windows and Lights lie below each other in one column on the screen, so their cards are
  // joined in that order; the other blocks are columns of their own.
  const stored = [...Object.values(others), [...Shop, ...Windows, ...Lights]]
  for (const { names, isClear } of columns) {
    assert.ok(isClear, `${names.join()}: some lie on each other`)
    const column = stored.find((all) => all.includes(names[0] ?? '')) ?? []
    const first = column.indexOf(names[0] ?? '')
    // Perhaps just a part of a long column is drawn, so its cards are compared with the same
    // stretch of the stored order: if the first one is at 2 and three are seen, with those at 2, 3
    // and 4. A card that isn't stored gets an empty column and fails here.
    assert.deepEqual(names, column.slice(first, first + names.length))
  }
  const all = stored.flat()
  assert.equal(new Set(all).size, all.length, 'a card is there twice')
}

// More of them: DRAGS=100 npm run test:browser -- board
for (const [pointer, put, options] of [
  ['a finger', putFinger, { ...PHONE, ...WIDE }],
  ['a mouse', putMouse, { ...WIDE, ...MOUSE }],
] as const) {
  test(`whatever is dragged with ${pointer}, and whoever edits, the board shows what is stored`, async () => {
    const page = await gallery.openPage({ path: '/board/Categories', ...options })
    const hand = await put(page)
    const random = makeRandom(Number(process.env.SEED ?? 5))
    // The drags follow each other on one page, so each begins with the edits the last one left.
    for (let drag = 0; drag < Number(process.env.DRAGS ?? 5); drag += 1) {
      await dragAtRandom(page, hand, random)
    }
  })
}
