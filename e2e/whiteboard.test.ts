/*
 * Drives the whiteboard with fingers, mouse and keyboard, often with two people on the same board,
 * and compares where things stand afterwards. Places are measured in pixels of the viewport, so a
 * test measures again after the board has moved, or compares one item with another. A recurring
 * pattern is to hold an item, let something else happen, and look both before and after the finger
 * is lifted. Fixed waits give news time to arrive where nothing is supposed to change; where a
 * change is expected, the tests wait for the change itself.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import {
  addLargeWhiteboard,
  getLargeWhiteboardName,
  getMiddleItem,
} from '../service/testing/addLargeWhiteboard'
import { TestClient, update } from '../service/testing/TestClient'
import { createCanvasMoves } from './helpers/canvasMoves'
import { putFinger, putHand, type Spot } from './helpers/finger'
import { PHONE, startApp, TABLET, testApp } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { waitUntilQuiet } from './helpers/quiet'
import { countDrawnParts, watchRedraws } from './helpers/redraws'
import { setPriyasRole } from './helpers/setPriyasRole'
import { soon } from './helpers/soon'

const COUNT = 1000

/**
 * The large board is added to the data of the service before the tests; most of them use the small
 * one below.
 */
const app = testApp(() => startApp({ addData: (context) => addLargeWhiteboard(context, COUNT) }))

const path = `/whiteboards/${documentId('window')}`
const findItem = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first()

/** It also says what it holds. */
const findCollection = (page: Page) => page.getByRole('button', { name: /^New Collection/ })

/**
 * Counts from the corner of the viewport, so the result is out of date once the board moves. An
 * item without a box fails the test with its name.
 */
