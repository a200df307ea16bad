import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { create, TestClient, update } from '../service/testing/TestClient'
import type { AnyPatchBuilder } from '../src/entities/PatchBuilder'
import { carry, expectAgreement, lookAtCards } from './helpers/boardCards'
import { putFinger } from './helpers/finger'
import { PHONE, TABLET, testApp } from './helpers/harness'
import { soon } from './helpers/soon'

const app = testApp()

const BOARD = documentId('autumn')
const WIDE = { viewport: { width: 1440, height: 900 }, path: `/projects/${BOARD}` }

const change = (name: string, attribute: string, value: unknown) =>
  update('TASK', taskId('autumn', name), (patches) => patches.update(attribute, value))

/** Calls still reach the service, but neither an answer nor an error comes back until it is restored. */
async function silenceService(pages: readonly Page[]): Promise<() => Promise<void>> {
  const isServiceCall = (url: URL) => url.origin === app.serviceUrl
  const held: Route[] = []
  const hold = async (route: Route) => {
    held.push(route)
    await route.fetch().catch(() => {})
  }
  for (const page of pages) await page.context().route(isServiceCall, hold)
  return async () => {
    for (const page of pages) await page.context().unroute(isServiceCall, hold)
    for (const route of held) await route.abort().catch(() => {})
  }
}

test('two people drag cards of a board while both change it otherwise', async () => {
  const ellen = await TestClient.signIn(app.service)
  const priya = await TestClient.signIn(app.service, secondLogin.email)
  const pages = [
    await app.openSignedIn(WIDE),
    await app.openSignedIn({ ...WIDE, login: secondLogin }),
  ]
  const [first, second] = pages as [Page, Page]
  await expectAgreement(pages, ellen, BOARD)

  // A task goes to another category while its neighbours there change, and it gets another name.
  const own = await carry(
    first,
    'Write the assembly instructions',
    'Choose the pictures for the catalogue',
  )
  const others = await carry(
    second,
    'Sketch the reading chair',
    'Find a second workshop for upholstery',
  )
  await priya.send(
    change('Write the assembly instructions', 'name', 'Write the manual'),
    change('Photo shoot in the old boathouse', 'deleted', true),
    change('Choose the pictures for the catalogue', 'status', 'COMPLETED'),
  )
  await ellen.send(
    change('Find a second workshop for upholstery', 'groupId', null),
    change('Order oak for the first thirty tables', 'name', 'Order ash'),
  )
  await own.lift()
  await others.lift()
  const cards = await expectAgreement(pages, ellen, BOARD)
  assert.ok(cards.Photography?.includes('Write the manual'))
  assert.ok(cards.Production?.includes('Sketch the reading chair'))
  assert.equal(Object.values(cards).flat().length, 12)

  // Both go on while no call is answered, with the same card too.
  const restore = await silenceService(pages)
  const move = async (page: Page, name: string, to: string) => {
    await (await carry(page, name, to)).lift()
    await page.waitForTimeout(500)
  }
  await move(first, 'Sketch the reading chair', 'Book the photographer')
  await move(second, 'Sketch the reading chair', 'Build the first prototype of the sideboard')
  await move(first, 'Write the manual', 'Order ash')
  await move(second, 'Order ash', 'Book the photographer')
  await soon(async () => {
    assert.ok((await lookAtCards(first)).Production?.includes('Write the manual'))
  })
  await restore()
  const moved = await expectAgreement(pages, ellen, BOARD)
  assert.ok(moved.Production?.includes('Write the manual'))
  assert.ok(moved.Photography?.includes('Order ash'))
  assert.deepEqual(Object.values(moved).flat().sort(), Object.values(cards).flat().sort())
  await move(first, 'Write the manual', 'Book the photographer')
  const last = await expectAgreement(pages, ellen, BOARD)
  assert.ok(last.Photography?.includes('Write the manual'))
})

