/*
 * Browser tests of an open map: selecting, adding, folding and removing branches, full screen, and
 * work without a network. A page plays the user, while a TestClient often plays somebody else who
 * changes the same map through the service. Many tests compare where a branch or tool is before
 * and after such a change. They call waitUntilQuiet before measuring, since a map in motion gives
 * passing values, and wrap an assertion in soon where the change has yet to reach the page.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { createRichText } from '../service/demo/createBranch'
import { branchId } from '../service/demo/createMap'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { newcomerLogin, secondLogin } from '../service/demoLogin'
import type { BranchRecord } from '../service/entities/records'
import { TestClient, update } from '../service/testing/TestClient'
import { addBranch } from './helpers/addBranch'
import { startApp, TABLET, testApp } from './helpers/harness'
import { findMiddle } from './helpers/mapSheet'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp(() =>
  startApp({
    // Stores one branch as folded before the tests run, which the test of the link relies on. The
    // rest of the record is kept.
    addData: ({ store }) => {
      const folded = store.get('PAPER_ITEM', branchId('year', 'New collection')) as BranchRecord
      store.put('PAPER_ITEM', { ...folded, collapsed: true })
    },
  }),
)

const YEAR = documentId('year')
const path = `/mindmaps/${YEAR}`

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * Picks out requests by the service's port alone, whatever their path. Being one named function,
 * it can be handed to route and later to unroute, which has to recognise it.
 */
const isCall = ({ port }: URL) => port === new URL(app.serviceUrl).port

/**
 * Without an address this signs in the default user, whom the tests below treat as the owner.
 */
const signIn = (email?: string) => TestClient.signIn(app.service, email)

test('a new map begins with the guide, then asks for its look, then takes branches', async () => {
  const page = await app.openSignedIn({ ...TABLET, path: '/mindmaps/new', login: newcomerLogin })
  await page.getByLabel('Mind Map name').fill('Mill')
  await button(page, 'Create').click()
  await page.getByRole('button', { name: 'Speed' }).click()
  await button(page, 'DISMISS').waitFor()
  // Each turn drags 600 pixels to the left, from x = 800 to x = 200, in five small moves instead
  // of one jump. The pause lets the guide settle before the next drag begins.
  for (let turn = 1; turn <= 5; turn += 1) {
    await page.mouse.move(800, 400)
    await page.mouse.down()
    await page.mouse.move(200, 400, { steps: 5 })
    await page.mouse.up()
    await page.waitForTimeout(600)
  }
  await button(page, 'Invite').click()
  await page.waitForURL('**/settings')
  // The settings have to be drawn first. Otherwise finding no dialog would prove nothing.
  await page.getByText('Noor Haddad').waitFor()
  // It waits for the map.
  assert.equal(await page.getByRole('dialog').count(), 0)
  await page.goBack()
  await page.getByRole('dialog', { name: 'Pick Central Idea' }).waitFor()
  await button(page, 'Start').click()

  // The order matters for the result: Water is added as a sibling of Wheel after Stone is there,
  // and still has to come between the two.
  await addBranch(page, 'Mill', 'a branch on the right', 'Wheel')
  await addBranch(page, 'Mill', 'a branch on the right', 'Stone')
  await addBranch(page, 'Mill', 'a branch on the left', 'Flour')
  await addBranch(page, 'Wheel', 'a sibling branch', 'Water')
  await addBranch(page, 'Flour', 'a child branch', 'Rye')
  // The service has them too then.
  await waitUntilQuiet(page)
  const client = await signIn(newcomerLogin.email)
  const { body } = await client.call('GET', `/api/v2/papers/${page.url().split('/').at(-1)}`)
  // Sorting by listPosition makes the comparison independent of the order in which the service
  // returns the items.
  const items: { _id: string; parentId: string; text: string; relative: { x: number } }[] =
    body.paperItems.sort(
      (a: { listPosition: number }, b: { listPosition: number }) => a.listPosition - b.listPosition,
    )
  // Lists the children of a branch on one side, where the sign of relative.x gives 1 for the right
  // and -1 for the left. An x of 0 would be in neither list. The parent is found by its text, so
  // the texts in this map must differ.
  const list = (parent: string, side: number) =>
    items
      .filter(({ parentId }) => items.find(({ _id }) => _id === parentId)?.text === parent)
      .filter(({ relative }) => Math.sign(relative.x) === side)
      .map(({ text }) => text)
  assert.deepEqual(list('Mill', 1), ['Wheel', 'Water', 'Stone'])
  assert.deepEqual([list('Mill', -1), list('Flour', -1)], [['Flour'], ['Rye']])
})