async function findMiddle(page: Page, name: string): Promise<Spot> {
  const box = await findItem(page, name).boundingBox()
  assert.ok(box, name)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

/** What stands on the board, and where. */
const readBoard = (page: Page) =>
  page.locator('[role="button"][aria-pressed]').evaluateAll((items) =>
    items
      .map((item) => {
        // An item becomes one line, such as "Paint,10,20,100,80". Rounding hides fractions of
        // pixels, and sorting the order in the document, so two pages can be compared as a whole.
        const { x, y, width, height } = item.getBoundingClientRect()
        return [item.getAttribute('aria-label'), ...[x, y, width, height].map(Math.round)].join()
      })
      .sort(),
  )

/**
 * Both pages have the same size and show the same part of the board, so a place measured on one is
 * valid on the other. They are handed back only when nothing moves any more.
 */
async function openTwice(): Promise<[Page, Page]> {
  const pages = await Promise.all([
    app.openSignedIn({ ...TABLET, path }),
    app.openSignedIn({ ...TABLET, path, login: secondLogin }),
  ])
  await Promise.all(pages.map((page) => findItem(page, 'The reading chair').waitFor()))
  await Promise.all(pages.map(waitUntilQuiet))
  return pages
}

test('two people move, stack and take what stands on one board', async () => {
  const [first, second] = await openTwice()
  const [one, other] = [await putFinger(first), await putFinger(second)]

  // Out of its section, onto the board.
  const chair = await findMiddle(first, 'The reading chair')
  await one.hold(chair)
  // Only the height changes; the check at the end of the test relies on that.
  await one.move({ x: chair.x, y: 640 })
  // What somebody else does waits until the finger is gone, and doesn't end the drag.
  const handle = await findMiddle(second, 'Door handle made of oak')
  const hours = await findMiddle(second, 'Opening hours large enough to read')
  await other.hold(handle)
  // Dropping one note on another makes a collection, and that is the news that the first page has
  // to hold back.
  await other.move(hours)
  await other.lift()
  await findCollection(second).waitFor()
  // Time enough for the collection to arrive, so that its absence means waiting and not delay.
  await first.waitForTimeout(1000)
  assert.equal(await findCollection(first).count(), 0)
  await one.lift()
  // The news is shown only now that the finger is up.
  await findCollection(first).waitFor()

  // Both take the same note: the later drop counts, and nothing is doubled.
  const lamp = await findMiddle(first, 'One warm lamp, on until midnight')
  // The notes are measured once, before either finger moves, and both take hold at the same time.
  await Promise.all([one.hold(lamp), other.hold(lamp)])
  await one.move({ x: lamp.x + 30, y: lamp.y + 10 })
  await other.move({ x: lamp.x + 60, y: lamp.y + 20 })
  await one.lift()
  // The pause makes the order of the two drops certain, so the second one is the later.
  await first.waitForTimeout(700)
  await other.lift()

  await first.waitForTimeout(2000)
  await soon(async () => {
    const boards = await Promise.all([first, second].map(readBoard))
    assert.deepEqual(boards[0], boards[1])
    // The lines also carry places and sizes, hence startsWith(). Two lines would mean that the
    // note was doubled, none that it was lost.
    assert.equal(boards[0]?.filter((item) => item.startsWith('One warm lamp')).length, 1)
  })
  // The chair was dropped while the other's change was waiting. It still has to stand at its old x
  // and at 640, give or take less than three pixels.
  const stands = await findMiddle(second, 'The reading chair')
  assert.ok(Math.abs(stands.x - chair.x) < 3 && Math.abs(stands.y - 640) < 3, 'it lies elsewhere')
})

/** Notes where an item is seen in each frame from now on. */
const followItem = (page: Page, name: string) =>
  findItem(page, name).evaluateHandle((item) => {
    // The list stays in the page and goes on growing; the caller gets only a handle to it and
    // reads it later.
    const places: number[] = []
    const note = () => {
      // Only the horizontal place is noted, rounded, so the item has to move sideways for this to
      // show anything.
      places.push(Math.round(item.getBoundingClientRect().x))
      requestAnimationFrame(note)
    }
    note()
    return places
  })

test('what somebody else moves glides to its place, unless that is unwanted', async () => {
  const name = 'One warm lamp, on until midnight'
  const still = await app.openSignedIn({ ...TABLET, path, reducedMotion: 'reduce' })
  const [first, second] = await openTwice()
  await findItem(still, name).waitFor()
  await waitUntilQuiet(still)
  const finger = await putFinger(first)
  const from = await findMiddle(first, name)
  await finger.hold(from)
  // The finger has arrived before the recording starts, so on the first page the drop itself
  // should change nothing.
  await finger.move({ x: 430, y: 465 })
  const pages = [first, second, still]
  const places = await Promise.all(pages.map((page) => followItem(page, name)))
  await finger.lift()
  const { x } = await findMiddle(first, name)
  // Both other pages must have reached the final place before the recordings are read.
  for (const page of [second, still]) {
    await soon(async () => assert.ok(Math.abs((await findMiddle(page, name)).x - x) < 3))
  }
  await Promise.all(pages.map(waitUntilQuiet))
  // The number of different places tells how it moved. A recording of 300, 300, 430 gives two, a
  // jump; 300, 340, 390, 430 gives four, a glide.
  const seen = await Promise.all(places.map((each) => each.evaluate((all) => new Set(all).size)))
  assert.equal(seen[0], 1, 'it moves again under who dropped it')
  assert.ok((seen[1] ?? 0) > 2, 'it jumps')
  // Two places are the start and the end, with nothing in between.
  assert.equal(seen[2], 2, 'it moves for who wants no motion')
})

// How long all this takes: npm run bench:browser whiteboards
test('nothing of a large whiteboard is drawn under fingers', async () => {
  const page = await app.openSignedIn(PHONE)
  // Set up before the board is opened, so that its drawing is seen from the beginning.
  await watchRedraws(page.context())
  const board = `/whiteboards/${documentId(getLargeWhiteboardName(COUNT))}`
  await page.goto(new URL(board, page.url()).href)
  const name = getMiddleItem(COUNT)
  await findItem(page, name).waitFor()
  // It also fills for those who don't wait for it.
  const finger = await putFinger(page)
  await finger.press({ x: 200, y: 400 })
  await finger.move({ x: 200, y: 430 })
  await waitUntilQuiet(page)
  // The parent of an item holds the other items, too, so counting there covers the board's
  // content.
  const sheet = findItem(page, name).locator('..')
  // More than 250 of the 1000 items. Without this, finding nothing drawn later could simply mean
  // that the board was empty.
  assert.ok((await countDrawnParts(sheet)) > COUNT / 4, 'it never fills')
  await finger.lift()
  await waitUntilQuiet(page)
  const findStart = () => findMiddle(page, name)
  const moves = await createCanvasMoves(page, { panAt: 400, findItem: findStart, isHeld: true })
  for (const [kind, move] of Object.entries(moves)) {
    await move.begin()
    // The result isn't used. A count begins anew with each call, or the zero below couldn't follow
    // the 250 above, so this one takes away what the beginning of the move has drawn.
    await countDrawnParts(sheet)
    await move.go()
    assert.equal(await countDrawnParts(sheet), 0, `a ${kind}`)
    await move.end()
  }
})

test('a swipe over an item moves the board, and the keyboard reaches what stands on it', async () => {
  const page = await app.openSignedIn({ ...TABLET, path })
  await findItem(page, 'The reading chair').waitFor()
  await waitUntilQuiet(page)
  const before = await findMiddle(page, 'The reading chair')
  const finger = await putFinger(page)
  // A quick press and move pans the board; only an item that is held first follows the finger.
  await finger.press(before)
  await finger.move({ x: before.x - 100, y: before.y + 50 }, 6)
  // The finger rests before it is lifted, so the board has lost its speed and must not glide on.
  await letPass(page, 200)
  const rested = await findMiddle(page, 'The reading chair')
  await finger.lift()
  await waitUntilQuiet(page)
  const after = await findMiddle(page, 'The reading chair')
  assert.deepEqual(after, rested, 'it glides on after a rest')
  // The limits lie well below the 100 and 50 pixels of the swipe, as only the direction and a
  // clear movement matter.
  assert.ok(after.x < before.x - 50 && after.y > before.y + 20, 'the board stays')

  await findItem(page, 'The reading chair').focus()
  // Enter selects the item in focus, and Escape gives it up again.
  await page.keyboard.press('Enter')
  const chair = { name: 'The reading chair', exact: true }
  await page.getByRole('button', { ...chair, pressed: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { ...chair, pressed: false }).waitFor()
})

test('an item follows only a finger that is alone, and goes back when something takes it away', async () => {
  const page = await app.openSignedIn({ ...TABLET, path })
  // BOOKS is declared further down. It is read only after an await, when the whole module has run.
  await findItem(page, BOOKS).waitFor()
  await waitUntilQuiet(page)
  const hand = await putHand(page)
  // The way from the section to the item: an item at 300, 400 and a section at 250, 300 give 50
  // and 100. Moving the board shifts both alike and leaves this unchanged, so a difference means
  // that the item itself was moved.
  const measureWay = async () => {
    await waitUntilQuiet(page)
    const [item, section] = [await findMiddle(page, BOOKS), await findMiddle(page, 'Left window')]
    return [item.x - section.x, item.y - section.y].map(Math.round)
  }
  const before = await measureWay()
  // The finger on the item has the id 0 throughout, the others 1 and 2. A hand tells its fingers
  // apart by these.
  const item = { id: 0, ...(await findMiddle(page, BOOKS)) }
  const [left, right] = [
    { id: 1, x: 500, y: 600 },
    { id: 2, x: 700, y: 700 },
  ]
  // The thumb that holds the tablet.
  const thumb = { id: 1, x: 15, y: 600 }
  await hand.press(thumb)
  await letPass(page, 600)
  // With the thumb resting at the edge, a short tap by another finger still has to select the
  // item.
  await hand.press(item)
  await hand.lift(item)
  await page.getByRole('button', { name: BOOKS, exact: true, pressed: true }).waitFor()
  await hand.lift(thumb)
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: BOOKS, exact: true, pressed: false }).waitFor()

  await hand.press(item)
  // Long enough for the item to be taken up, before the second finger comes down.
  await letPass(page, 300)
  await hand.press(left)
  await hand.lift(item)
  await hand.move({ x: 0, y: 30 }, left)
  // The finger has moved 30 down from 600, so it is lifted at 630.
  await hand.lift({ ...left, y: 630 })
  assert.deepEqual(await measureWay(), before, 'it leaps to the other finger')

  await hand.press(left)
  await hand.press(right)
  // Measured again, because the swipe before may have moved the board.
  const third = { ...item, ...(await findMiddle(page, BOOKS)) }
  await hand.press(third)
  await letPass(page, 300)
  // After three fingers are gone, nothing may remain of the hold, or the next swipe would carry
  // the item along.
  for (const finger of [third, right, left]) await hand.lift(finger)
  await hand.press(left)
  await hand.move({ x: 0, y: 30 }, left)
  await hand.lift({ ...left, y: 630 })
  assert.deepEqual(await measureWay(), before, 'the next swipe moves it')

  const held = { ...item, ...(await findMiddle(page, BOOKS)) }
  await hand.press(held)
  await letPass(page, 300)
  await hand.move({ x: 0, y: 40 }, held)
  // Width and height change while the item is in the air, 40 pixels from its place.
  await page.setViewportSize({ width: 768, height: 1024 })
  await waitUntilQuiet(page)
  await hand.lift({ ...held, y: held.y + 40 })
  assert.deepEqual(await measureWay(), before, 'a phone that is turned drops it')

  const covered = { ...item, ...(await findMiddle(page, BOOKS)) }
  await hand.press(covered)
  await letPass(page, 300)
  await hand.move({ x: 0, y: 40 }, covered)
  // A click sent straight to the button, as the finger is still down on the board.
  await page.getByRole('button', { name: 'Board settings' }).dispatchEvent('click')
  await page.waitForURL('**/settings')
  await hand.lift({ ...covered, y: covered.y + 40 })
  // Only back on the board can the item be measured again.
  await page.goBack()
  assert.deepEqual(await measureWay(), before, 'a screen that covers the board drops it')
})

