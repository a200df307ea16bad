/*
 * Checks how whiteboard items deal with touches, focus and room. Some tests use pages of a
 * gallery, where an element on the page lists what the canvas has heard; the others use the app
 * with its service. There, a second client changes items while the page is open, and the page has
 * to follow without being loaded again. Focus is checked by waiting for an element that has it,
 * which also keeps the next key from coming too early.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator } from 'playwright-core'
import { itemId } from '../service/demo/createWhiteboard'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { putFinger } from './helpers/finger'
import { TABLET, testApp, testGallery } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp()
const gallery = testGallery('whiteboardItems')

async function openCanvas() {
  const page = await gallery.openPage({ path: '/whiteboardItems/On a canvas', isMobile: true })
  const finger = await putFinger(page)
  const getItem = (id: string) => page.getByRole('group', { name: id, exact: true })
  const getMiddle = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox()) ?? assert.fail('out of sight')
    return { x: x + width / 2, y: y + height / 2 }
  }
  // The finger rests for the given time before it lifts. The pause afterwards lets a late call
  // reach the canvas: without it, a check that nothing was heard could pass too soon.
  const press = async (target: Locator, time = 0) => {
    await finger.press(await getMiddle(target))
    await page.waitForTimeout(time)
    await finger.lift()
    await page.waitForTimeout(50)
  }
  // The calls add up while the page is open, so a pan after a tap reads "tap,pan".
  const expectHeard = (calls: string) =>
    soon(async () => assert.equal(await page.getByTestId('heard').textContent(), calls))
  return { page, finger, getItem, getMiddle, press, expectHeard }
}

test('chips and lists that scroll take their touches; the canvas gets all others', async () => {
  const { page, finger, getItem, getMiddle, press, expectHeard } = await openCanvas()
  const note = getItem('markedNote')
  await press(note.getByRole('button', { name: 'Likes: 3' }))
  // Held for 400 ms, the chip still takes the press as its own: the count goes from 3 to 2 and
  // back to 3, and Enter then makes it 2 again.
  await press(note.getByRole('button', { name: 'Likes: 2' }), 400)
  await note.getByRole('button', { name: 'Likes: 3' }).focus()
  await page.keyboard.press('Enter')
  await note.getByRole('button', { name: 'Likes: 2' }).waitFor()
  await expectHeard('')

  const files = getItem('manyFiles')
  // Has to come before measuring, since the finger needs a place within the window.
  await files.scrollIntoViewIfNeeded()
  const { x, y } = await getMiddle(files)
  await finger.press({ x, y })
  // In few steps: on a busy machine a slow beginning would be a long press.
  await finger.move({ x, y: y - 90 }, 5)
  await finger.lift()
  await soon(async () => {
    const first = await files.getByText('paper sample 1.docx').boundingBox()
    // Here y is the middle of the frame, so the first file has to end up well above it.
    assert.ok((first?.y ?? 0) < y - 120, 'the list has scrolled')
  })
  await expectHeard('')

  await press(getItem('markedList').getByText('Two plants'))
  await expectHeard('tap')
  // This list has nothing to scroll, so a pull that starts on an entry moves the canvas.
  const entry = await getMiddle(getItem('markedList').getByText('Two plants'))
  await finger.press(entry)
  await finger.move({ x: entry.x + 5, y: entry.y - 60 })
  await finger.lift()
  await expectHeard('tap,pan')
})

test('a list follows its entries, and a collection shows four pictures in a row', async () => {
  const { page, getItem } = await openCanvas()
  const list = getItem('markedList')
  await list.getByText('Dimmer').waitFor()
  await page.getByRole('button', { name: 'Change entries' }).click()
  // Waiting for the new entry comes first, because count() doesn't wait and could still find the
  // old one.
  await list.getByText('Table lamp').waitFor()
  assert.equal(await list.getByText('Dimmer').count(), 0)

  const frame = (await getItem('images').boundingBox()) ?? assert.fail()
  const pictures = await getItem('images')
    .locator('img')
    .evaluateAll((images) =>
      images.map((image) => {
        // Runs in the page, where only plain values can be handed back, hence the copy.
        const { left, top, width, height } = image.getBoundingClientRect()
        return { left, top, size: `${width} ${height}` }
      }),
    )
  // 40, with the line around them.
  assert.deepEqual(new Set(pictures.map(({ size }) => size)), new Set(['38 38']))
  // Counts from the first picture, so it doesn't matter where the collection lies.
  const places = pictures.map(({ left, top }) => [
    Math.round(left - (pictures[0]?.left ?? 0)),
    Math.round(top - (pictures[0]?.top ?? 0)),
  ])
  // Each place is 50 from the next, 40 for the picture and 10 between them. The fifth picture
  // starts the second row at 0,50.
  assert.equal(places.join(' '), '0,0 50,0 100,0 150,0 0,50 50,50')
  assert.ok((pictures.at(-1)?.top ?? 0) + 40 < frame.y + frame.height)
})

test('no word of a new item is cut', async () => {
  const page = await gallery.openPage({ path: '/whiteboardItems/Just made' })
  // evaluateAll takes what is there at that moment and would be content with no items at all.
  await page.getByText('Enter text to add').waitFor()
  const cut = await page.getByRole('group', { name: /^new/ }).evaluateAll((items) =>
    items
      .flatMap((item) => [...item.querySelectorAll('*')])
      .filter((part) => {
        // These sizes are whole numbers, so a pixel more may come from rounding alone.
        const isWhole =
          part.scrollWidth <= part.clientWidth + 1 && part.scrollHeight <= part.clientHeight + 1
        // What is too large for a part with visible overflow just sticks out and can still be
        // read.
        return !isWhole && getComputedStyle(part).overflow !== 'visible'
      })
      .map(({ textContent }) => textContent),
  )
  // Compares the texts themselves, so a failure shows which words are cut.
  assert.deepEqual(cut, [])
})

test('keys lead from an item to what can be done with it, and back', async () => {
  const path = `/whiteboards/${documentId('window')}`
  const page = await app.openSignedIn({ ...TABLET, path })
  const item = 'The reading chair'
  await page.getByRole('button', { name: item, exact: true }).focus()
  // Each key with the label that has the focus after it. Escape leads straight back to the item,
  // even from the shapes that were opened through Style.
  const steps = [
    ['Enter', 'Like'],
    ['Escape', item],
    ['Enter', 'Like'],
    ['Tab', 'Style'],
    ['Enter', 'Shape 1'],
    ['Escape', item],
    ['Enter', 'Like'],
    ['Escape', item],
  ] as const
  for (const [key, next] of steps) {
    await page.keyboard.press(key)
    await page.locator(`[aria-label="${next}"]:focus`).waitFor()
  }

  await page.keyboard.press('Enter')
  const remove = page.getByRole('toolbar', { name: 'Item' }).getByRole('button', { name: 'Delete' })
  await remove.press('Enter')
  await page.getByRole('alertdialog').waitFor()
  await page.keyboard.press('Escape')
  // The focus goes back to the item and not to the button that asked.
  await page.locator(`[aria-label="${item}"]:focus`).waitFor()

  // Somebody else is faster.
  await page.keyboard.press('Enter')
  await remove.press('Enter')
  await page.getByRole('alertdialog').waitFor()
  const colleague = await TestClient.signIn(app.service)
  const setDeleted = (isDeleted: boolean) =>
    update('PROJECT_BOARD_ITEM', itemId('window', 'chair'), (patches) =>
      patches.update('deleted', isDeleted),
    )
  await colleague.send(setDeleted(true))
  // Nobody answers the question here: it has to go by itself once its item is gone.
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  // Any item will do, or something in it, as long as the focus isn't lost with the chair.
  await page.locator('[data-item] :focus, [data-item]:focus').waitFor()
  // Brings the chair back, which the test of the arrow taps on the same board.
  await colleague.send(setDeleted(false))
})

test('whoever comes back from what a link has opened goes on in the panel of an item', async () => {
  const path = `/whiteboards/${documentId('window')}`
  const page = await app.openSignedIn({ ...TABLET, path })
  await page.getByRole('button', { name: 'Door handle' }).press('Enter')
  await page.getByRole('toolbar').getByRole('button', { name: 'Style' }).press('Enter')
  const shape = page.locator('[aria-label="Shape 1"]:focus')
  await shape.waitFor()
  const other = await page.context().newPage()
  // Opened in a second tab, but it is the first one that has to go there, as the next line shows.
  await other.goto(new URL(`/projects/${documentId('autumn')}`, page.url()).href)
  await page.waitForURL(/projects/)
  await waitUntilQuiet(page)
  await page.goBack()
  // The locator is looked up again, so it finds the shape even if the panel was drawn anew.
  await shape.waitFor()
})

test('whoever comes back from the comments of an item goes on at its chip', async () => {
  const path = `/whiteboards/${documentId('catalogue')}`
  const page = await app.openSignedIn({ ...TABLET, path })
  const chip = page.getByRole('button', { name: 'Comments: 4' })
  await chip.waitFor()
  // A list that turns out to be longer than its frame is drawn once more.
  await waitUntilQuiet(page)
  // A handle stays with this one element, while a locator would also find a new one with the same
  // text.
  const file = await page.getByText('offer-printer.pdf').elementHandle()
  await chip.press('Enter')
  await page.getByText('The lamp is in the shop until Monday.').waitFor()
  await page.goBack()
  await chip.and(page.locator(':focus')).waitFor()
  // False if the row was replaced, even by one that looks the same.
  assert.equal(await file?.evaluate((row) => row.isConnected), true, 'a list was drawn anew')
})

test('an arrow leaves touches to what lies under it, and goes with its end', async () => {
  const path = `/whiteboards/${documentId('window')}`
  const page = await app.openSignedIn({ ...TABLET, path })
  await page.getByRole('button', { name: 'The reading chair', exact: true }).tap()
  await page.getByRole('toolbar').getByRole('button', { name: 'Like' }).tap()
  const likes = page.getByRole('button', { name: 'Likes: 1' })
  await likes.waitFor()
  const colleague = await TestClient.signIn(app.service, secondLogin.email, secondLogin.password)
  // Gives the arrow two new ends, of which the photo is deleted further down.
  const data = { start: itemId('window', 'shopping'), end: itemId('window', 'photo') }
  const arrow = itemId('window', 'arrow')
  await colleague.send(update('PROJECT_BOARD_ITEM', arrow, (item) => item.update('data', data)))
  // The change has to arrive and be drawn before the tap, or the arrow would still lie where it
  // was.
  await page.waitForTimeout(1500)
  // The canvas keeps a press of the mouse to itself, but not the touch after it.
  await page.mouse.click(20, 700)
  await likes.tap()
  // Taking back the only like removes the chip, which shows that the tap got through.
  await likes.waitFor({ state: 'detached' })

  // Nobody hears of one that leads nowhere.
  const drawn = page.getByRole('img', { name: 'Arrow' })
  // Without this, the wait for it to go would also pass if no arrow had been drawn.
  await drawn.waitFor()
  // Only the photo is deleted. The arrow itself is left as it is and still has to go.
  await colleague.send(
    update('PROJECT_BOARD_ITEM', data.end, (item) => item.update('deleted', true)),
  )
  await drawn.waitFor({ state: 'detached' })
})