test('a link leads to a folded branch of a map that is open, and only once', async () => {
  const page = await app.openSignedIn({ ...TABLET, path })
  await button(page, 'Spring').waitFor()
  // The new tab shares the context, and so the session, with the first. It merely opens the link;
  // the tab that already shows the map is the one that must select the branch.
  const other = await page.context().newPage()
  const id = branchId('year', 'Side table')
  await other.goto(new URL(`${path}?paperItemId=${id}`, page.url()).href)
  await page.getByRole('toolbar', { name: 'Side table', exact: true }).waitFor()
  // A window in the background doesn't move.
  await page.bringToFront()
  await soon(async () => {
    // The middle of the branch has to come within 100 pixels of x = 512. A box at 470 that is 120
    // wide has its middle at 530 and passes.
    const box = await button(page, 'Side table').boundingBox()
    assert.ok(box && Math.abs(box.x + box.width / 2 - 512) < 100, 'the map stays where it was')
  })

  // From here on the link must have no more effect: after a visit to the tasks of another branch,
  // the map has to come back with that branch selected, not with the linked one.
  await page.keyboard.press('Escape')
  await button(page, 'Sideboard').press('Enter')
  await button(page, 'Tasks').press('Enter')
  await page.waitForURL('**/branches/*')
  await button(page, 'More options').last().click()
  await page.getByRole('menuitem', { name: 'Back to Map View' }).click()
  await page.getByRole('toolbar', { name: 'Sideboard', exact: true }).waitFor()
})

test('a phone shows the map alone until the user goes back', async () => {
  const page = await app.openSignedIn({ path })
  const tools = page.getByRole('toolbar', { name: 'Our Year', exact: true })
  await button(page, 'Our Year').press('Enter')
  await tools.waitFor()
  // The map comes to where the button was.
  await button(page, 'Full screen').dblclick()
  // The second press of the double click may land on the map, which has moved under the pointer.
  // Waiting gives a lost selection time to show.
  await waitUntilQuiet(page)
  assert.ok(await tools.isVisible(), 'a double press took the selection away')
  await page.keyboard.press('Escape')
  // Turns the phone on its side. Full screen must survive that, and the central idea must be
  // within 2 pixels of 422, half of the new width of 844.
  await page.setViewportSize({ width: 844, height: 390 })
  await button(page, 'Leave full screen').waitFor()
  await button(page, 'Back').waitFor({ state: 'detached' })
  const idea = await button(page, 'Our Year').boundingBox()
  assert.ok(idea && Math.abs(idea.x + idea.width / 2 - 422) < 2, 'the idea left the middle')
  // Full screen is a step of its own in the history: the first step back only leaves it, and the
  // second leaves the map.
  await page.goBack()
  await button(page, 'Back').waitFor()
  await page.goBack()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})

test('a phone leads to a new branch, and a double press goes back one screen only', async () => {
  const page = await app.openSignedIn({ path })
  // Waits until the branch is selected and the map is still, then checks that the branch lies
  // within the width of 390 and starts between 105 and 844 from the top. A box from x = 300 with a
  // width of 100 ends at 400 and fails. A branch without a box counts as zeros, which fail too.
  const isInView = async (name: string) => {
    await page.getByRole('toolbar', { name, exact: true }).waitFor()
    await waitUntilQuiet(page)
    const { x, y, width } = (await button(page, name).boundingBox()) ?? { x: 0, y: 0, width: 0 }
    return x > 0 && x + width < 390 && y > 105 && y < 844
  }
  // The double press must add a single branch. With two of the same name, the locators in isInView
  // would match twice and throw.
  for (const [name, clickCount] of [
    ['Once', 1],
    ['Twice', 2],
  ] as const) {
    await button(page, 'Our Year').press('Enter')
    await button(page, 'Add a branch on the right').click()
    await page.getByRole('textbox', { name: 'Branch name' }).fill(name)
    await button(page, 'Add Branch').click({ clickCount })
    assert.ok(await isInView(name), `${name} is out of view`)
    await page.keyboard.press('Escape')
  }
  await button(page, 'Twice').press('Enter')
  await button(page, 'Notes').click()
  await page.waitForURL('**/branches/*')
  await waitUntilQuiet(page)
  // The second press must not hit the map's own Back button and leave the map. The pathname
  // checked at the end would differ then.
  await button(page, 'Back').last().dblclick()
  await page.getByRole('toolbar', { name: 'Twice' }).waitFor()
  await waitUntilQuiet(page)
  assert.equal(new URL(page.url()).pathname, path)
})