test('the keyboard goes from item to item and brings each into view; a press leaves the board where it is', async () => {
  const board = documentId(getLargeWhiteboardName(COUNT))
  // A phone's small viewport makes it easy to leave the view, but this test uses mouse and keys
  // instead of touch.
  const page = await app.openSignedIn({ ...PHONE, hasTouch: false, path: `/whiteboards/${board}` })
  const name = getMiddleItem(COUNT)
  // Neighbours have consecutive numbers: when the middle is "Item 500", one Tab leads to "Item
  // 501".
  const number = Number(name.replace('Item ', ''))
  await findItem(page, name).waitFor()
  await waitUntilQuiet(page)
  const start = await findMiddle(page, name)
  // The wheel acts where the mouse is, so it is placed over the board first.
  await page.mouse.move(start.x, start.y)
  for (let turn = 0; turn < 5; turn += 1) await page.mouse.wheel(0, -200)
  await waitUntilQuiet(page)
  const before = await findMiddle(page, name)
  await page.mouse.click(before.x, before.y)
  await waitUntilQuiet(page)
  // Clicking focuses the item as well, but the board mustn't bring it into view by moving.
  assert.deepEqual(await findMiddle(page, name), before)

  const { width, height } = PHONE.viewport
  const goOn = async (key: string, next: number) => {
    await page.keyboard.press(key)
    assert.equal(await page.locator(':focus').getAttribute('aria-label'), `Item ${next}`)
  }
  // True only when the whole box lies inside the viewport; an item that touches the edge doesn't
  // count. The board must have come to rest before it is measured.
  const isSeen = async () => {
    await waitUntilQuiet(page)
    const box = await page.locator(':focus').boundingBox()
    assert.ok(box)
    return box.x > 0 && box.x + box.width < width && box.y > 0 && box.y + box.height < height
  }
  for (let step = 1; step <= 12; step += 1) await goOn('Tab', number + step)
  assert.ok(await isSeen(), 'it is out of view')
  // Fifteen steps push the focused item out of view, so that the next change of focus has
  // something to bring back.
  for (let step = 0; step < 15; step += 1) await page.keyboard.press('ArrowLeft')
  assert.ok(!(await isSeen()), 'the board stays')
  // The focus was on the twelfth item after the start, so one step back is the eleventh.
  await goOn('Shift+Tab', number + 11)
  assert.ok(await isSeen(), 'it is out of view')

  // Screen readers need no key for it.
  for (let step = 0; step < 15; step += 1) await page.keyboard.press('ArrowLeft')
  await findItem(page, `Item ${number + 12}`).focus()
  assert.ok(await isSeen(), 'it is out of view')
})

