import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { newcomerLogin } from '../service/demoLogin'
import { create, TestClient } from '../service/testing/TestClient'
import { PHONE, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { soon } from './helpers/soon'

const app = testApp()

const DESK = { viewport: { width: 1440, height: 900 }, hasTouch: false, isMobile: false }
/** Where the round buttons begin, from the lower edge of the window. */
const BUTTONS = 94

async function addTask(page: Page, name: string) {
  const field = page.getByLabel('Task name')
  await field.fill(name)
  await field.press('Enter')
}

const chooseNewTask = async (page: Page) => {
  await page.getByRole('button', { name: 'Add tasks' }).click()
  await page.getByRole('menuitem', { name: 'New Task' }).click()
}

/** Free above the round buttons, and below the column's header. */
const expectSeen = (page: Page, name: string) =>
  soon(async () => {
    const { height = 0 } = page.viewportSize() ?? {}
    const card = await page.getByRole('button', { name, exact: true }).boundingBox()
    assert.ok(card && card.y > 160 && card.y + card.height <= height - BUTTONS, `${card?.y}`)
  })

test('new tasks go to the first column that is seen, or where they are asked for, and stay in sight', async () => {
  const ellen = await TestClient.signIn(app.service)
  const member = { userId: ellen.userId, permissionGroup: 'ADMIN' }
  const board = { projectId: 'full' }
  const category = (name: string, listPosition: number) =>
    create('GROUP', { _id: name, name, listPosition, ...board })
  await ellen.send(
    create('PROJECT', { _id: 'full', name: 'Full', ownerUserId: ellen.userId, members: [member] }),
    category('Plans', 0),
    category('Work', 1),
    ...Array.from({ length: 40 }, (_, index) =>
      create('TASK', {
        ...board,
        name: `${'Long '.repeat((index % 5) * 8)}${index}`,
        groupId: 'Plans',
        projectListPosition: index,
      }),
    ),
  )
  for (const device of [PHONE, DESK]) {
    const page = await app.openSignedIn({ ...device, path: '/projects/full/Plans' })
    await page.getByText('Long').first().waitFor()
    const name = `New at ${device.viewport.width}`
    await chooseNewTask(page)
    await addTask(page, name)
    await expectSeen(page, name)
  }

  // The category made last isn't the one that is proposed where several are seen.
  const page = await app.openSignedIn({ ...DESK, path: '/projects/full/Work' })
  const invitation = page.getByRole('button', { name: 'Add new tasks here' })
  await invitation.first().click()
  await addTask(page, 'First of its column')
  await page.getByRole('heading', { name: 'Work, a task' }).waitFor()
  await chooseNewTask(page)
  await page.getByRole('dialog').getByText('Plans').waitFor()
})

test('whoever makes the first task of a column goes on there, not at the next empty one', async () => {
  const page = await app.openSignedIn({ path: '/all-tasks/my-planner', login: newcomerLogin })
  await press(page, 'DISMISS')
  await press(page, 'YES, QUIT GUIDE')
  await page.getByRole('button', { name: 'Add new tasks here' }).nth(2).click()
  await addTask(page, 'Some day')
  const card = page.getByRole('button', { name: 'Some day', exact: true })
  await card.and(page.locator(':focus')).waitFor()
})

test('a new task of a day that is full is seen', async () => {
  const ellen = await TestClient.signIn(app.service)
  const today = { date: new Date().toISOString(), hasTime: false }
  await ellen.send(
    ...Array.from({ length: 20 }, (_, index) =>
      create('TASK', {
        name: `Due ${index}`,
        dueAt: today,
        assigned: [{ userId: ellen.userId }],
        schedule: { [ellen.userId]: { dueAtListPosition: index } },
      }),
    ),
  )
  const page = await app.openSignedIn({ ...PHONE, path: '/all-tasks/calendar' })
  await page.getByText('Due 1', { exact: true }).waitFor()
  await page.getByRole('button', { name: 'New Task' }).tap()
  await addTask(page, 'One more')
  await expectSeen(page, 'One more')
})