test('a phone shows all words of a new branch that has a line', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${documentId('chair')}` })
  const name = 'What a week in the workshop costs'
  await addBranch(page, 'Price', 'a child branch', name)
  await waitUntilQuiet(page)
  // A missing box fails at once here, as there would be nothing to measure.
  const { x, width } = (await button(page, name).boundingBox()) ?? assert.fail()
  assert.ok(x >= 0 && x + width <= 390, 'some of them are out of view')
})

test('a branch that is higher than the view shows its tools', async () => {
  const page = await app.openSignedIn({ path, viewport: { width: 844, height: 390 } })
  const name = 'Everything that we have to talk about with the town hall before the summer comes'
  await addBranch(page, 'Our Year', 'a branch on the right', name)
  await page.keyboard.press('Escape')
  // Enlarges the map so that the long name makes the branch higher than the view of 390 pixels.
  // Its tools then can't simply be placed above or below it.
  for (let press = 0; press < 3; press += 1) await page.keyboard.press('+')
  await waitUntilQuiet(page)
  await button(page, name).press('Enter')
  await waitUntilQuiet(page)
  const { y } = await findMiddle(page, 'Notes')
  assert.ok(y > 105 && y < 390, 'they are out of view')
})

test('the tools of a branch stay where they are while others move branches there', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${documentId('winter')}` })
  await button(page, 'Werkstatt streichen').press('Enter')
  await waitUntilQuiet(page)
  const before = await findMiddle(page, 'Notes')
  const owner = await signIn()
  const { body } = await owner.call('GET', `/api/v2/papers/${documentId('winter')}`)
  // The place of the selected branch is read from the service, so that the others can be put 130
  // higher at the same x, where its tools are. With a y of 40 they go to -90.
  const { relative } = body.paperItems.find(
    ({ text }: BranchRecord) => text === 'Werkstatt streichen',
  )
  for (const name of ['Ausschlafen', 'Maschinen warten']) {
    await owner.send(
      update('PAPER_ITEM', branchId('winter', name), (patches) =>
        patches.update('relative', { x: relative.x, y: relative.y - 130 }),
      ),
    )
  }
  // The page must have drawn the moved branches before the tools are measured again, or the
  // comparison would hold without testing anything.
  await soon(async () => {
    const { y } = await findMiddle(page, 'Maschinen warten')
    assert.ok(y < (await findMiddle(page, 'Werkstatt streichen')).y)
  })
  await waitUntilQuiet(page)
  // The comparison is exact: not even a pixel of drift is accepted.
  assert.deepEqual(await findMiddle(page, 'Notes'), before)
})

test('whoever moves on over a map that others have just reshaped stays there', async () => {
  const page = await app.openSignedIn({ ...TABLET, path: `/mindmaps/${documentId('names')}` })
  await button(page, 'Heartwood').press('Enter')
  // Arrows would lead to other branches.
  await page.locator(':focus').blur()
  await waitUntilQuiet(page)
  const before = await findMiddle(page, 'Heartwood')
  const owner = await signIn()
  // Another theme gives the map a new shape. The test goes on only once the selected branch has
  // really moved, and takes its y anew as the base for what follows.
  await owner.send(
    update('PAPER', documentId('names'), (patches) => patches.update('themeId', 'direction')),
  )
  await soon(async () => assert.notDeepEqual(await findMiddle(page, 'Heartwood'), before))
  await waitUntilQuiet(page)
  const { y } = await findMiddle(page, 'Heartwood')
  for (let press = 0; press < 3; press += 1) await page.keyboard.press('ArrowDown')
  // The arrows must have moved the map by more than 150 pixels, which leaves a clear gap between
  // staying there and being led back.
  await soon(async () => assert.ok((await findMiddle(page, 'Heartwood')).y < y - 150))
  const text = 'Ash'
  // The shorter text changes the size of the selected branch, which must not draw the map back to
  // it. Both forms of the text are changed in one update, so that they agree.
  await owner.send(
    update('PAPER_ITEM', branchId('names', 'Heartwood'), (patches) =>
      patches.update('text', text).update('richText', createRichText(text, 1)),
    ),
  )
  await button(page, text).waitFor()
  await waitUntilQuiet(page)
  assert.ok((await findMiddle(page, text)).y < y - 150, 'the map has led back')
})