test('who may no longer move a card when they let go of it gets it back', async () => {
  const ellen = await TestClient.signIn(app.service)
  const page = await app.openSignedIn({ ...WIDE, login: secondLogin })
  const cards = await expectAgreement([page], ellen, BOARD)
  const changeBoard = (build: Parameters<typeof update>[2]) =>
    ellen.send(update('PROJECT', BOARD, build))
  const add = page.getByRole('button', { name: 'Add tasks' })
  const notice = page.getByText('You will not be able to make any changes.')
  const letGo = async (barrier: Parameters<typeof update>[2], title: string) => {
    await add.waitFor()
    const mouse = await carry(
      page,
      'Sketch the hall bench with a shoe rack',
      'Book the photographer',
    )
    await changeBoard(barrier)
    await add.waitFor({ state: 'detached' })
    assert.equal(await notice.count(), 0, 'it pushes the board away under the mouse')
    await mouse.lift()
    const alert = page.getByRole('alertdialog', { name: title })
    await alert.getByRole('button', { name: 'OK' }).click()
    assert.deepEqual(await expectAgreement([page], ellen, BOARD), cards)
  }
  await letGo((patches) => patches.update('archived', true), 'Archived Task Board')
  await changeBoard((patches) => patches.update('archived', false))
  const member = { userId: userId('priya') }
  await letGo(
    (patches) => patches.updateByObject('members', member, 'permissionGroup', 'READ_ONLY'),
    'Sorry',
  )
  await notice.waitFor()
})

test('categories are made, coloured, put into others and deleted, by others too', async () => {
  const ellen = await TestClient.signIn(app.service)
  const page = await app.openSignedIn({ ...PHONE, path: WIDE.path })
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const heading = (name: string) => page.getByRole('heading', { name })
  await press('Add tasks')
  await page.getByRole('menuitem', { name: 'New Category' }).click()
  await press('ADD')
  await page.getByText('Please enter a name').waitFor()
  await page.getByLabel('Category name').fill(' Trade fair ')
  await page.getByRole('radio', { name: 'Color 9' }).click()
  await press('ADD')
  // The board goes there, and a new task belongs to it.
  await heading('Trade fair').waitFor()
  await page.waitForURL(/projects\/[^/]+\/[^/]+$/)
  await press('Add tasks')
  await page.getByRole('menuitem', { name: 'New Task' }).click()
  await page.getByLabel('Task name').fill('Rent a stand')
  await press('ADD')
  await page.getByRole('checkbox', { name: 'Rent a stand' }).waitFor()
  assert.deepEqual((await expectAgreement([page], ellen, BOARD))['Trade fair'], ['Rent a stand'])

  await press('Edit Trade fair')
  await page.getByRole('combobox', { name: 'Parent category' }).click()
  await page.getByRole('option', { name: 'In the shop' }).click()
  await press('SAVE')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  const { body } = await ellen.call('GET', `/api/v2/projects/${BOARD}`)
  const find = (name: string) => body.groups.find((group: { name: string }) => group.name === name)
  const [fair, shop] = [find('Trade fair'), find('In the shop')]
  assert.deepEqual([fair.parentId, fair.style], [shop._id, shop.style])
  // Without a column of its own it is seen in the other one's.
  await page.waitForURL(`**/${shop._id}/*`)

  await press('Edit Trade fair')
  await press('DELETE')
  await press('Yes')
  await heading('Trade fair').waitFor({ state: 'detached' })
  const left = await expectAgreement([page], ellen, BOARD)
  assert.ok(!Object.values(left).flat().includes('Rent a stand'))

  await press('Edit Photography')
  const { _id } = find('Photography')
  await ellen.send(update('GROUP', _id, (patches) => patches.update('archived', true)))
  await page.getByText('The category was deleted!').waitFor()
  assert.equal(await page.getByRole('dialog').count(), 0)

  // Its neighbour is shown, and no longer looked for when it goes before the board opens again.
  await page.waitForURL(new RegExp(shop._id))
  await press('Back')
  await page.waitForURL((url) => !url.pathname.startsWith(WIDE.path))
  await ellen.send(update('GROUP', shop._id, (patches) => patches.update('archived', true)))
  await page.goto(new URL(WIDE.path, page.url()).href)
  await page.waitForURL(`**/${find('Design')._id}`)
})