const BOOKS = 'Ask the bookshop\nfor a pile of books'

const tapItem = async (page: Page, name: string) => {
  const { x, y } = await findMiddle(page, name)
  await page.touchscreen.tap(x, y)
  await page.getByRole('toolbar', { name: 'Item' }).waitFor()
  await page.waitForTimeout(600)
}

/**
 * Needs an item to be selected, as its toolbar is there only then.
 */
const pressAction = (page: Page, name: string) =>
  page.getByRole('toolbar', { name: 'Item' }).getByRole('button', { name }).tap()

test('a section that goes while something is held over it takes nothing along', async () => {
  const [first, second] = await openTwice()
  const finger = await putFinger(first)
  const books = await findMiddle(first, BOOKS)
  await finger.hold(books)
  // The note is held 100 pixels below its place when the section is deleted under it.
  await finger.move({ x: books.x, y: books.y + 100 })

  const section = await findItem(second, 'Left window').boundingBox()
  assert.ok(section)
  await second.touchscreen.tap(section.x + 30, section.y + 15)
  await second.waitForTimeout(600)
  await pressAction(second, 'Delete')
  await second.getByRole('button', { name: 'Yes, delete item' }).tap()
  await findItem(second, 'Left window').waitFor({ state: 'detached' })
  await first.waitForTimeout(1000)
  // The deletion waits for as long as the finger is down, just as other people's moves do.
  assert.equal(await findItem(first, 'Left window').count(), 1)
  await finger.lift()
  await findItem(first, 'Left window').waitFor({ state: 'detached' })
  await first.waitForTimeout(1500)
  for (const page of [first, second]) {
    // The note outlives its section on both pages, and lies where it was dropped.
    await soon(async () => {
      const stands = await findMiddle(page, BOOKS)
      assert.ok(Math.abs(stands.y - books.y - 100) < 3, 'it lies elsewhere')
    })
  }
})

