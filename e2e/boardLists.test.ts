/*
 * Checks the list of boards: making one while calls fail, ordering by hand while others edit, and
 * dragging in a very small window. The first tests come from two tables, the steps to a new board
 * and the kinds of trouble; each trouble is met from three different steps on, and the boards made
 * are counted through a client of the service in the end. The order of the list is read from the
 * labels of the drag handles. In the first two parts, further pages and clients stand for other
 * people and devices.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { secondLogin } from '../service/demoLogin'
import { create, TestClient, update } from '../service/testing/TestClient'
import { putFinger, type Spot } from './helpers/finger'
import { TABLET, testApp } from './helpers/harness'
import { endPress } from './helpers/letPass'
import { soon } from './helpers/soon'

const app = testApp()

const path = '/projects/all'

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true })

/** The boards that can be dragged, from the top. */
const readBoards = (page: Page) =>
  page
    .getByRole('button', { name: /^Move / })
    .evaluateAll((handles) => handles.map((handle) => handle.ariaLabel?.replace('Move ', '')))

async function findHandle(page: Page, board: string): Promise<Spot> {
  const box = await button(page, `Move ${board}`).boundingBox()
  assert.ok(box, board)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

const waitForBoards = (page: Page, wanted: readonly string[]): Promise<void> =>
  soon(async () => {
    // Just the first boards are compared, as many as are wanted; what follows them is free to
    // differ.
    assert.deepEqual((await readBoards(page)).slice(0, wanted.length), wanted)
  })

const TEMPLATE = 'New Product, Step by Step'

/** The way from the list to a new board with people and tasks. */
const wayToBoard: Readonly<Record<string, (page: Page, name: string) => Promise<unknown>>> = {
  async form(page, name) {
    await button(page, 'New Task Board').dblclick()
    await button(page, 'Create').tap()
    await page.getByText('Please enter a name').waitFor()
    // The name is typed with spaces around it, yet looked up without them in the service's data,
    // so it has to be trimmed on the way.
    await page.getByRole('textbox', { name: 'Task Board name' }).fill(`  ${name} `)
  },
  async people(page) {
    await button(page, 'ADD').tap()
    await page.getByRole('checkbox', { name: /Priya/ }).tap()
    await page.getByRole('textbox', { name: 'Email Address' }).fill('miller@example.com')
    await button(page, 'ADD EMAIL').tap()
    await endPress(page)
    await button(page, 'DONE').tap()
  },
  async template(page) {
    await page.getByRole('combobox', { name: 'Template' }).tap()
    await page.getByRole('option', { name: TEMPLATE }).tap()
    await page.getByText(`New Task Board from ${TEMPLATE}`).waitFor()
  },
  async creation(page) {
    // The second click must not make a second board, which the count of boards at the end would
    // show.
    await button(page, 'Create').dblclick()
    await page.waitForURL(/projects\/[\da-f-]{36}/)
  },
  async reload(page, name) {
    await page.reload()
    await page.getByRole('heading', { name }).waitFor()
  },
}

/** What becomes of a call until the network is back. */
const troubles: Readonly<Record<string, (route: Route) => Promise<void>>> = {
  'the network is gone': (route) => route.abort(),
  'no call is answered': async () => {},
  'each answer gets lost': async (route) => {
    // The service does get this call and may act on it, but the page hears of a failure. Whatever
    // it then sends again must not take effect twice.
    await route.fetch()
    await route.abort()
  },
}

for (const [trouble, meet] of Object.entries(troubles)) {
  test(`a new board gets its people and tasks once, also while ${trouble}`, async () => {
    const page = await app.openSignedIn({ path })
    const colleague = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
    // Only what is near the top of a long list is drawn.
    await colleague.getByRole('combobox', { name: 'Sort by' }).tap()
    await colleague.getByRole('option', { name: 'Recently created' }).tap()
    // Just calls to the service meet the trouble; requests to other origins pass.
    const isServiceCall = (url: URL) => url.origin === app.serviceUrl
    const names: string[] = []
    // The trouble lasts from this step on. Only the last board is looked at again after a new start.
    for (const start of ['form', 'creation', 'reload']) {
      const name = `${start} while ${trouble}`
      names.push(name)
      // A call without an answer would stay open, so each route is kept to be ended below; where
      // one has ended already, the error of a second abort is ignored.
      const held: Route[] = []
      const hold = (route: Route) => {
        held.push(route)
        // It may end first with the trouble.
        return meet(route).catch(() => {})
      }
      // Entries come in the order they are written: form, people, template, creation, reload. With
      // creation as the start, the first three steps run undisturbed, and the trouble begins just
      // before Create is pressed.
      for (const [step, walk] of Object.entries(wayToBoard)) {
        if (step === 'reload' && start !== 'reload') continue
        if (step === start) await page.context().route(isServiceCall, hold)
        await walk(page, name)
      }
      // New calls pass from here on. It takes the very same function objects that were given to
      // route, or the trouble would go on.
      await page.context().unroute(isServiceCall, hold)
      // What still waits for an answer ends with the trouble.
      for (const route of held) await route.abort().catch(() => {})
      await colleague.getByText(name, { exact: true }).waitFor()
      const categories = button(page, /^Edit /)
      await categories.first().waitFor()
      // The board begins with them, not with the tasks without a category.
      await soon(async () => {
        // Without a box x is -1, so a category that isn't drawn fails like one that lies off to
        // the left.
        const { x = -1 } = (await categories.first().boundingBox()) ?? {}
        assert.ok(x > 0, `${name}: the first category is at ${x}`)
      })
      if (start !== 'reload') await page.goBack()
    }

    const client = await signIn()
    const { projects } = await client.getInitialData()
    const made = projects.filter((project: { name: string }) => names.includes(project.name))
    assert.equal(made.length, names.length)
    for (const { _id, name, members } of made) {
      const { body } = await client.call('GET', `/api/v2/projects/${_id}`)
      // The three members are the owner, Priya and the mail address; the three categories and
      // seven tasks come from the template.
      assert.deepEqual([members.length, body.groups.length, body.tasks.length], [3, 3, 7], name)
    }
  })
}

const signIn = () => TestClient.signIn(app.service)

test('the order by hand outlives what others add, rename and archive meanwhile', async () => {
  const page = await app.openSignedIn({ path })
  await button(page, 'Move Custom Orders').waitFor()
  const [, , , abroad = ''] = (await readBoards(page)) as string[]
  const other = await signIn()
  const { projects } = await other.getInitialData()
  const change = (board: string, attribute: string, value: unknown) => {
    const { _id } = projects.find(({ name }: { name: string }) => name === board)
    return update('PROJECT', _id, (patches) => patches.update(attribute, value))
  }

  const finger = await putFinger(page)
  // The finger stays down until the others' changes are seen, so the drop has to work with a list
  // that is no longer the one the board was lifted from.
  await finger.press(await findHandle(page, 'Custom Orders'))
  await finger.move(await findHandle(page, 'Deliveries and Repairs'))
  const addedAt = new Date().toISOString()
  const member = { _id: 'm', userId: other.userId, permissionGroup: 'ADMIN', addedAt }
  const { results } = await other.send(
    change('Autumn Collection', 'name', 'Winter Wood'),
    change(abroad, 'archived', true),
    create('PROJECT', { name: 'Added', ownerUserId: other.userId, members: [member] }),
  )
  assert.deepEqual(results, [200, 200, 200])
  await button(page, 'Move Winter Wood').waitFor()
  await button(page, `Move ${abroad}`).waitFor({ state: 'detached' })
  await finger.lift()
  const sorted = ['Online Shop', 'Deliveries and Repairs', 'Custom Orders', 'Winter Wood']
  await waitForBoards(page, sorted)

  // The order is the user's own, on all of their devices.
  const tablet = await app.openSignedIn({ ...TABLET, path })
  await waitForBoards(tablet, sorted)
  await tablet.getByRole('combobox', { name: 'Show' }).tap()
  await tablet.getByRole('option', { name: 'Archived' }).tap()
  await tablet.getByText(abroad, { exact: true }).waitFor()
})

test('at the browser’s largest zoom, the bar stays away while a mouse drags a board down', async () => {
  const viewport = { width: 320, height: 225 }
  const page = await app.openSignedIn({ path, viewport, isMobile: false, hasTouch: false })
  const [first = ''] = await soon(async () => {
    const boards = await readBoards(page)
    assert.ok(boards.length > 0)
    return boards
  })
  await page.mouse.move(150, 200)
  await page.mouse.wheel(0, 400)
  const bar = page.getByRole('heading', { name: 'Task Boards' })
  // A missing bar counts as 0, which isn't above the window, so it can't pass for one that is
  // scrolled away.
  const findBar = async () => (await bar.boundingBox())?.y ?? 0
  await soon(async () => assert.ok((await findBar()) < 0))
  const { x, y } = await findHandle(page, first)
  await page.mouse.move(x, y)
  await page.mouse.down()
  // 219 is six pixels above the lower edge of a window 225 high, so the board is carried right to
  // the end of what shows.
  await page.mouse.move(x, 219, { steps: 12 })
  await soon(async () => assert.notEqual((await readBoards(page))[0], first))
  await page.mouse.up()
  assert.ok((await findBar()) < 0)
})
