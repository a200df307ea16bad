/*
 * Swipes between the tabs of a task with a finger and checks that the right one is both selected
 * and in place. Some swipes are disturbed on purpose: by a press on a tab, by turning the phone,
 * or at the first tab, where there is nothing further. The fixed waits let the movement settle
 * first, or give a wrong outcome the time to show.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { TestClient, update } from '../service/testing/TestClient'
import { putFinger, swipe } from './helpers/finger'
import { testApp } from './helpers/harness'
import { soon } from './helpers/soon'

const app = testApp()

test('a finger turns the tabs, also from a field and over notes; a template has fewer of them', async () => {
  const client = await TestClient.signIn(app.service)
  const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const page = await app.openSignedIn({ path })
  const isShown = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor()
  const finger = await putFinger(page)
  const field = page.getByRole('textbox', { name: 'Add a tag' })
  await field.tap()
  // This stays in the field without being entered as a tag, to see below whether it outlives the
  // change of tabs.
  await page.keyboard.type('half')
  await swipe(finger, 340, 40)
  await isShown('Notes')
  // The notes are in a frame of their own. The next swipe waits until they are loaded, so that it
  // really passes over them.
  await page.frameLocator('iframe[title="Notes"]').getByText('No visible screws').waitFor()
  // By itself, not in the wake of the other swipe.
  await page.waitForTimeout(2000)
  await swipe(finger, 340, 40)
  await isShown('Comment')

  const board = documentId('autumn')
  // The tab that is open, Comment, disappears when the board becomes a template, and the app has
  // to fall back to Info.
  await client.send(update('PROJECT', board, (patches) => patches.update('type', 'TEMPLATE')))
  await isShown('Info')
  assert.equal(await page.getByRole('tab').count(), 3)
  assert.equal(await field.inputValue(), 'half')
  // Once below the tab, and once below all of them.
  assert.equal(await page.getByText(/^Created by/).count(), 2)
})

test('a swipe beyond the first tab stays in the app, and a press calls a tab back', async () => {
  const page = await app.openSignedIn({
    path: `/tasks/${taskId('autumn', 'Sketch the reading chair')}`,
  })
  const info = page.getByRole('tab', { name: 'Info' })
  await info.waitFor()
  const finger = await putFinger(page)
  const { pathname } = new URL(page.url())
  // From 20 to 380 is a swipe to the right from near the edge, which a browser may take as its own
  // gesture for going back.
  await swipe(finger, 20, 380)
  // What the browser would need to go back.
  await page.waitForTimeout(1000)
  assert.equal(new URL(page.url()).pathname, pathname)

  // The pages are still on their way when a tab is pressed: the one they left, or another.
  const quickSwipe = async (from: number, to: number) => {
    await finger.press({ x: from, y: 300 })
    await finger.move({ x: to, y: 300 }, 8)
    await finger.lift()
  }
  // Each row gives the tab to start from, the way of the swipe and the tab pressed right after it.
  // 1 goes on to the next tab, -1 back to the one before.
  for (const [first, way, pressed] of [
    ['Info', 1, 'Info'],
    ['Notes', 1, 'Notes'],
    ['List', -1, 'List'],
    ['List', -1, 'Info'],
  ] as const) {
    await page.getByRole('tab', { name: first }).click()
    await page.waitForTimeout(1000)
    // With 1 the finger goes from 340 to 40, with -1 from 40 to 340.
    await quickSwipe(190 + 150 * way, 190 - 150 * way)
    await page.getByRole('tab', { name: pressed }).click()
    await page.waitForTimeout(1000)
    await page.getByRole('tab', { name: pressed, selected: true }).waitFor()
    const shown = await page.getByRole('tabpanel', { name: pressed }).boundingBox()
    // A tab can be marked as selected while its page stands halfway. Only a left edge at 0 shows
    // that it has come to rest.
    assert.equal(shown?.x, 0, `${pressed}, pressed after a swipe from ${first}`)
  }
  await page.getByRole('textbox', { name: 'Add a tag' }).click()
})

test('a phone that is turned while a finger turns its tabs stays at its tab', async () => {
  const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const page = await app.openSignedIn({ path, viewport: { width: 844, height: 390 } })
  const notes = page.getByRole('tab', { name: 'Notes' })
  await notes.click()
  await page.getByRole('tab', { name: 'Notes', selected: true }).waitFor()
  // Until the tabs beside it are there too.
  await page.waitForTimeout(1500)
  const finger = await putFinger(page)
  await finger.press({ x: 760, y: 250 })
  // The finger is still down, 380 of 844 pixels along, when the view changes to 390 wide. What the
  // app measured at the old width no longer fits then.
  await finger.move({ x: 380, y: 250 }, 15)
  await page.setViewportSize({ width: 390, height: 844 })
  await finger.lift()
  await page.waitForTimeout(1500)
  // Lifting the finger after the turn must neither finish the swipe to the next tab nor leave the
  // page between two.
  assert.equal(await notes.getAttribute('aria-selected'), 'true')
  const shown = await page.getByRole('tabpanel', { name: 'Notes' }).boundingBox()
  assert.equal(shown?.x, 0)
})

test('on a phone held sideways a picture gives way to the button below it', async () => {
  const path = `/tasks/${taskId('shop', 'Opening party')}`
  const page = await app.openSignedIn({ path, viewport: { width: 640, height: 360 } })
  await page.getByRole('tab', { name: 'Attach' }).click()
  await page.getByText('Images and documents for this task go here.').waitFor()
  const button = page.getByRole('button', { name: 'Add attachment' }).last()
  // Looks at the point in the middle of the button, 2 pixels above its lower edge. If the button
  // is cut off or covered there, something else is found, or nothing.
  const isWhole = (element: Element) => {
    const { x, bottom, width } = element.getBoundingClientRect()
    return element.contains(document.elementFromPoint(x + width / 2, bottom - 2))
  }
  await soon(async () => assert.ok(await button.evaluate(isWhole)))
})