test('the board stays under a finger whose owner may no longer change it', async () => {
  const ellen = await TestClient.signIn(app.service)
  const page = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  const notice = page.getByText('You will not be able to make any changes.')
  await findItem(page, BOOKS).waitFor()
  await waitUntilQuiet(page)
  const books = await findMiddle(page, BOOKS)
  const finger = await putFinger(page)
  await finger.hold(books)
  await finger.move({ x: books.x + 20, y: books.y + 30 })
  await setPriyasRole(ellen, 'PROJECT_BOARD', 'window', 'READ_ONLY')
  // The rename follows the change of role, and its arrival shows that news reaches the page while
  // the note is still held.
  await ellen.send(
    update('PROJECT_BOARD', documentId('window'), (board) => board.update('name', 'Front window')),
  )
  await page.getByRole('heading', { name: 'Front window' }).waitFor()
  // The page keeps quiet about the lost right during the drag.
  assert.equal(await notice.count(), 0)
  // The drop is refused now, and only then does the notice come up.
  await finger.lift()
  await page.getByRole('alertdialog', { name: 'Sorry' }).getByText('OK').click()
  await notice.waitFor()
})

test('a locked item stays, a corner is taken as one, and back leaves the screen on top', async () => {
  const page = await app.openSignedIn({ ...PHONE, path })
  await findItem(page, BOOKS).waitFor()
  await waitUntilQuiet(page)
  const finger = await putFinger(page)
  const read = async () => {
    const box = await findItem(page, BOOKS).boundingBox()
    assert.ok(box)
    return box
  }
  await tapItem(page, BOOKS)
  // A finger may rest there first.
  for (const press of [finger.hold, finger.press]) {
    // Measured in each round, because the first round has already made the item larger.
    const before = await read()
    // Four pixels outside the box, so this also shows that the corner can be taken from a little
    // beside it.
    const corner = { x: before.x + before.width + 4, y: before.y + before.height + 4 }
    await press(corner)
    await finger.move({ x: corner.x + 20, y: corner.y + 10 })
    await finger.lift()
    await waitUntilQuiet(page)
    const after = await read()
    // The upper left corner hasn't moved, so the item was resized and not dragged.
    assert.deepEqual([after.x, after.y].map(Math.round), [before.x, before.y].map(Math.round))
    // The first pixels of a quick drag may be lost.
    const lost = before.width + 20 - after.width
    // With a width of 100 before and 115 after, 100 + 20 - 115 gives 5 lost pixels: fine for the
    // quick drag, too many after a rest.
    assert.ok(lost > -3 && lost < (press === finger.hold ? 3 : 7), 'it has another width')
  }

  await pressAction(page, 'Comments')
  await page.getByText('Comment on this item').waitFor()
  await page.waitForTimeout(600)
  await page.goBack()
  // Going back closes only the comments; the item stays selected.
  await page.getByRole('toolbar', { name: 'Item' }).waitFor()
  await page.waitForTimeout(600)

  // The buttons for new things take the place of those of an item, also on a phone that was turned.
  const plus = page.getByRole('button', { name: 'Add', exact: true })
  const { y } = (await plus.boundingBox()) ?? assert.fail()
  await page.setViewportSize({ width: 844, height: 390 })
  await soon(async () => {
    const turned = await plus.boundingBox()
    // The distance to the lower edge must be the same on the turned phone, whose height is now
    // 390.
    assert.equal(390 - (turned?.y ?? 0), PHONE.viewport.height - y, 'the plus is off its place')
  })
  await plus.tap()
  await page.getByRole('menuitem', { name: 'Note' }).tap()
  await page.locator('[contenteditable]:focus').waitFor()
  await page.waitForTimeout(600)
  await page.keyboard.type('Paint')
  await page.getByRole('button', { name: 'Done', exact: true }).tap()
  await findItem(page, 'Paint').waitFor()
  await waitUntilQuiet(page)

  await page.getByRole('button', { name: 'Add', exact: true }).tap()
  await page.getByRole('button', { name: 'Board settings' }).tap()
  await page.getByText('Whiteboard options').waitFor()
  await page.waitForTimeout(600)
  await page.goBack()
  // The settings lay on top, so going back must show the menu still open.
  await page.getByRole('menuitem', { name: 'Note' }).waitFor()
  await page.waitForTimeout(600)

  await tapItem(page, 'Paint')
  // Selecting an item has closed the menu for new things.
  assert.equal(await page.getByRole('menuitem').count(), 0)
  await pressAction(page, 'Lock')
  await page.keyboard.press('Escape')
  await page.waitForTimeout(600)
  const [locked, beside] = [await findMiddle(page, 'Paint'), await findMiddle(page, BOOKS)]
  await finger.hold(locked)
  await finger.move({ x: locked.x + 40, y: locked.y })
  await finger.lift()
  await waitUntilQuiet(page)
  const [still, moved] = [await findMiddle(page, 'Paint'), await findMiddle(page, BOOKS)]
  // A drag on a locked item may move the board. If both items go from 200 to 240 and from 100 to
  // 140, the difference is 0; anything else means that the locked one moved by itself.
  assert.ok(Math.abs(still.x - locked.x - (moved.x - beside.x)) < 1, 'it was moved')
})