test('only who asks for a category comes back to it', async () => {
  const ellen = await TestClient.signIn(app.service)
  const first = { _id: 'first', name: 'First', projectId: BOARD, listPosition: -1024 }
  await ellen.send(create('GROUP', first))
  const page = await app.openSignedIn({ ...TABLET, path: WIDE.path })
  const column = page.getByRole('heading', { name: 'Design' })
  const isSeen = async () => ((await column.boundingBox())?.x ?? -1) >= 0
  await column.hover()
  await page.mouse.wheel(3000, 0)
  await soon(async () => assert.equal(await isSeen(), false))
  await ellen.send(update('GROUP', 'first', (patches) => patches.update('archived', true)))
  await page.getByRole('heading', { name: 'First' }).waitFor({ state: 'detached' })
  await page.waitForTimeout(500)
  assert.equal(await isSeen(), false)
  // Nor does a turned device lead back there.
  await page.setViewportSize({ width: 768, height: 1024 })
  await page.waitForTimeout(500)
  assert.equal(await isSeen(), false)
  await page.getByRole('button', { name: 'More options' }).click()
  await page.getByRole('menuitem', { name: 'Go to category' }).click()
  await page.getByRole('dialog').getByRole('menuitem', { name: 'Design' }).click()
  await soon(async () => assert.equal(await isSeen(), true))
})

test('a column stays as it is scrolled when those beside it change places during a drag', async () => {
  const ellen = await TestClient.signIn(app.service)
  const member = { userId: ellen.userId, permissionGroup: 'ADMIN' }
  const tall = { _id: 'tall', name: 'Tall', ownerUserId: ellen.userId, members: [member] }
  const addTask = (name: string, groupId: string, projectListPosition: number) =>
    create('TASK', { name, groupId, projectId: 'tall', projectListPosition })
  await ellen.send(
    create('PROJECT', tall),
    ...['Left', 'Middle', 'Right'].map((name, listPosition) =>
      create('GROUP', { _id: name, name, projectId: 'tall', listPosition }),
    ),
    addTask('Held', 'Left', 0),
    ...Array.from({ length: 40 }, (_, index) => addTask(`Card ${index}`, 'Middle', index)),
    ...Array.from({ length: 40 }, (_, index) => addTask(`Other ${index}`, 'Right', index)),
  )
  const page = await app.openSignedIn({ ...WIDE, path: '/projects/tall' })
  await page.getByRole('checkbox', { name: 'Other 5', exact: true }).hover()
  await page.mouse.wheel(0, 500)
  await page.getByRole('checkbox', { name: 'Card 5', exact: true }).hover()
  await page.mouse.wheel(0, 1000)
  const card = page.getByRole('checkbox', { name: 'Card 20', exact: true })
  await soon(async () => assert.ok(((await card.boundingBox())?.y ?? 900) < 800))
  await page.waitForTimeout(500)
  const place = await card.boundingBox()
  const mouse = await carry(page, 'Held', 'Held')
  const move = (id: string, listPosition: number) =>
    update('GROUP', id, (patches) => patches.update('listPosition', listPosition))
  await ellen.send(move('Left', 2), move('Right', 0))
  await page.waitForTimeout(500)
  await mouse.lift()
  await soon(async () => {
    const { x } = (await page.getByRole('heading', { name: 'Left' }).boundingBox()) ?? { x: 0 }
    assert.ok(x > 900)
  })
  assert.deepEqual(await card.boundingBox(), place)

  // A finger goes on scrolling it meanwhile.
  const { x, y } = place ?? assert.fail('out of sight')
  const finger = await putFinger(page)
  await finger.press({ x, y })
  await finger.move({ x, y: y - 50 })
  const moveTo = async (id: string, listPosition: number, names: readonly string[]) => {
    await ellen.send(move(id, listPosition))
    const columns = page.getByRole('heading', { level: 2 })
    await soon(async () => assert.deepEqual((await columns.allTextContents()).slice(0, 3), names))
  }
  await moveTo('Right', 3, ['Middle', 'Left', 'Right'])
  await page.waitForTimeout(100)
  await moveTo('Left', 0, ['Left', 'Middle', 'Right'])
  const start = (await card.boundingBox())?.y ?? 0
  await finger.move({ x, y: y - 150 })
  await finger.lift()
  await soon(async () => assert.ok(((await card.boundingBox())?.y ?? start) < start - 80))
})

