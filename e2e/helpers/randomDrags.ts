import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import type { Finger } from './finger'
import type { Random } from './makeRandom'

interface Row {
  name: string
  left: number
  top: number
  bottom: number
}

interface Seen {
  rows: Row[]
  list: Pick<Row, 'top' | 'bottom'>
}

interface Cards {
  columns: { id: string; sections: { data: { id: string }[] }[] }[]
  move(column: string, position: number, id?: string): void
  remove(id: string): void
}

const COLUMN = 320

/** What the page shows: its rows from top to bottom, the one that follows the finger, and the list. */
const look = (page: Page) =>
  page.evaluate(() => {
    const measure = (row: Element) => {
      const { left, top, bottom } = row.getBoundingClientRect()
      return { name: row.getAttribute('aria-label') ?? '', left, top, bottom }
    }
    const isCopy = (row: Element) => row.closest('[aria-hidden="true"]') !== null
    const all = [...document.querySelectorAll('[role="button"], button')]
      .filter((row) => / \d+$/.test(row.getAttribute('aria-label') ?? ''))
      .map((row) => ({ ...measure(row), isCopy: isCopy(row) }))
      .sort((one, other) => one.top - other.top)
    const log = document.querySelector('[data-testid="log"]')
    const area = log?.nextElementSibling?.getBoundingClientRect()
    const list = { top: area?.top ?? 0, bottom: area?.bottom ?? 0 }
    return {
      rows: all.filter((row) => !row.isCopy),
      copy: all.find((row) => row.isCopy) ?? null,
      list,
    }
  })

/** What is there once nothing moves any more. */
async function lookAtRest(page: Page) {
  let last = await look(page)
  for (;;) {
    await page.waitForTimeout(150)
    const now = await look(page)
    if (JSON.stringify(now) === JSON.stringify(last)) return now
    last = now
  }
}

/** The stored cards of the page, which can be edited as others would. */
export const findCards = (page: Page) =>
  page.evaluateHandle(() => (globalThis as unknown as { sharedCards: Cards }).sharedCards)

const readCards = async (page: Page) =>
  (await findCards(page)).evaluate(({ columns }) =>
    columns.map(({ sections }) => sections.flatMap(({ data }) => data.map(({ id }) => id))),
  )

/** Something that another person does meanwhile. */
async function editAsOthers(page: Page, random: Random, lifted: string): Promise<void> {
  const cards = (await readCards(page)).flat()
  const column = ['Many', 'Few', 'None', 'Some'][random(4)] ?? ''
  // Now and then it is the lifted card.
  const id = random(8) === 0 ? lifted : cards[random(cards.length)]
  const edit = { column, id, position: random(6), kind: ['add', 'move', 'remove'][random(3)] }
  await (await findCards(page)).evaluate((all, { column, id = '', position, kind }) => {
    if (kind === 'remove') all.remove(id)
    else all.move(column, position, kind === 'move' ? id : undefined)
  }, edit)
}

/** Whether the rows of each column on the screen stand there in the order of the stored ones. */
function assertShown({ rows, list }: Seen, columns: string[][]): void {
  const seen = rows.filter(({ top, bottom }) => bottom > list.top && top < list.bottom)
  for (const left of new Set(seen.map((row) => Math.round(row.left)))) {
    const names = seen.filter((row) => Math.round(row.left) === left).map(({ name }) => name)
    const column = columns.find((cards) => cards.includes(names[0] ?? '')) ?? []
    const first = column.indexOf(names[0] ?? '')
    assert.deepEqual(names, column.slice(first, first + names.length))
  }
}

/** Whether the lifted row's place is the nearest to where it is held. */
function assertNear({ rows, list }: Seen, copy: Row, width: number): void {
  const place = rows.find(({ name }) => name === copy.name)
  assert.ok(place, `${copy.name} has no place`)
  const height = copy.bottom - copy.top
  const held = Math.max(list.top, Math.min(copy.top, list.bottom - height))
  const others = rows.filter((row) => row.left === place.left && row !== place)
  const next =
    held < place.top
      ? others.findLast((row) => row.top < place.top)
      : others.find((row) => row.top > place.top)
  const way = Math.abs(held - place.top)
  const room = next ? (next.bottom - next.top) / 2 + 6 : Number.POSITIVE_INFINITY
  assert.ok(way <= room, `${copy.name} is held ${way} from its place, beside ${next?.name}`)
  const aside = Math.abs(copy.left - place.left)
  const isBeyond = copy.left < 0 || copy.left + COLUMN > width
  assert.ok(aside <= COLUMN / 2 + 8 || isBeyond, `${copy.name} is held ${aside} beside its column`)
}

/** Lifts a card, carries it about while others edit the board, drops it, and looks where all are. */
export async function dragAtRandom(page: Page, finger: Finger, random: Random): Promise<void> {
  const before = await look(page)
  const { width = 0 } = page.viewportSize() ?? {}
  const free = before.rows.filter(
    ({ left, top, bottom }) =>
      top > before.list.top && bottom < before.list.bottom && left >= 0 && left + 60 < width,
  )
  const row = free[random(free.length)]
  assert.ok(row, 'no row to hold')
  const start = { x: row.left + 20 + random(40), y: (row.top + row.bottom) / 2 }
  await finger.hold(start)
  // A mouse lifts what it pulls.
  await finger.move({ x: start.x + 5, y: start.y }, 1)
  await page.locator('[aria-hidden="true"]', { hasText: row.name }).waitFor()
  for (let leg = random(3); leg >= 0; leg -= 1) {
    // Some go beyond the list.
    const to = { x: random(width), y: before.list.top - 40 + random(780) }
    await finger.move(to, 4 + random(12))
    if (random(2) === 0) await editAsOthers(page, random, row.name)
    if (random(4) === 0) await page.waitForTimeout(random(500))
  }
  // Away from the edges, or the columns scroll on under the finger.
  await finger.move({ x: 60 + random(width - 120), y: before.list.top + 60 + random(500) }, 6)
  const held = await lookAtRest(page)
  if (held.copy) assertNear(held, held.copy, width)
  const stored = (await readCards(page)).flat().sort()
  await finger.lift()
  const after = await lookAtRest(page)
  assert.equal(after.copy, null, 'a copy was left behind')
  const columns = await readCards(page)
  assert.deepEqual(columns.flat().sort(), stored, 'a card is lost, or there twice')
  assertShown(after, columns)
  if (!held.copy) return
  // It landed where its place was shown.
  assertShown(held, columns)
}