test('the map stays where a finger has left it when a branch goes', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${documentId('opening')}` })
  // That leads there.
  await button(page, 'The mayor?').focus()
  await waitUntilQuiet(page)
  const { x, y } = await findMiddle(page, 'The mayor?')
  // A tap at coordinates acts like a finger and, unlike a locator's tap, doesn't scroll the branch
  // into view first.
  await page.touchscreen.tap(x, y)
  await waitUntilQuiet(page)
  // The reference is a branch that remains, as the one being cut can't be measured afterwards.
  // Only x is compared later, since the branches may close up vertically.
  const before = await findMiddle(page, 'The sawmill')
  await button(page, 'More').tap()
  await button(page, 'Cut branch').tap()
  await page.waitForURL('**/mindmaps/*')
  await waitUntilQuiet(page)
  const now = await findMiddle(page, 'The sawmill')
  assert.ok(Math.abs(now.x - before.x) < 5, 'the map has gone elsewhere')
})

test('a branch takes the tap that follows a dialog, and its tools go when it is folded away', async () => {
  const page = await app.openSignedIn({ ...TABLET, path })
  await button(page, 'Our Year').press('Enter')
  await waitUntilQuiet(page)
  // Measured before the dialog opens, because the later click uses bare coordinates. Such a click
  // has no checks by a locator, so anything of the dialog that still covered the map would swallow
  // it.
  const { x, y, width, height } =
    (await button(page, 'Garden benches').boundingBox()) ?? assert.fail()
  await button(page, 'Add a branch on the right').click()
  await waitUntilQuiet(page)
  await button(page, 'Cancel').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.mouse.click(x + width / 2, y + height / 2)
  const tools = page.getByRole('toolbar', { name: 'Garden benches', exact: true })
  await tools.waitFor()

  const owner = await signIn()
  // Folds or unfolds a branch above the selected one, as somebody else would. The tools must go
  // with it and return with it, so the selection has to outlast the fold.
  const fold = (isFolded: boolean) =>
    owner.send(
      update('PAPER_ITEM', branchId('year', 'Spring'), (patches) =>
        patches.update('collapsed', isFolded),
      ),
    )
  await fold(true)
  await tools.waitFor({ state: 'detached' })
  await fold(false)
  await tools.waitFor()
})

test('whoever looks at nothing but what others fold away is led back to the map', async () => {
  const page = await app.openSignedIn({ path })
  // Each new branch leads the view further out, until it shows little but what the colleague is
  // about to fold away.
  await addBranch(page, 'Opening party', 'a child branch', 'Music')
  await addBranch(page, 'Music', 'a child branch', 'A choir')
  // The keyboard would be led to the next branch.
  await page.locator(':focus').blur()
  await waitUntilQuiet(page)
  const colleague = await signIn(secondLogin.email)
  await colleague.send(
    update('PAPER_ITEM', branchId('year', 'New shop'), (patches) =>
      patches.update('collapsed', true),
    ),
  )
  await button(page, 'A choir').waitFor({ state: 'detached' })
  await soon(async () => {
    // Without a box the defaults give x = 0, which fails the check, so soon tries again.
    const { x = 0, width = 0 } = (await button(page, 'Our Year').boundingBox()) ?? {}
    assert.ok(x > 0 && x + width < 390, 'the map is out of view')
  })
})

test('a map on the device needs no network, and goes with the right to see it', async () => {
  const page = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  await button(page, 'Spring').waitFor()
  await waitUntilQuiet(page)
  // The handler neither answers nor aborts, so calls hang instead of failing. The map must then
  // come from the device, which is why the page was left to become quiet first. The route is on
  // the context and not on the page alone.
  await page.context().route(isCall, () => {})
  await page.reload()
  await button(page, 'Spring').waitFor()
  await page.context().unroute(isCall)
  await page.reload()

  await button(page, 'Spring').press('Enter')
  await button(page, 'Add a child branch').press('Enter')
  // Leaves a branch half typed in an open dialog. When the owner takes the membership away, the
  // dialog must go along with the map.
  await page.keyboard.type('Too la')
  const owner = await signIn()
  await owner.send(
    update('PAPER', YEAR, (patches) =>
      patches.removeByObject('members', { userId: userId('priya') }),
    ),
  )
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('who deletes a map is at home at once, whatever the network does', async () => {
  const page = await app.openSignedIn({ path })
  await button(page, 'Our Year').waitFor()
  await waitUntilQuiet(page)
  // The deletion will get no answer, neither success nor error, so the way home must not wait for
  // one.
  await page.context().route(isCall, () => {})
  await button(page, 'More options').click()
  await page.getByRole('menuitem', { name: 'Delete Mind Map' }).click()
  await button(page, 'OK').click()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})