/** Notes in each picture which column a phone shows. Returns what gives those that there were. */
async function followColumn(page: Page): Promise<() => Promise<(string | undefined)[]>> {
  const notes = await page.evaluateHandle(() => {
    const shown = new Set<string | undefined>()
    const isInPlace = (each: Element) => Math.abs(each.getBoundingClientRect().x - 47) < 20
    const note = () => {
      shown.add([...document.querySelectorAll('h2')].find(isInPlace)?.textContent)
      requestAnimationFrame(note)
    }
    note()
    return shown
  })
  return () => notes.evaluate((shown) => [...shown])
}

test('a phone stays at its column when others come before it, and a swipe still ends at one', async () => {
  const ellen = await TestClient.signIn(app.service)
  const page = await app.openSignedIn({ ...PHONE, path: WIDE.path })
  const finger = await putFinger(page)
  const heading = (name: string) => page.getByRole('heading', { name })
  const swipe = async () => {
    await finger.press({ x: 300, y: 400 })
    await finger.move({ x: 180, y: 400 })
  }
  const addFirst = async (name: string, listPosition: number) => {
    await ellen.send(create('GROUP', { name, projectId: BOARD, listPosition }))
    await heading(name).waitFor({ state: 'attached' })
  }
  const expectProduction = () =>
    soon(async () => {
      const { x } = (await heading('Production').boundingBox()) ?? assert.fail('out of sight')
      assert.ok(Math.abs(x - 47) < 5, `at ${x}`)
    })
  await heading('Design').waitFor()
  await swipe()
  await finger.lift()
  await expectProduction()
  const getShown = await followColumn(page)
  await addFirst('First', -4096)
  await expectProduction()
  assert.deepEqual(await getShown(), ['Production'])

  // The card under the finger goes to another column.
  await swipe()
  await addFirst('Earlier', -8192)
  await finger.move({ x: 100, y: 400 }, 5)
  await finger.lift()
  await expectProduction()

  // Whoever reads the tasks of a board without categories isn't led away by its first ones.
  const member = { userId: ellen.userId, permissionGroup: 'ADMIN' }
  const task = { name: 'Water the plants', projectId: 'plain', projectListPosition: 0 }
  await ellen.send(
    create('PROJECT', {
      _id: 'plain',
      name: 'Plain',
      ownerUserId: ellen.userId,
      members: [member],
    }),
    create('TASK', task),
  )
  await page.goto(new URL('/projects/plain', page.url()).href)
  const readers = [page, await app.openSignedIn({ ...TABLET, path: '/projects/plain' })]
  const cards = readers.map((reader) => reader.getByRole('checkbox', { name: task.name }))
  const drawn = await Promise.all(cards.map((card) => card.elementHandle()))
  for (const [listPosition, name] of ['Garden', 'Kitchen', 'Cellar'].entries()) {
    await ellen.send(create('GROUP', { name, projectId: 'plain', listPosition }))
    for (const reader of readers) {
      await reader.getByRole('heading', { name }).waitFor({ state: 'attached' })
    }
  }
  await page.waitForTimeout(500)
  for (const [index, card] of cards.entries()) {
    const { x } = (await card.boundingBox()) ?? assert.fail('out of sight')
    assert.ok(x > 0 && x < (readers[index]?.viewportSize()?.width ?? 0) * 0.7, `at ${x}`)
    // A finger that scrolls them meanwhile doesn't lose them.
    assert.ok(await drawn[index]?.evaluate((each) => each.isConnected))
  }
})

