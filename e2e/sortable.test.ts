import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { TABLET, testGallery } from './harness'

const gallery = testGallery('sortable')

interface Spot {
  x: number
  y: number
}

/** A finger that holds, moves in steps, one a frame, and lifts. */
async function touch(page: Page): Promise<{
  hold(at: Spot): Promise<void>
  move(to: Spot, steps: number): Promise<void>
  lift(): Promise<void>
}> {
  const session = await page.context().newCDPSession(page)
  let last = { x: 0, y: 0 }
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Spot[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints })
  return {
    async hold(at) {
      last = at
      await send('touchStart', [at])
      await page.waitForTimeout(600)
    },
    async move(to, steps) {
      const from = last
      for (let step = 1; step <= steps; step += 1) {
        const part = step / steps
        last = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }
        await send('touchMove', [last])
        await page.waitForTimeout(16)
      }
    },
    async lift() {
      await send('touchEnd', [])
    },
  }
}

async function findMiddle(page: Page, name: string): Promise<Spot> {
  const box = await page.getByRole('button', { name, exact: true }).boundingBox()
  assert.ok(box)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

test('a row dragged through a list of 500', async () => {
  const page = await gallery.openPage({ path: '/sortable/Branches' })
  const finger = await touch(page)
  const start = await findMiddle(page, 'Branch 3')
  await finger.hold(start)
  await page.screenshot({ path: '/tmp/sort1.png' })
  await finger.move({ x: start.x, y: start.y + 52 * 4 }, 20)
  await page.screenshot({ path: '/tmp/sort2.png' })
  await finger.lift()
  await page.waitForTimeout(300)
  await page.screenshot({ path: '/tmp/sort3.png' })
  console.log(await page.getByTestId('report').innerText())
})
