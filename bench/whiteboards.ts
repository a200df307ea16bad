import type { Locator, Page } from 'playwright-core'
import { type CanvasMoves, createCanvasMoves } from '../e2e/helpers/canvasMoves'
import { findMiddle } from '../e2e/helpers/mapSheet'
import {
  addLargeWhiteboard,
  getLargeWhiteboardName,
  getMiddleItem,
} from '../service/testing/addLargeWhiteboard'
import type { Print } from './browser'
import { type CanvasPage, measureMoves, measureOpenings, openList } from './canvases'
import { startWithWindows } from './startWithWindows'

const SIZES = [10, 1000]

const findItems = (page: Page): Locator => page.getByRole('button', { name: /^Item \d+$/ })

/** What all items stand on. */
const findSheet = (page: Page): Locator => findItems(page).first().locator('..')

/**
 * Whiteboards with 1,000 items, against one with 10, on a slow processor. Aims: nothing drawn while
 * fingers move; a frame at most 1.3 times the scripts; at most 1.5 times as long to open.
 */
export async function measureWhiteboards(folder: string, print: Print): Promise<void> {
  const app = await startWithWindows({
    folder,
    addData: (context) => {
      for (const count of SIZES) addLargeWhiteboard(context, count)
    },
  })
  const items = new Map<CanvasPage, string>()
  for (const count of SIZES) {
    const name = getLargeWhiteboardName(count)
    const board = await openList(app, { path: '/whiteboards/all', name, findSheet })
    items.set(board, getMiddleItem(count))
  }
  await measureOpenings('board', items, print)
  const moves = new Map<CanvasPage, CanvasMoves>()
  for (const [board, item] of items) {
    const findItem = () => findMiddle(board.page, item)
    moves.set(board, await createCanvasMoves(board.page, { panAt: 400, findItem, isHeld: true }))
  }
  await measureMoves('board', moves, print)
  await app.close()
}