test('a phone shows the first task of who sees only their own, also after a while without any', async () => {
  const ellen = await TestClient.signIn(app.service)
  const priya = userId('priya')
  const task = { _id: 'desk', name: 'A desk', projectId: 'own', groupId: 'desks' }
  const restrict = (patches: AnyPatchBuilder) =>
    patches.updateByObject('members', { userId: priya }, 'permissionGroup', 'ASSIGNED_TASKS')
  const members = [{ _id: priya, userId: priya }]
  await ellen.send(
    create('PROJECT', { _id: 'own', name: 'Own', ownerUserId: ellen.userId }),
    create('GROUP', { _id: 'desks', name: 'Desks', projectId: 'own', listPosition: 0 }),
    create('TASK', task),
    { _id: 'join', type: 'ADD_PROJECT_MEMBERS', data: { projectId: 'own', members } },
    update('PROJECT', 'own', restrict),
  )
  const page = await app.openSignedIn({ ...PHONE, login: secondLogin, path: '/projects/own' })
  const card = page.getByRole('checkbox', { name: task.name })
  const assign = (id: string) =>
    ellen.send(update('TASK', id, (patches) => patches.add('assigned', { userId: priya })))
  const unassign = (id: string) =>
    ellen.send(
      update('TASK', id, (patches) => patches.removeByObject('assigned', { userId: priya })),
    )
  const expectCard = () =>
    soon(async () => {
      const { x = -1 } = (await card.boundingBox()) ?? {}
      assert.ok(x > 0 && x < 100, `at ${x}`)
    })
  const assignFirst = async () => {
    await page.getByText('No Tasks').waitFor()
    await assign(task._id)
    await expectCard()
  }
  await assignFirst()
  await unassign(task._id)
  await card.waitFor({ state: 'detached' })
  await assignFirst()

  // What is left comes back when the last category goes, not the empty column behind it.
  await ellen.send(
    create('GROUP', { _id: 'lamps', name: 'Lamps', projectId: 'own', listPosition: 1 }),
    create('TASK', { _id: 'lamp', name: 'A lamp', projectId: 'own', groupId: 'lamps' }),
  )
  await assign('lamp')
  await page.goto(new URL('/projects/own/lamps', page.url()).href)
  const lamp = page.getByRole('checkbox', { name: 'A lamp' })
  await soon(async () => assert.ok(((await lamp.boundingBox())?.x ?? 390) < 100))
  await unassign('lamp')
  await lamp.waitFor({ state: 'detached' })
  await expectCard()
})

test('when the board goes, whoever has it or its details open is told so and led home', async () => {
  const ellen = await TestClient.signIn(app.service)
  const pages = [
    await app.openSignedIn({ ...PHONE, path: WIDE.path }),
    await app.openSignedIn({ ...WIDE, login: secondLogin }),
  ]
  const [first, second] = pages as [Page, Page]
  await first.getByRole('button', { name: 'More options' }).click()
  await first.getByRole('menuitem', { name: 'Task Board details' }).click()
  await first.getByRole('heading', { name: 'Members' }).waitFor()
  const mouse = await carry(
    second,
    'Build the first prototype of the sideboard',
    'Test how the sideboard doors wear',
  )
  // It goes by itself after a while.
  const told = pages.map((page) => page.getByText('The Task Board was deleted!').waitFor())
  await ellen.send(update('PROJECT', BOARD, (patches) => patches.update('deleted', true)))
  await Promise.all(told)
  for (const page of pages) await page.getByRole('heading', { name: 'Home' }).waitFor()
  await mouse.lift()
  await second.getByRole('button', { name: /^New Shop on Harbour Street/ }).click()
  await second.getByRole('checkbox').first().waitFor()
})

test('a board that was opened without a network comes as soon as there is one', async () => {
  // The code of the screen has to be there.
  const page = await app.openSignedIn({ path: `/projects/${documentId('shop')}` })
  await page.getByRole('tab', { name: 'Workflow' }).waitFor()
  await page.goBack()
  const card = page.getByRole('button', { name: 'Open Deliveries and Repairs' })
  await card.waitFor()
  await page.context().setOffline(true)
  await card.tap()
  await page.getByText('Could not load Task Board').waitFor()
  await page.context().setOffline(false)
  await page.getByRole('heading', { name: 'Old town' }).waitFor()
})
