import { test } from 'node:test'
import { putFinger } from './finger'
import { testGallery } from './harness'
const gallery = testGallery('dates')
test('probe', async () => {
  const page = await gallery.openPage({ path: '/dates/Date' })
  page.on('console', (m) => console.log('C', m.text()))
  const w = page.getByRole('listbox', { name: 'Year' })
  await page.waitForTimeout(600)
  const box = await w.boundingBox()
  const x = (box?.x ?? 0) + 40
  const y = (box?.y ?? 0) + 75
  const show = async (n: string) => console.log(n, await w.locator('div').nth(1).evaluate((e) => e.style.transform ), await w.getByRole('option', { selected: true }).allInnerTexts())
  const f = await putFinger(page)
  await page.evaluate(() => { for (const k of ['pointerdown','pointerup','pointercancel','click','touchend','touchcancel']) window.addEventListener(k, (e) => console.log(k, (e.target as HTMLElement).textContent?.slice(0, 20)), true) })

  for (const [wait, hold] of [[50,0],[400,0],[50,200],[50,0]]) {
    console.log('---', wait, hold)
  await f.press({x, y}); await f.move({x, y: y-60}, 4)
  await page.waitForTimeout(hold)
  await f.lift()
  await page.waitForTimeout(wait)
  await show('lifted')
  await page.getByText('Monday').or(page.getByText('day 3')).first().tap()
  for (let i=0;i<8;i++) { await page.waitForTimeout(150); await show('t'+i) }
  }
})
