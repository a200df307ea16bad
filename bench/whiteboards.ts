import type { Locator, Page } from 'playwright-core'
import { type CanvasMoves, createCanvasMoves } from '../e2e/canvasMoves'
import { startApp } from '../e2e/harness'
import { findMiddle } from '../e2e/mapSheet'
import {
  addLargeWhiteboard,
  getLargeWhiteboardName,
  getMiddleItem,
} from '../service/testing/addLargeWhiteboard'
import type { Print } from './browser'
import {
  type CanvasPage,
  compare,
  findMost,
  measureMemory,
  measureMoves,
  measureOpening,
  openList,
  RUNS,
} from './canvases'

const SIZES = [10, 1000]

const findItems = (page: Page): Locator => page.getByRole('button', { name: /^Item \d+$/ })

/** What all items stand on. */
const findSheet = (page: Page): Locator => findItems(page).first().locator('..')

/**
 * Whiteboards with 1,000 items, against one with 10, on a slow processor. Aims: nothing drawn while
 * fingers move; a frame at most 1.3 times the scripts; at most 1.5 times as long to open.
 */
export async function measureWhiteboards(folder: string, print: Print): Promise<void> {
  const app = await startApp({
    folder,
    addData: (context) => {
      for (const count of SIZES) addLargeWhiteboard(context, count)
    },
  })
  const boards: CanvasPage[] = []
  const items = new Map<CanvasPage, string>()
  for (const count of SIZES) {
    const name = getLargeWhiteboardName(count)
    const board = await openList(app, { path: '/whiteboards/all', name, findSheet })
    boards.push(board)
    items.set(board, getMiddleItem(count))
  }
  for (const [board, item] of items) await measureOpening(board, 'first', item)
  for (let run = 0; run < RUNS; run += 1) {
    for (const [board, item] of items) {
      await board.page.goBack()
      await measureOpening(board, 'again', item)
    }
  }
  print('board-open', compare(boards, 'again'))
  print('board-open-work', compare(boards, 'again-work'))
  print('board-whole', compare(boards, 'again-quiet'))
  print('board-fetch', compare(boards, 'first'))
  for (const board of boards) await measureMemory(board)
  print('board-memory', compare(boards, 'memory', 'MB'))

  const moves = new Map<CanvasPage, CanvasMoves>()
  for (const [board, item] of items) {
    const findItem = () => findMiddle(board.page, item)
    moves.set(board, await createCanvasMoves(board.page, { panAt: 400, findItem, isHeld: true }))
  }
  for (let run = 0; run < RUNS; run += 1) {
    for (const [board, all] of moves) await measureMoves(board, all)
  }
  for (const name of ['pan', 'pinch', 'drag']) {
    print(`board-${name}-scripts`, compare(boards, `${name}-scripts`))
    print(`board-${name}`, compare(boards, name))
  }
  print('board-drawn', `${findMost(boards, 'drawn')}`)
  await app.close()
}
